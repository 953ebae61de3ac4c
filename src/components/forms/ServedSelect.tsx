import { Box } from '@/design-system';
import { type ServedList, useServedOptions } from '@/hooks/query/useServedOptions';
import { defaultDropDownItem, getFlattenOptions, hasSections, type SearchableOptions } from '@/utils/dropdownItem';

import { ExperimentalControlledDropdown } from './ExperimentalControlledDropdown';
import {
  type ControlledSearchableSelectProps,
  ExperimentalControlledSearchableSelect,
} from './ExperimentalControlledSearchableSelect';
import { OptionsFailed } from './OptionsFailed';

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
      {hasFailed && <OptionsFailed retry={() => void refetch()} />}
    </Box>
  );
};

const flat = (options: SearchableOptions) => (hasSections(options) ? getFlattenOptions(options) : options);
