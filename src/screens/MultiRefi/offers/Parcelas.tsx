import { useWatch } from 'react-hook-form';
import { Keyboard } from 'react-native';

import { multiRefiEvents } from '@/analytics/funnels/multiRefi';
import { Chips } from '@/design-system';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';

import { type MultiRefiFormValues, useMultiRefiForm } from '../form';

/** The terms that have offers, the shortest first. */
export const Parcelas = ({ loanTerms }: { loanTerms: string[] }) => {
  const { setValue } = useMultiRefiForm();
  const chosen = useWatch<MultiRefiFormValues, 'loanTerm'>({ name: 'loanTerm' });

  const choose = (option: string) => {
    Keyboard.dismiss();
    multiRefiEvents.clicouNumeroDeParcelasDaCalculadora();
    const term = Number.parseInt(option, 10);
    setValue('loanTerm', term);
    MMKVAccessInterface.set(MMKVAutoFillKeys.howManyInstallments, term);
  };

  return <Chips options={loanTerms.map((term) => `${term}x`)} selectedOption={`${chosen}x`} onSelect={choose} />;
};
