import { useController } from 'react-hook-form';

import { type StateOption, StateSelectorOptions } from './StateSelectorOptions';

type ControlledStateSelectorOptionsProps = { name: string; label: string; options?: StateOption[] };

/** The same list bound to the form value `name`: the form passes once a state is chosen. */
export const ControlledStateSelectorOptions = ({ name, ...list }: ControlledStateSelectorOptionsProps) => {
  const { field } = useController({ name, rules: { required: true } });
  return <StateSelectorOptions {...list} selectedValue={field.value as string} onValueChange={field.onChange} />;
};
