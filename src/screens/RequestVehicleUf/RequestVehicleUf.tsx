import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { StateSelectorOptions } from '@/components/onboarding/StateSelectorOptions';
import { Button } from '@/design-system';
import { useParams } from '@/hooks/navigation/useParams';

const TITLE = 'De qual estado é o seu veículo?';

/**
 * Asks for the vehicle's state if the service needs it to find the plate. After the answer, the change of vehicle
 * continues.
 */
export const RequestVehicleUf = () => {
  const navigation = useNavigation();
  const params = useParams<'RequestVehicleUf'>();
  const [uf, setUf] = useState('');

  useEffect(() => sendEvent('VISUALIZOU_TELA_UF', { SOURCE: 'Troca de Placa' }), []);

  const next = () => {
    sendEvent('SELECIONOU_E_CONFIRMOU_UF', { UF: uf, TELA: 'Troca de Placa' });
    navigation.navigate('VehicleEdit', { uf }, { pop: true, merge: true });
  };

  return (
    <OnboardingStep
      title={TITLE}
      subtitle="Assim conseguimos confirmar as suas informações"
      onBack={navigation.goBack}
      footer={<Button contained text="Próximo" onPress={next} disabled={!uf} />}
    >
      <StateSelectorOptions label={TITLE} options={params.options} selectedValue={uf} onValueChange={setUf} />
    </OnboardingStep>
  );
};
