import { use, useEffect } from 'react';
import { useController, useFormContext } from 'react-hook-form';

import { type ServedList, useServedOptions } from '@/hooks/query/useServedOptions';
import { type DropdownItem, getFlattenOptions, hasSections } from '@/utils/dropdownItem';

import { Loading } from '../feedback/Loading';
import { FormMemory } from './FormMemory';
import { OptionsFailed } from './OptionsFailed';
import { QuizOptions } from './QuizOptions';

export type ControlledQuizRadioProps = {
  name: string;
  label?: string;
  required?: boolean;
  /** The known options. Without them, a service has the list. */
  options?: DropdownItem[];
  onSelectValue?: (option: DropdownItem) => void;
} & ServedList;

/** A question of the form that shows all its answers. */
export const ControlledQuizRadio = ({
  name,
  label,
  required,
  options,
  onSelectValue,
  ...list
}: ControlledQuizRadioProps) => {
  const { options: served, isFetching, isLoading, refetch } = useServedOptions(options ? {} : list);
  const { field } = useController({
    name,
    rules: { validate: (value) => !required || (value !== null && value !== undefined) },
  });
  const memory = use(FormMemory);
  const shown = options ?? (hasSections(served) ? getFlattenOptions(served) : served);

  // If an earlier answer is no longer among the options, it would be sent without being visible.
  const { setValue } = useFormContext();
  const isGone = shown.length > 0 && field.value != null && !shown.some(({ value }) => value === field.value);
  useEffect(() => {
    if (isGone) setValue(name, null);
  }, [isGone, name, setValue]);

  if (isLoading) return <Loading label="Carregando as opções" />;
  if (shown.length === 0 && !isFetching) return <OptionsFailed retry={() => void refetch()} />;
  return (
    <QuizOptions
      label={label}
      options={shown}
      value={field.value}
      onSelect={(option) => {
        memory.type(name, undefined, option.value);
        field.onChange(option.value);
        onSelectValue?.(option);
      }}
    />
  );
};
