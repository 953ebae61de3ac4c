import { queryClient } from '@/api/queryClient';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { type AutofillKey, MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { markOf } from '@/platform/autofill/markOf';
import { store } from '@/store/store';

import { getOwnCpf } from './ownCpf';

/**
 * The first value of a field: what was last answered for this person (`of` is their mark), or else what the app knows. It
 * only knows the person who is signed in. Many have no licence in the app, so their CPF isn't known. Then nobody can tell
 * whether a typed CPF is theirs, and their own data stay out.
 */
export const recall = (key: AutofillKey, of?: string) =>
  MMKVAccessInterface.get(key, of) ?? (of && of === markOf(getOwnCpf()) ? OWN[key]?.() : undefined);

const { fullName, birthday, email, zipCode } = MMKVAutoFillKeys;

const OWN: Partial<Record<AutofillKey, () => string | undefined>> = {
  // The licence service hides parts of a name behind asterisks.
  [fullName]: () => getLicence().name?.replace(/.*\*.*/, ''),
  [birthday]: () => normalizedBirthday(getLicence().metadata?.rawData?.data_nascimento),
  [email]: () => store.getState().user.user.email,
  // The postal code that was given with a card.
  [zipCode]: () =>
    queryClient.getQueryData<CardOrder[]>(['orders'])?.find((order) => order.payment_method === 'CARTAO')
      ?.shipping_address,
};

type CardOrder = { payment_method?: string; shipping_address?: string };

const getLicence = () => store.getState().driverLicense;

/** The licence service writes a date as dd/mm/yyyy or as yyyymmdd. */
const normalizedBirthday = (date = '') =>
  /^\d{2}\/\d{2}\/\d{4}$/.test(date) ? date : /^\d{8}$/.test(date) ? date.replace(/(....)(..)(..)/, '$3/$2/$1') : '';
