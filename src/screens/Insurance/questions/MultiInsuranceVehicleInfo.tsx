import { useState } from 'react';

import { FormStep } from '@/components/forms/FormStep';
import { OptionsFailed } from '@/components/forms/OptionsFailed';
import { MaybeVehicleDetails } from '@/components/services/VehicleInformation';
import { SharingConsent } from '@/components/terms/SharingConsent';
import { Box } from '@/design-system';
import { useStrFromSuhaiVehicleType } from '@/hooks/insurance/useInsuranceVehicleType';

import { useInsuranceNavigation } from '../routes';
import { useModelField } from '../useModelField';
import { useQuestionFrame } from './progress';

/** Asks for the vehicle's version, and for the consent to share the data with insurers. */
export const MultiInsuranceVehicleInfo = () => {
  const navigation = useInsuranceNavigation();
  const frame = useQuestionFrame();
  const vehicle = useStrFromSuhaiVehicleType('seu carro');
  const { field, hasFailed, retry } = useModelField();
  const [hasAgreed, setAgreed] = useState(false);
  return (
    <FormStep
      {...frame}
      title="Vamos começar!"
      subtitle={`Confira e complete as informações do ${vehicle}.`.replace('do sua', 'da sua')}
      heading={
        <Box pb="24px">
          <MaybeVehicleDetails />
        </Box>
      }
      fields={[field]}
      isButtonDisabled={!hasAgreed}
      fixedButton
      onNext={() => navigation.navigate('MultiInsuranceQuizVehicleUsage')}
    >
      {hasFailed && <OptionsFailed retry={retry} />}
      <SharingConsent text={CONSENT} hasAgreed={hasAgreed} onToggle={() => setAgreed(!hasAgreed)} />
    </FormStep>
  );
};

const CONSENT =
  'Estou de acordo que todas as informações inseridas serão compartilhadas com os Parceiros do Tarvio para fins de cotação de seguro auto.';
