import { Box } from '@/design-system';
import { type ServedList, useServedOptions } from '@/hooks/query/useServedOptions';
import {
  defaultDropDownItem,
  type DropdownItem,
  getFlattenOptions,
  hasSections,
  type SearchableOptions,
} from '@/utils/dropdownItem';

import { ExperimentalControlledDropdown } from './ExperimentalControlledDropdown';
import {
  type ControlledSearchableSelectProps,
  ExperimentalControlledSearchableSelect,
} from './ExperimentalControlledSearchableSelect';
import { OptionsFailed } from './OptionsFailed';

export type ServedSelectProps = Omit<ControlledSearchableSelectProps, 'options'> &
  ServedList & {
    /** A short list opens in place. A long one opens on a screen of its own, with a search. */
    isShort?: boolean;
    /** Sorts or groups the options in the app's own way. */
    arrange?: (options: DropdownItem[]) => SearchableOptions;
  };

/** A choice among options that come from a service. */
export const ServedSelect = ({ from, within, isShort, arrange, placeholder = '', ...field }: ServedSelectProps) => {
  const { options: served, isFetching, isError, isSuccess, refetch } = useServedOptions({ from, within });
  const options = arrange && served.length > 0 ? arrange(flat(served)) : served;
  const hasFailed = !isFetching && (isError || (isSuccess && options.length === 0));
  const shown = { ...field, placeholder: isFetching ? 'Carregando...' : placeholder };

  return (
    <Box>
      {isShort ? (
        <ExperimentalControlledDropdown
          {...shown}
          options={[...defaultDropDownItem(shown.placeholder), ...flat(options)]}
          disabled={options.length === 0}
        />
      ) : (
        <ExperimentalControlledSearchableSelect {...shown} options={options} />
      )}
      {hasFailed && <OptionsFailed retry={() => void refetch()} />}
    </Box>
  );
};

const flat = (options: SearchableOptions) => (hasSections(options) ? getFlattenOptions(options) : options);
