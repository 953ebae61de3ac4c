import { Box, Link, Typography } from '@/design-system';
import { type ServedList, useServedOptions } from '@/hooks/query/useServedOptions';
import { defaultDropDownItem, getFlattenOptions, hasSections, type SearchableOptions } from '@/utils/dropdownItem';

import { ExperimentalControlledDropdown } from './ExperimentalControlledDropdown';
import {
  type ControlledSearchableSelectProps,
  ExperimentalControlledSearchableSelect,
} from './ExperimentalControlledSearchableSelect';

export type ServedSelectProps = Omit<ControlledSearchableSelectProps, 'options'> &
  ServedList & {
    /** A short list opens in place, a long one on a screen of its own, with a search. */
    isShort?: boolean;
  };

/** A choice among options that a service has. */
export const ServedSelect = ({ from, within, isShort, placeholder = '', ...field }: ServedSelectProps) => {
  const { options, isFetching, isError, isSuccess, refetch } = useServedOptions({ from, within });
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
      {hasFailed && (
        <Box flexDirection="row" flexWrap="wrap" alignItems="center" mt="6px" role="alert" style={{ gap: 8 }}>
          <Typography type="caption">Não conseguimos carregar as opções.</Typography>
          <Link role="button" type="DARK" text="Tentar de novo" onPress={() => void refetch()} />
        </Box>
      )}
    </Box>
  );
};

const flat = (options: SearchableOptions) => (hasSections(options) ? getFlattenOptions(options) : options);
