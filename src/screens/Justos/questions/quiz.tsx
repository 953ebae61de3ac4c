import { useRoute } from '@react-navigation/native';

import { sendEvent } from '@/analytics/analytics';
import { QuizStep } from '@/components/forms/QuizStep';
import type { JustosStackParams } from '@/navigation/routes';

import { useJustosForm } from '../form';
import { GoTo } from '../GoTo';
import { useJustosNavigation, useJustosParams } from '../routes';
import { useTellStep } from './useStep';

export const YES_OR_NO = [
  { label: 'Sim', value: true },
  { label: 'Não', value: false },
];

/** The questions with yes or no, and the next screen for each answer. A refusal has its reason. */
const questions = {
  JustosQuizArmoured: {
    step: 2,
    view: 'Modificações do veículo',
    name: 'isArmored',
    title: 'Seu carro é blindado ou possui alguma modificação?',
    subtitle: 'Ex: kit gás, turbo, alteração de chip de combustível',
    yes: { refusal: 'Modificação de veículo', event: 'DECLAROU_TER_MODIFICACOES_NO_VEICULO_JUSTOS' },
    no: 'JustosQuizProfessionalDriver',
  },
  JustosQuizProfessionalDriver: {
    step: 3,
    view: 'Uso do veículo',
    name: 'isAppDriver',
    title: 'Você usa esse veículo como motorista de aplicativo?',
    subtitle: undefined,
    yes: { refusal: 'Motorista de app', event: 'DECLAROU_SER_MOTORISTA_DE_APP_JUSTOS' },
    no: 'JustosQuizHasInsurance',
  },
  JustosQuizHasInsurance: {
    step: 4,
    view: 'Histórico de seguro',
    name: 'hasInsurance',
    title: 'Você tem ou teve seguro nos últimos 12 meses?',
    subtitle: undefined,
    yes: 'JustosQuizBonusClass',
    no: 'JustosQuizHasAge',
  },
} as const;

export const YesOrNo = () => {
  const navigation = useJustosNavigation();
  const { setValue } = useJustosForm();
  const { view, name, yes, no, ...question } = questions[useRoute().name as keyof typeof questions];
  useTellStep(view);

  const leadOn = (answer: unknown) => {
    // The person now says that they had no insurance, so the former bonus class is no longer valid.
    if (name === 'hasInsurance' && !answer) setValue('questions.bonusScore', undefined);
    const next = answer ? yes : no;
    if (typeof next === 'string') return navigation.navigate(next);
    sendEvent(next.event);
    return navigation.navigate('JustosQuizError', { type: next.refusal });
  };

  return (
    <QuizStep
      key={name}
      {...question}
      totalSteps={6}
      name={`questions.${name}`}
      options={YES_OR_NO}
      onAnswer={leadOn}
    />
  );
};

/** Opens a question by its former address. */
export const JustosQuiz = () => {
  const { screen = 'JustosQuizArmoured', params } = useJustosParams<'JustosQuiz'>() as {
    screen?: keyof JustosStackParams;
    params?: object;
  };
  return <GoTo screen={screen} params={params} />;
};
