import { useNavigation } from '@react-navigation/native';

import { Box, type BoxProps } from '@/design-system';
import type { SearchListScreenParams } from '@/navigation/routes';
import { type DropdownItem, getFlattenOptions, hasSections, type SearchableOptions } from '@/utils/dropdownItem';

import { ChoiceBox } from './ChoiceBox';
import { FieldCaption, useCaption } from './FieldFrame';
import { type ChoiceFieldProps, useControlledChoice } from './useControlledChoice';

type SearchSettings = Omit<SearchListScreenParams, 'title' | 'onChange' | 'options'>;

export type ControlledSearchableSelectProps = Omit<ChoiceFieldProps, 'options'> &
  SearchSettings & {
    label: string;
    options: SearchableOptions;
    placeholder?: string;
    containerProps?: BoxProps;
  };

/** The form toolkit's choice from a long list. The list opens on a screen of its own with a search field. */
export const ExperimentalControlledSearchableSelect = ({
  label,
  options,
  placeholder,
  containerProps,
  searchLabel,
  searchPlaceholder,
  navigateTo,
  CustomListEmptyComponent,
  notFoundOption,
  ...choice
}: ControlledSearchableSelectProps) => {
  const navigation = useNavigation();
  const items = withDefaultItems(options, notFoundOption);
  const { error, value, choose, focusRef } = useControlledChoice({ ...choice, options: items });
  const caption = error && (error.message || choice.validateMessage || '');
  const { captionId, described } = useCaption({ error: caption });

  const search = () =>
    navigation.navigate('SearchableSelectStack', {
      screen: 'SearchListScreen',
      params: {
        title: label,
        options,
        onChange: (chosen: DropdownItem['value']) => choose(chosen),
        searchLabel,
        searchPlaceholder,
        navigateTo,
        CustomListEmptyComponent,
        notFoundOption,
      },
    });

  return (
    <Box {...containerProps}>
      <ChoiceBox
        label={label}
        text={items.find((item) => item.value === value)?.label}
        placeholder={placeholder}
        hasError={error !== undefined}
        disabled={options.length === 0}
        onPress={search}
        focusRef={focusRef}
        described={described}
      />
      <FieldCaption id={captionId} name={choice.name} error={caption} />
    </Box>
  );
};

const NO_CHOICE: DropdownItem = { label: '', value: null };

/** All options that the field can hold. Before the list has loaded, the only one is "no choice". */
const withDefaultItems = (options: SearchableOptions, notFoundOption?: DropdownItem) =>
  options.length === 0
    ? [NO_CHOICE]
    : [
        NO_CHOICE,
        ...(notFoundOption ? [notFoundOption] : []),
        ...(hasSections(options) ? getFlattenOptions(options) : options),
      ];
