import type { ComponentProps } from 'react';

import type { MultiRefiStackParams } from '@/navigation/routes';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { isFullName } from '@/utils/names';

import { dateOfBirthField, LOAN_REASONS, nameField, PROFESSIONAL_STATUSES, VEHICLE_OWNERS } from '../questions/fields';
import { useMultiRefiNavigation } from '../routes';
import { Question } from './Question';

/** The questions with only one field. */

export const MultiRefiFormReasonLoan = () => <PlainQuestion {...reason} />;
export const MultiRefiFormFullName = () => <PlainQuestion {...fullName} />;
export const MultiRefiFormBirthday = () => <PlainQuestion {...birthday} />;
export const MultiRefiFormProfessionalSituation = () => <PlainQuestion {...professionalSituation} />;
export const MultiRefiFormVehicleOwner = () => <PlainQuestion {...vehicleOwner} />;

type PlainQuestionProps = Omit<ComponentProps<typeof Question>, 'onNext'> & { next: keyof MultiRefiStackParams };

const PlainQuestion = ({ next, ...question }: PlainQuestionProps) => {
  const navigation = useMultiRefiNavigation();
  return <Question {...question} onNext={() => navigation.navigate(next as 'MultiRefiFormEmail')} />;
};

const radio = { _type: 'radio', required: true } as const;

const reason: PlainQuestionProps = {
  view: 'MOTIVOEMPRESTIMO',
  step: 4,
  title: 'Qual o motivo do empréstimo?',
  fields: [{ ...radio, name: 'reason', label: 'Qual o motivo do empréstimo?', from: LOAN_REASONS }],
  next: 'MultiRefiFormFullName',
};

const fullName: PlainQuestionProps = {
  view: 'NOME',
  step: 5,
  title: 'Qual é o seu nome completo?',
  fields: [
    {
      ...nameField,
      label: 'Nome completo',
      validate: isFullName,
      validateMessage: 'Insira seu nome completo',
      shouldNotValidateWhileTyping: true,
      MMKVKey: MMKVAutoFillKeys.fullName,
    },
  ],
  next: 'MultiRefiFormBirthday',
};

const birthday: PlainQuestionProps = {
  view: 'DATANASCIMENTO',
  step: 6,
  title: 'Quando você nasceu?',
  fields: [{ ...dateOfBirthField, label: 'Data de nascimento', MMKVKey: MMKVAutoFillKeys.birthday }],
  next: 'MultiRefiFormProfessionalSituation',
};

const professionalSituation: PlainQuestionProps = {
  view: 'SITUACAOPROFISSIONAL',
  step: 7,
  title: 'Qual a sua situação profissional?',
  fields: [
    {
      ...radio,
      name: 'user.professionalStatus',
      label: 'Qual a sua situação profissional?',
      from: PROFESSIONAL_STATUSES,
    },
  ],
  next: 'MultiRefiFormMonthlyIncome',
};

const vehicleOwner: PlainQuestionProps = {
  view: 'PROPRIEDADEVEICULO',
  step: 11,
  title: 'O carro está no nome de quem?',
  fields: [{ ...radio, name: 'vehicle.owner', label: 'O carro está no nome de quem?', from: VEHICLE_OWNERS }],
  next: 'MultiRefiFormIntendedCredit',
};
