import type { ComponentType } from 'react';

import { PersonForm } from '@/components/forms/PersonForm';
import { InsuranceOpening } from '@/components/insurance/InsuranceOpening';
import { createStack } from '@/design-system/createStack';
import { useVehicle } from '@/hooks/vehicle/useVehicle';
import type { JustosStackParams } from '@/navigation/routes';

import { useNewJustosForm } from './form';
import { JustosPoolingResultScreenAfterWebView } from './payment/JustosPoolingResultScreenAfterWebView';
import { JustosScreenAfterWebViewAtAll } from './payment/JustosScreenAfterWebViewAtAll';
import { JustosWebView } from './payment/JustosWebView';
import { JustosPricing } from './plans/JustosPricing';
import { JustosPricingDetail } from './plans/JustosPricingDetail';
import { JustosPricingLoading } from './plans/JustosPricingLoading';
import { JustosPersonalInfo } from './questions/JustosPersonalInfo';
import { JustosQuizBonusClass } from './questions/JustosQuizBonusClass';
import { JustosQuizError } from './questions/JustosQuizError';
import { JustosQuizHasAge } from './questions/JustosQuizHasAge';
import { JustosVehicleInformation } from './questions/JustosVehicleInformation';
import { JustosQuiz, YesOrNo } from './questions/quiz';
import { JustosDrivingTest, JustosFaq } from './start/drivingChallenge';
import { JustosHome } from './start/JustosHome';

const Stack = createStack<JustosStackParams>();

/** The insurance by subscription, from the first question to the payment. With another vehicle, it starts again. */
export const JustosStack = () => {
  const { data, isError, refetch } = useVehicle();
  if (data.id) return <Steps key={data.id} vehicleId={data.id} />;
  return <InsuranceOpening failed={isError && 'vehicle'} onRetry={() => void refetch()} />;
};

/** All steps share one form, which lives as long as the stack. */
const Steps = ({ vehicleId }: { vehicleId: number }) => (
  <PersonForm {...useNewJustosForm(vehicleId)} cpf="cpf" others={OF_VEHICLE}>
    <Stack.Navigator screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}>
      {(Object.entries(steps) as [keyof JustosStackParams, ComponentType][]).map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  </PersonForm>
);

/** Justos's token tells by itself for which answers it is. */
const OF_VEHICLE = ['vehicle', 'token', 'told'] as const;

const steps: Record<keyof JustosStackParams, ComponentType> = {
  JustosHome,
  JustosDrivingTest,
  JustosFaq,
  JustosPersonalInfo,
  JustosVehicleInformation,
  JustosQuiz,
  JustosQuizArmoured: YesOrNo,
  JustosQuizProfessionalDriver: YesOrNo,
  JustosQuizHasInsurance: YesOrNo,
  JustosQuizBonusClass,
  JustosQuizHasAge,
  JustosQuizError,
  JustosPricingLoading,
  JustosPricing,
  JustosPricingDetail,
  JustosWebView,
  JustosPoolingResultScreenAfterWebView,
  JustosScreenAfterWebViewAtAll,
};
