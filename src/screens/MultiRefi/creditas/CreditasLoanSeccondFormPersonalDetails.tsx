/*
 * Asks for the profession and the time in the present work, then opens the confirmation with the
 * same offer. The questions are a constant table that `FormStep` renders. Their answers land in
 * the form under `creditasProposal.borrower`, where `proposalOf` reads them for the next screen.
 */
import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import type { LoanOffer } from '@/api/loans/simulation';
import { FormStep } from '@/components/forms/FormStep';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { defaultDropDownItem, type DropdownItem } from '@/utils/dropdownItem';

import type { MultiRefiFormValues } from '../form';
import { useMultiRefiNavigation } from '../routes';
import { OfPickedOffer } from './OfPickedOffer';
import { mapTimeOfEmployment } from './timeOfEmployment';

export const CreditasLoanSeccondFormPersonalDetails = () => <OfPickedOffer Content={PersonalDetails} />;

/** Creditas's questions for self-employed people. */
const PersonalDetails = ({ offer }: { offer: LoanOffer }) => {
  const navigation = useMultiRefiNavigation();
  useEffect(() => sendEvent('VISUALIZOU_A_TELA_INFORMACOES_ADICIONAIS_CREDITAS'), []);

  return (
    <FormStep
      headerTitle="Dados pessoais"
      title="Precisamos saber mais algumas informações"
      fields={fields}
      onNext={() => navigation.navigate('CreditasLoanResultScreenCopy', { pickedSimulation: offer })}
    />
  );
};

/**
 * These must match the served labels to the letter, because the filter below compares labels; a
 * differing one would appear in both sections. They also serve as the values that are stored and
 * sent.
 */
const FREQUENT = ['Autônomo(a)', 'Motorista de Aplicativo', 'Motorista', 'Pedreiro(a)', 'Vendedor(a)'];

/** The most frequent professions are at the top, and not in the list below. */
const constructJobTitleOptions = (jobs: DropdownItem[]) => [
  { section: 'Mais frequentes', data: FREQUENT.map((label) => ({ label, value: label })) },
  { section: 'Todas as profissões', data: jobs.filter(({ label }) => !FREQUENT.includes(label)) },
];

/**
 * The outer call fixes the event's name when the table is built; the inner function runs when the
 * field's value changes.
 */
const tellChoice =
  (event: 'SELECIONOU_OPCAO_DE_PROFISSAO' | 'SELECIONOU_OPCAO_DE_QUANTO_TEMPO_DE_TRABALHO') =>
  (value: DropdownItem['value']) => {
    // A cleared or empty value isn't counted as a choice. The event tells that something was
    // chosen, not what.
    if (value) sendEvent(event, { PARCEIRO: 'Creditas' });
  };

/**
 * The `name` paths must stay in step with what `proposalOf` reads. The options for the time follow
 * the order in which `mapTimeOfEmployment` is written, as `Object.entries` keeps it.
 */
const fields: RowOf<MultiRefiFormValues>[] = [
  {
    _type: 'servedSelect',
    name: 'creditasProposal.borrower.jobTitle',
    label: 'Qual a sua profissão?',
    placeholder: 'Ex: Auxiliar administrativo',
    searchLabel: 'Pesquise sua profissão',
    searchPlaceholder: 'Ex: Entregador',
    from: '/refi-service/v1/refi/creditas/jobTitles',
    within: 'jobs',
    arrange: constructJobTitleOptions,
    required: true,
    validateMessage: 'Esse campo é obrigatório',
    MMKVKey: MMKVAutoFillKeys.jobTitle,
    onValueChange: tellChoice('SELECIONOU_OPCAO_DE_PROFISSAO'),
  },
  {
    _type: 'dropdown',
    name: 'creditasProposal.borrower.timeOfEmployment',
    label: 'Há quanto tempo você está trabalhando?',
    options: [
      ...defaultDropDownItem('Escolha uma opção'),
      ...Object.entries(mapTimeOfEmployment).map(([value, label]) => ({ value, label })),
    ],
    required: true,
    validateMessage: 'Esse campo é obrigatório',
    MMKVKey: MMKVAutoFillKeys.timeOfEmploymentDropdown,
    onValueChange: tellChoice('SELECIONOU_OPCAO_DE_QUANTO_TEMPO_DE_TRABALHO'),
  },
];
