import { type ComponentProps, type ReactNode, use } from 'react';
import { useFormContext, useWatch } from 'react-hook-form';

import type { DropdownItem } from '@/utils/dropdownItem';

import { ServicesLayout } from '../layout/ServicesLayout';
import { FormMemory } from './FormMemory';
import { QuizOptions } from './QuizOptions';

type QuizStepProps = Omit<ComponentProps<typeof ServicesLayout>, 'title' | 'onPressFixedButton'> & {
  title: string;
  /** The form value that gets the answer. */
  name: string;
  options: DropdownItem[];
  /** Opens the next page. The form already has the answer. */
  onAnswer: (value: DropdownItem['value']) => void;
  /** Shown under the options. */
  children?: ReactNode;
};

/**
 * One question on a page of its own. An answer opens the next page at once. If the person comes back, they see their
 * answer.
 */
export const QuizStep = ({ name, options, onAnswer, children, ...layout }: QuizStepProps) => {
  const { setValue } = useFormContext();
  const memory = use(FormMemory);
  const value: unknown = useWatch({ name });
  return (
    <ServicesLayout {...layout}>
      <QuizOptions
        label={layout.title}
        options={options}
        value={value}
        onSelect={(option) => {
          memory.type(name, undefined, option.value);
          setValue(name, option.value);
          onAnswer(option.value);
        }}
      />
      {children}
    </ServicesLayout>
  );
};
