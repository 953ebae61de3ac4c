/*
 * Collects the CPF and the consents, then asks BV about that CPF. A yes leads to the vehicle page,
 * a no goes through the stack's error navigation, and a failed request stays here with its text
 * under the consents. The CPF and `isEligible` live in the shared BV form, while `hasAgreed` is
 * local and starts as false on each mount.
 */
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { failureText } from '@/components/feedback/failureText';
import { InlineError } from '@/components/feedback/InlineError';
import { FormStep } from '@/components/forms/FormStep';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { Loader } from '@/components/loaders/Loader';
import { Box } from '@/design-system';
import { reportError } from '@/platform/crashReporter';
import { onlyDigits } from '@/utils/phone';

import { bvClient } from '../bvClient';
import { type BvFormValues, useBvForm } from '../bvForm';
import { onErrorNavigationBvStack, useBvNavigation } from '../routes';
import { ConsentsCard } from './ConsentsCard';

/** Checks whether BV lends to this person. */
export const BvBankQuotationCPFScreen = () => {
  const navigation = useBvNavigation();
  const { getValues, setValue } = useBvForm();
  const [hasAgreed, setAgreed] = useState(false);
  const { mutateAsync, isPending, error } = useMutation({ mutationFn: bvClient.fetchBvEligibilityByCpf });

  // `ask` keeps the CPF it started with. If the field holds another one when the answer arrives,
  // the answer is dropped: nothing is stored, and the person has to press again.
  const ask = async () => {
    const cpf = getValues('user.cpf');
    try {
      const isEligible = await mutateAsync(onlyDigits(cpf));
      // The answer is about this CPF alone.
      if (!navigation.isFocused() || getValues('user.cpf') !== cpf) return;
      // Written before navigating, so the next screen finds it in the form.
      setValue('isEligible', isEligible);
      if (isEligible) navigation.navigate('BvBankQuotationVehicleGeneralInformationScreen');
      else onErrorNavigationBvStack(navigation, 'BvBankQuotationCPFScreen');
    } catch (failure) {
      // The visible message comes from the mutation's own `error`. Catching the rejection here
      // lets `ask` end normally after reporting it.
      reportError('Erro ao consultar se o BV empresta', failure);
    }
  };

  return (
    <FormStep
      headerTitle="Simulação BV"
      step={1}
      totalSteps={4}
      title="Vamos começar!"
      fields={fields}
      isButtonDisabled={!hasAgreed}
      onNext={ask}
    >
      <Box mt="24px" style={{ gap: 16 }}>
        <ConsentsCard onChange={setAgreed} />
        {error && <InlineError text={failureText(error)} />}
      </Box>
      <Loader visible={isPending} />
    </FormStep>
  );
};

const fields: RowOf<BvFormValues>[] = [
  {
    _type: 'input',
    name: 'user.cpf',
    type: 'cpf',
    label: 'Qual é seu CPF?',
    placeholder: 'Digite seu CPF',
    required: true,
    validateMessage: 'CPF inválido',
    shouldNotValidateWhileTyping: true,
  },
];
