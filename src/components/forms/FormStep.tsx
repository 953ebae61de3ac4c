import { type ComponentProps, type ReactNode, useState } from 'react';
import { useFormContext } from 'react-hook-form';

import { ServicesLayout } from '../layout/ServicesLayout';
import { useCanSubmit } from './controlledFields';
import { PaymentFormRenderer, type PaymentFormRow } from './PaymentFormRenderer';

type FormStepProps = Omit<ComponentProps<typeof ServicesLayout>, 'onPressFixedButton' | 'isLoading'> & {
  fields: readonly PaymentFormRow[];
  /** Leads on, once all of this page is right. The button is busy until it ends. */
  onNext: () => unknown;
  /** Over the fields, where a title in words isn't enough. */
  heading?: ReactNode;
  /** Under the fields. */
  children?: ReactNode;
};

/**
 * One page of a form that goes over several: fields written as data, and a button that checks this page's alone. The pages
 * before it stay below, and a fault that has turned up there would stop the whole form without a word.
 */
export const FormStep = ({ fields, onNext, heading, children, isButtonDisabled, ...layout }: FormStepProps) => {
  const { trigger } = useFormContext();
  const [isBusy, setBusy] = useState(false);
  const shown = fields.flat().filter(({ hidden }) => !hidden);
  const canSubmit = useCanSubmit(shown);

  const goOn = async () => {
    setBusy(true);
    const isRight = await trigger(
      shown.map(({ name }) => name),
      { shouldFocus: true },
    );
    try {
      if (isRight) await onNext();
    } finally {
      setBusy(false);
    }
  };

  return (
    <ServicesLayout
      callToActionContainerProps={layout.fixedButton ? undefined : { pt: '32px' }}
      {...layout}
      onPressFixedButton={() => void goOn()}
      isButtonDisabled={isButtonDisabled || !canSubmit}
      isLoading={isBusy}
    >
      {heading}
      <PaymentFormRenderer form={fields} />
      {children}
    </ServicesLayout>
  );
};
