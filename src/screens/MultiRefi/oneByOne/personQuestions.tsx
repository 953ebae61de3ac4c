import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useWatch } from 'react-hook-form';

import { multiRefiClient } from '@/api/loans/simulationClient';
import { TryAgain } from '@/components/feedback/TryAgain';
import { BannerAddressInfo, SearchZipCode } from '@/components/forms/addressHelp';
import { SharingConsent, sharingText } from '@/components/terms/SharingConsent';
import { Box } from '@/design-system';
import { useFipeByLicensePlate } from '@/hooks/fipe/useFipe';
import { BvBankMMKVKAutofillKeys } from '@/platform/autofill/keys';
import { validateEmail } from '@/utils/validation';

import { type MultiRefiFormValues, useMultiRefiForm } from '../form';
import { cpfField, emailField, incomeField, postalCodeField } from '../questions/fields';
import { HowToFillIncomeDrawer } from '../questions/HowToFillIncomeDrawer';
import { useIsInPriceTable } from '../questions/useIsInPriceTable';
import { useMultiRefiNavigation } from '../routes';
import { Question } from './Question';

export const MultiRefiFormCPF = () => {
  const navigation = useMultiRefiNavigation();
  const [hasAgreed, setAgreed] = useState(false);
  // The questions about the vehicle depend on this, but they come seven questions later. So it loads now.
  useFipeByLicensePlate();
  return (
    <Question
      view="CPF"
      step={1}
      title="Qual é o seu CPF?"
      subtitle="Usamos essa informação para encontrar ofertas pensadas para você!"
      fields={[{ ...cpfField, label: 'CPF' }]}
      isButtonDisabled={!hasAgreed}
      onNext={() => navigation.navigate('MultiRefiFormEmail')}
    >
      <SharingConsent
        text={sharingText('simulação de empréstimo pessoal')}
        hasAgreed={hasAgreed}
        onToggle={() => setAgreed(!hasAgreed)}
      />
    </Question>
  );
};

/** The loan service checks whether the address can get e-mails. */
export const MultiRefiFormEmail = () => {
  const navigation = useMultiRefiNavigation();
  const typed = useWatch<MultiRefiFormValues, 'user.email'>({ name: 'user.email' }) ?? '';
  const email = useSettled(typed);
  const { data, isError, isFetching, refetch } = useQuery({
    queryKey: ['useValidateEmailDomain', email],
    queryFn: () => multiRefiClient.validateEmail(email),
    enabled: validateEmail(email),
    retryOnMount: true,
  });
  const isChecked = email === typed && data !== undefined;
  const isRefused = isChecked && !data.isValid;

  const { trigger } = useMultiRefiForm();
  useEffect(() => {
    if (isRefused) void trigger('user.email');
  }, [isRefused, trigger]);

  return (
    <Question
      view="EMAIL"
      step={2}
      title="Qual seu e-mail?"
      fields={[
        {
          ...emailField,
          label: 'E-mail',
          disclaimer: isFetching
            ? 'Conferindo o e-mail...'
            : isRefused
              ? 'Este endereço não recebe e-mails.'
              : undefined,
        },
      ]}
      isButtonDisabled={!isChecked || isRefused}
      onNext={() => navigation.navigate('MultiRefiFormZipCode')}
    >
      {isError && !isFetching && (
        <Box mt="24px">
          <TryAgain text="Não conseguimos conferir o e-mail." onPress={() => void refetch()} />
        </Box>
      )}
    </Question>
  );
};

/** The text after a short pause in typing. */
const useSettled = (text: string) => {
  const [settled, setSettled] = useState(text);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(text), PAUSE_IN_TYPING);
    return () => clearTimeout(timer);
  }, [text]);
  return settled;
};

const PAUSE_IN_TYPING = 800;

export const MultiRefiFormZipCode = () => {
  const navigation = useMultiRefiNavigation();
  const address = useWatch<MultiRefiFormValues, 'user.addressInfo'>({ name: 'user.addressInfo' });
  return (
    <Question
      view="CEP"
      step={3}
      title="Onde você mora?"
      fields={[{ ...postalCodeField, label: 'CEP' }]}
      onNext={() => navigation.navigate('MultiRefiFormReasonLoan')}
    >
      <Box mt="16px" style={{ gap: 24 }}>
        <SearchZipCode partner="MultiCrédito" />
        <BannerAddressInfo neighborhood={address?.street} city={address?.city} state={address?.state} />
      </Box>
    </Question>
  );
};

export const MultiRefiFormMonthlyIncome = () => {
  const navigation = useMultiRefiNavigation();
  const isInPriceTable = useIsInPriceTable();
  const goOn = async () => {
    const next = (await isInPriceTable()) ? 'MultiRefiFormVehicleModel' : 'MultiRefiFormVehicleInfoComplete';
    if (navigation.isFocused()) navigation.navigate(next);
  };
  return (
    <Question
      view="RENDA"
      step={8}
      title="Quanto é sua renda mensal?"
      subtitle="Considere o valor médio dos seus extratos bancários dos <b>últimos 3 meses.</b>"
      fields={[income]}
      onNext={goOn}
    >
      <HowToFillIncomeDrawer />
    </Question>
  );
};

const income = {
  ...incomeField(1320, BvBankMMKVKAutofillKeys.proposalPersonalInformation.incomeAmount),
  label: 'Renda mensal',
  placeholder: 'R$ 1.000,00',
} as const;
