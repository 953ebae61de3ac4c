import type { ComponentProps, ReactNode } from 'react';
import { useFormContext, useWatch } from 'react-hook-form';

import type { DropdownItem } from '@/utils/dropdownItem';

import { ServicesLayout } from '../layout/ServicesLayout';
import { QuizOptions } from './QuizOptions';

type QuizStepProps = Omit<ComponentProps<typeof ServicesLayout>, 'title' | 'onPressFixedButton'> & {
  title: string;
  /** The form value that takes the answer. */
  name: string;
  options: DropdownItem[];
  /** Leads on; the form has the answer by then. */
  onAnswer: (value: DropdownItem['value']) => void;
  /** Under the options. */
  children?: ReactNode;
};

/** One question on a page of its own: an answer leads on at once. Who comes back sees what they answered. */
export const QuizStep = ({ name, options, onAnswer, children, ...layout }: QuizStepProps) => {
  const { setValue } = useFormContext();
  const value: unknown = useWatch({ name });
  return (
    <ServicesLayout {...layout}>
      <QuizOptions
        label={layout.title}
        options={options}
        value={value}
        onSelect={(option) => {
          setValue(name, option.value);
          onAnswer(option.value);
        }}
      />
      {children}
    </ServicesLayout>
  );
};
