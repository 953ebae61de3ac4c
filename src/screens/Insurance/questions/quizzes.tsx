/*
 * Shows the quiz pages about parking and about the vehicle's protection, where picking an option
 * stores it in the form and opens the next page. The four parking pages share one component, which
 * finds its texts, form field and successor in a table by the name of the open route. The last of
 * them leads to the protection question, which decides whether the pages about a current insurance
 * are shown or skipped.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Path } from 'react-hook-form';

import { QuizStep } from '@/components/forms/QuizStep';
import { useStrFromSuhaiVehicleType } from '@/hooks/insurance/useInsuranceVehicleType';
import type { MultiInsuranceStackParams } from '@/navigation/routes';
import type { DropdownItem } from '@/utils/dropdownItem';

import { type MultiInsuranceFormValues, useMultiInsuranceForm } from '../form';
import { useInsuranceNavigation } from '../routes';
import { Pergunta1, Pergunta2, Pergunta3 } from './codes';
import { useQuestionFrame } from './progress';

type Question = {
  /**
   * Gets the phrase for the vehicle, because the wording depends on the vehicle's type.
   */
  title: (yourCar: string) => string;
  /**
   * The form field that stores the answer. A path that the form doesn't have is a type error.
   */
  name: Path<MultiInsuranceFormValues>;
  options: DropdownItem[];
  next:
    | `MultiInsuranceQuiz${'ParkAtWork' | 'ParkAtSchool' | 'ParkAtOtherWhenNotUsing'}Question`
    | 'MultiInsuranceQuizHasSomeProtection';
};

/** Allows a line break after a slash between two words. Large texts need that. */
const breakable = (text: string) => text.replaceAll(/\/(?=\S)/g, '/\u200B');

/** The answers with their labels, in the order of their codes. */
const coded = (codes: Record<string, number>, ...labels: string[]) =>
  Object.values(codes).map((value, index) => ({ label: breakable(labels[index]!), value }));

/**
 * Picks the parking routes by their prefix. A new route with that prefix is a type error until the
 * table below has an entry for it.
 */
type ParkingRoute = keyof MultiInsuranceStackParams & `MultiInsuranceQuizPark${string}`;

const PARKING: Record<ParkingRoute, Question> = {
  MultiInsuranceQuizParkAtHomeQuestion: {
    title: (yourCar) => `Em casa, você guarda ${yourCar} em garagem fechada?`,
    name: 'data.vehicle.QuizParkAtHomeQuestion',
    options: coded(
      Pergunta1,
      'Sim, garagem na residência',
      'Sim, garagem em condomínio fechado',
      'Sim, estacionamento',
      'Não',
    ),
    next: 'MultiInsuranceQuizParkAtWorkQuestion',
  },
  MultiInsuranceQuizParkAtWorkQuestion: {
    title: (yourCar) => `No trabalho, você deixa ${yourCar} em estacionamento fechado?`,
    name: 'data.vehicle.QuizParkAtWorkQuestion',
    options: coded(
      Pergunta2,
      'Não utiliza para ir ao local de trabalho/serviços externos',
      'Utiliza e guarda no local de trabalho/serviços',
      'Utiliza mas não guarda quando em trabalho/serviços externos',
    ),
    next: 'MultiInsuranceQuizParkAtSchoolQuestion',
  },
  MultiInsuranceQuizParkAtSchoolQuestion: {
    title: (yourCar) => `Na faculdade ou escola, você deixa ${yourCar} em estacionamento fechado?`,
    name: 'data.vehicle.QuizParkAtSchoolQuestion',
    options: coded(
      Pergunta3,
      'Não utiliza para ir à escola',
      'Utiliza para ir à escola e o guarda em estacionamento',
      'Utiliza para ir à escola mas não o guarda em estacionamento',
    ),
    next: 'MultiInsuranceQuizParkAtOtherWhenNotUsingQuestion',
  },
  MultiInsuranceQuizParkAtOtherWhenNotUsingQuestion: {
    // This title has a slash between two words, so it gets a break point when shown. In the first
    // option the slash is followed by a space and stays as it is.
    title: (yourCar) => `Você deixa ${yourCar} em garagem/estacionamento, quando não está usando?`,
    name: 'data.vehicle.QuizParkAtOtherWhenNotUsingQuestion',
    options: [
      { label: 'Sim, deixo na garagem / estacionamento', value: 'S' },
      { label: 'Não, deixo na rua', value: 'N' },
    ],
    next: 'MultiInsuranceQuizHasSomeProtection',
  },
};

/** Four questions about where the vehicle is parked, one on each page. */
export const ParkingQuestion = () => {
  const navigation = useInsuranceNavigation();
  const yourCar = useStrFromSuhaiVehicleType('seu carro');
  // The route's name is the key, so this component works only on the routes of the table.
  const { title, name, options, next } = PARKING[useRoute<RouteProp<MultiInsuranceStackParams, ParkingRoute>>().name];
  return (
    <QuizStep
      {...useQuestionFrame()}
      title={breakable(title(yourCar))}
      name={name}
      options={options}
      onAnswer={() => navigation.navigate(next)}
    />
  );
};

/**
 * Label and stored value at once, and the text that the answer is compared with below.
 */
export const INSURED = 'Tem seguro';
const PROTECTIONS = ['Não tem nenhuma proteção', 'Tem rastreador', INSURED].map((label) => ({ label, value: label }));

/**
 * People who already have an insurance get questions about it. For all others, earlier answers about an insurance are
 * removed.
 */
export const MultiInsuranceQuizHasSomeProtection = () => {
  const navigation = useInsuranceNavigation();
  const { setValue } = useMultiInsuranceForm();
  return (
    <QuizStep
      {...useQuestionFrame()}
      title={`${useStrFromSuhaiVehicleType('Seu carro')} tem alguma proteção?`}
      name="protection"
      options={PROTECTIONS}
      onAnswer={(protection) => {
        // Returns early, so that answers already given about the insurance stay.
        if (protection === INSURED) return navigation.navigate('MultiInsuranceCurrentInsurance');
        // Has to happen here, because the pages that could change these answers are skipped. An
        // undefined value disappears from the request's JSON.
        setValue('data.currentInsurance', undefined);
        // Skips three steps, so the progress goes from 7 to 11 of 14.
        navigation.navigate('MultiInsuranceAddressInfo');
      }}
    />
  );
};
