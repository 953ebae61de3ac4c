import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { logEvent } from '@/analytics/analytics';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { StateSelectorOptions } from '@/components/onboarding/StateSelectorOptions';
import { Button } from '@/design-system';
import { useParams } from '@/hooks/navigation/useParams';

const TITLE = 'Você poderia nos contar sua relação com o veículo que está consultando aqui no Tarvio?';

const REASONS = [
  'Veículo próprio',
  'Consultando para um amigo',
  'Veículo emprestado ou alugado',
  'Interesse em comprar o veículo',
  'Outro motivo',
].map((reason) => ({ label: reason, value: reason }));

const NO_ANSWER = 'Prefiro não responder';

/** Asks why the person looks up a plate. After the answer, the change of vehicle continues. */
export const CollectInformationPlate = () => {
  const navigation = useNavigation();
  const { previousScreen } = useParams<'CollectInformationPlate'>();
  const [reason, setReason] = useState('');

  const tellOpened = useEffectEvent(() =>
    logEvent('TROCA_DE_PLACA_VISUALIZOU_MOTIVO_DE_CONSULTA', { local: previousScreen }),
  );
  useEffect(() => tellOpened(), []);

  const answer = (given: string) => navigation.navigate('VehicleEdit', { reason: given }, { pop: true, merge: true });

  return (
    <OnboardingStep
      title={TITLE}
      subtitle="Assim conseguimos criar uma experiência personalizada para você"
      onBack={navigation.goBack}
      footer={<Button contained text="Próximo" onPress={() => answer(reason)} disabled={!reason} />}
    >
      <StateSelectorOptions label={TITLE} options={REASONS} selectedValue={reason} onValueChange={setReason} />
      <Button text={NO_ANSWER} onPress={() => answer(NO_ANSWER)} mt="16px" />
    </OnboardingStep>
  );
};
