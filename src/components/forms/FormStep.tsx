import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, type ReactNode, use, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useFormContext } from 'react-hook-form';

import { ServicesLayout } from '../layout/ServicesLayout';
import { useCanSubmit } from './controlledFields';
import { FormMemory } from './FormMemory';
import { PaymentFormRenderer, type PaymentFormRow } from './PaymentFormRenderer';

type FormStepProps = Omit<ComponentProps<typeof ServicesLayout>, 'onPressFixedButton' | 'isLoading'> & {
  fields: readonly PaymentFormRow[];
  /** Called once this page has no errors. The button is busy until it ends. */
  onNext: () => unknown;
  /** Shown over the fields, if a text title isn't enough. */
  heading?: ReactNode;
  /** Shown under the fields. */
  children?: ReactNode;
};

/**
 * One page of a form with several pages. Its fields are data, and its button checks only this page. The earlier pages stay
 * in the stack. If the button checked them too, an error there would stop the whole form without a message.
 */
export const FormStep = ({ fields, onNext, heading, children, isButtonDisabled, ...layout }: FormStepProps) => {
  const navigation = useNavigation();
  const { trigger, getValues } = useFormContext();
  const [isBusy, setBusy] = useState(false);
  const shown = fields.flat().filter(({ hidden }) => !hidden);
  const canSubmit = useCanSubmit(shown);
  const memory = use(FormMemory);
  const open = useEffectEvent(() => memory.openPage(shown));
  useLayoutEffect(() => open(), []);

  /** A check can wait for an address. If the person types on meanwhile, that is checked too. */
  const check = async (): Promise<boolean> => {
    const names = shown.map(({ name }) => name);
    const read = () => JSON.stringify(getValues(names));
    const checked = read();
    return (await trigger(names, { shouldFocus: true })) && (read() === checked || check());
  };

  // Meanwhile, the person may also take back a consent, or go to another screen.
  const mayGoOn = useRef(true);
  useLayoutEffect(() => {
    mayGoOn.current = !isButtonDisabled;
  }, [isButtonDisabled]);

  const goOn = async () => {
    setBusy(true);
    try {
      if (!(await check()) || !mayGoOn.current || !navigation.isFocused()) return;
      memory.finishPage(shown);
      await onNext();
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
