import { type ComponentProps, type ReactNode, useState } from 'react';
import { useFormContext } from 'react-hook-form';

import { ServicesLayout } from '../layout/ServicesLayout';
import { type ControlledFieldDescriptor, useCanSubmit } from './controlledFields';
import { RenderControlledFieldList } from './RenderControlledFieldList';

type FormStepProps = Omit<ComponentProps<typeof ServicesLayout>, 'onPressFixedButton' | 'isLoading'> & {
  fields: readonly ControlledFieldDescriptor[];
  /** Leads on, once all of this page is right. The button is busy until it ends. */
  onNext: () => unknown;
  /** Under the fields. */
  children?: ReactNode;
};

/**
 * One page of a form that goes over several: fields written as data, and a button that checks this page's alone. The pages
 * before it stay below, and a fault that has turned up there would stop the whole form without a word.
 */
export const FormStep = ({ fields, onNext, children, isButtonDisabled, ...layout }: FormStepProps) => {
  const { trigger } = useFormContext();
  const canSubmit = useCanSubmit(fields);
  const [isBusy, setBusy] = useState(false);

  const goOn = async () => {
    setBusy(true);
    try {
      const names = fields.filter(({ hidden }) => !hidden).map(({ name }) => name);
      if (await trigger(names, { shouldFocus: true })) await onNext();
    } finally {
      setBusy(false);
    }
  };

  return (
    <ServicesLayout
      {...layout}
      onPressFixedButton={() => void goOn()}
      isButtonDisabled={isButtonDisabled || !canSubmit}
      isLoading={isBusy}
    >
      <RenderControlledFieldList items={fields} y="24px" />
      {children}
    </ServicesLayout>
  );
};
