import { useEffect } from 'react';

import { multiRefiEvents } from '@/analytics/funnels/multiRefi';
import { FormStep } from '@/components/forms/FormStep';

import { useVehicleByHand } from '../questions/useVehicleByHand';
import { useMultiRefiNavigation } from '../routes';

/** Asks for the vehicle's data if the FIPE table doesn't have it. */
export const MultiRefiVehicleInfo = () => {
  const navigation = useMultiRefiNavigation();
  const { fields, complete } = useVehicleByHand();
  useEffect(() => multiRefiEvents.emprestimo_visualizou_a_tela_de_dados_do_veiculo_falha_fipe(), []);

  return (
    <FormStep
      headerTitle="Simular empréstimo"
      step={3}
      totalSteps={4}
      title="Sobre o veículo que será usado como garantia"
      fixedButton
      fields={fields}
      onNext={() => {
        complete();
        navigation.navigate('MultiRefiIntendedCredit');
      }}
    />
  );
};
