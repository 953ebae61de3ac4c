import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { SectionList } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PrimaryInput } from '@/components/forms/PrimaryInput';
import { Box, Icons, Separator, SubpageHeader, Typography, colors } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useParams } from '@/hooks/navigation/useParams';
import type { SearchListScreenParams } from '@/navigation/routes';
import { hasSections, type DropdownItem, type DropdownSection, type SearchableOptions } from '@/utils/dropdownItem';
import { toPlainText } from '@/utils/plainText';

/** The route has only one screen, so it needs no navigator. If an address opens it, the list is empty. */
export const SearchableSelectStack = () => {
  const params = useParams<'SearchableSelectStack'>();
  const search = (params as typeof params | undefined)?.params;
  return <SearchListScreen {...(search ?? { title: '', options: [], onChange: () => undefined })} />;
};

const SearchListScreen = ({
  title,
  options,
  onChange,
  searchLabel,
  searchPlaceholder,
  navigateTo,
  CustomListEmptyComponent,
  notFoundOption,
}: SearchListScreenParams) => {
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  const [query, setQuery] = useState('');
  const hasChosen = useRef(false);

  const choose = (item: DropdownItem) => {
    // A second tap may come before the screen has closed.
    if (hasChosen.current) return;
    hasChosen.current = true;
    onChange(item.value, item);
    if (navigateTo) navigation.navigate(navigateTo as never);
    else navigation.goBack();
  };

  return (
    <Box flex={1} bg={colors.neutral_white} pt={insets.top}>
      <SubpageHeader title={title} ml="0px" />
      <Box px="16px" pb="16px">
        {searchLabel ? (
          <Typography mb="4px" aria-hidden>
            {searchLabel}
          </Typography>
        ) : null}
        <PrimaryInput
          label={searchLabel || 'Buscar'}
          placeholder={searchPlaceholder}
          value={query}
          onChangeText={setQuery}
          returnKeyType="search"
          right={
            <Box mr="12px">
              <Icons icon="Busca" />
            </Box>
          }
        />
      </Box>
      <SectionList
        sections={matchingSections(options, query)}
        keyExtractor={({ value }) => String(value)}
        initialNumToRender={25}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: insets.bottom + 16 }}
        stickySectionHeadersEnabled={false}
        renderItem={({ item }) => <SearchableListItem item={item} onPress={() => choose(item)} />}
        renderSectionHeader={({ section }) =>
          section.section ? (
            <Typography type="body2" weight={700} color="neutral_dark" role="heading">
              {section.section}
            </Typography>
          ) : null
        }
        renderSectionFooter={({ section }) => (section.section ? <Box h={16} /> : null)}
        ListEmptyComponent={
          CustomListEmptyComponent ??
          (notFoundOption ? (
            <SearchableListItem item={notFoundOption} onPress={() => choose(notFoundOption)} />
          ) : (
            <Typography type="button" weight={700} color="neutral_dark" role="status">
              Resultado não encontrado
            </Typography>
          ))
        }
      />
    </Box>
  );
};

type SearchableListItemProps = { item: DropdownItem; onPress: () => void };

const SearchableListItem = ({ item, onPress }: SearchableListItemProps) => (
  <>
    <TouchArea onPress={onPress} withFeedback style={{ minHeight: 48, justifyContent: 'center' }}>
      <Typography>{item.label}</Typography>
    </TouchArea>
    <Separator color="neutral_light" />
  </>
);

/**
 * The options whose label includes the typed text, ignoring capitals, accents, blanks and hyphens. Sections without such an
 * option are left out.
 */
const matchingSections = (options: SearchableOptions, query: string): DropdownSection[] => {
  const wanted = lettersOf(query);
  const sections = hasSections(options) ? options : [{ section: '', data: options }];
  return sections
    .map(({ section, data }) => ({ section, data: data.filter(({ label }) => lettersOf(label).includes(wanted)) }))
    .filter(({ data }) => data.length > 0);
};

/** People write "Ji-Paraná" and "Santa Bárbara d'Oeste" in many ways. */
const lettersOf = (text: string) => toPlainText(text).replaceAll(/[^a-z\d]/g, '');
