import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { type AutofillKey, MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { useAppSelector } from '@/store/hooks';

import { useUser } from '../user/useUser';
import { useAutofill } from './useAutofill';

/** The first values of the partners' forms. They are the last typed ones, or else what the app knows about the person. */
export const useAutofillFormValues = () => {
  const [fullName] = useAutoFillFormFullName();
  const [email] = useAutoFillFormEmail();
  const [cpf] = useAutoFillFormCPF();
  return { fullName, email, cpf };
};

export const useAutoFillFormFullName = (byDefault = '') =>
  useAutofill(MMKVAutoFillKeys.fullName, uncensored(useLicence().name) || uncensored(byDefault));

export const useAutoFillFormCPF = ({ customKey }: { customKey?: AutofillKey } = {}) => {
  const { user } = useUser().data;
  const licence = useLicence();
  return useAutofill(customKey ?? MMKVAutoFillKeys.cpf, user.cpf || licence.cpf || '');
};

export const useAutoFillFormEmail = (byDefault = '') =>
  useAutofill(MMKVAutoFillKeys.email, useUser().data.user.email || byDefault);

export const useAutoFillFormBirthday = (byDefault = '') =>
  useAutofill(
    MMKVAutoFillKeys.birthday,
    normalizedBirthday(useLicence().metadata?.rawData?.data_nascimento) || byDefault,
  );

/**
 * The postal code of an order that was paid by card. It only looks at the orders that have loaded before the form opens.
 */
export const useAutoFillZipCode = (byDefault = '') => {
  const queryClient = useQueryClient();
  const [fromOrders] = useState(
    () =>
      queryClient.getQueryData<CardOrder[]>(['orders'])?.find((order) => order.payment_method === 'CARTAO')
        ?.shipping_address,
  );
  return useAutofill(MMKVAutoFillKeys.zipCode, fromOrders || byDefault);
};

const factoryUseAutoFillGeneric =
  (key: AutofillKey) =>
  (byDefault = '') =>
    useAutofill(key, byDefault);

export const useAutoFillFormDesiredLoanAmount = factoryUseAutoFillGeneric(MMKVAutoFillKeys.desiredLoanAmount);
export const useAutofillMonthlyIncome = factoryUseAutoFillGeneric(MMKVAutoFillKeys.incomeAmount);
export const useAutoFillJobTitle = factoryUseAutoFillGeneric(MMKVAutoFillKeys.jobTitle);

type CardOrder = { payment_method?: string; shipping_address?: string };

/** The driver's licence, if it has loaded. */
const useLicence = () => useAppSelector(({ driverLicense }) => driverLicense);

/** The licence service hides parts of a name behind asterisks. */
const uncensored = (name = '') => (name.includes('*') ? '' : name);

/** The licence service writes a date as dd/mm/yyyy or as yyyymmdd. */
const normalizedBirthday = (date = '') =>
  /^\d{2}\/\d{2}\/\d{4}$/.test(date) ? date : /^\d{8}$/.test(date) ? date.replace(/(....)(..)(..)/, '$3/$2/$1') : '';
