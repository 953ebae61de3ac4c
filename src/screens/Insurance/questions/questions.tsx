import type { ComponentType } from 'react';

import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import type { MultiInsuranceStackParams } from '@/navigation/routes';

import { useInsuranceNavigation } from '../routes';

const ComingSoon = () => {
  const navigation = useInsuranceNavigation();
  return (
    <ScreenMessage
      title="Em breve por aqui"
      text="Esta parte do Tarvio ainda está sendo construída."
      action="Voltar"
      onPress={() => navigation.goBack()}
    />
  );
};

/** The questions that come before a quotation, and the one that follows the choice of a plan. */
export const questions: Partial<Record<keyof MultiInsuranceStackParams, ComponentType>> = {
  MultiInsuranceVehicleInfo: ComingSoon,
};
