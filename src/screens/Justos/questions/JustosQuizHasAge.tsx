import { justosClient } from '@/api/insurance/justos';
import { QuizStep } from '@/components/forms/QuizStep';
import { Loader } from '@/components/loaders/Loader';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { useJustosForm } from '../form';
import { useJustosNavigation } from '../routes';
import { YES_OR_NO } from './quiz';
import { useSendStep, useTellStep, useToken } from './useStep';

/** The last question. After it, all answers are sent. */
export const JustosQuizHasAge = () => {
  const navigation = useJustosNavigation();
  const { getValues } = useJustosForm();
  const { licensePlate: plate } = useVehicle().data;
  const token = useToken('vehicle');
  const { sendStep, isSending } = useSendStep('questions');
  useTellStep('Motoristas abaixo de 24 anos');

  const send = async () => {
    const { bonusScore, ...questions } = getValues('questions');
    const answers = { ...questions, ...(bonusScore && { bonusScore }) };
    await justosClient.sendJustosAnswerQuestion({ vehicle: { plate }, questions: answers, token });
  };

  return (
    <>
      <QuizStep
        step={5.5}
        totalSteps={6}
        title="Alguma pessoa abaixo de 24 anos dirige o veículo?"
        subtitle="Assim, podemos calcular o seu risco base, mas lembre que se os condutores do seu carro dirigirem bem vocês ganham desconto."
        name="questions.driverUnder24"
        options={YES_OR_NO}
        onAnswer={() => void sendStep(send, () => navigation.navigate('JustosPricingLoading'))}
      />
      <Loader visible={isSending} />
    </>
  );
};
