import { useState } from 'react';

import { FormStep } from '@/components/forms/FormStep';
import { OptionsFailed } from '@/components/forms/OptionsFailed';
import { openChatWithText } from '@/components/help/openChatWithText';
import { MaybeVehicleDetails } from '@/components/services/VehicleInformation';
import { getShowChamaOTarvioChangeModelInsurance } from '@/config/remoteSwitches';
import { Box, Button, Separator, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useConfig } from '@/hooks/config/useRemoteConfig';

import { useMultiInsuranceForm } from '../../form';
import { useMutationGetQuotationMultiInsurance } from '../../quotation';
import { useModelField } from '../../useModelField';
import { useWithPerson } from '../../useWithPerson';
import { QuotationLoader } from '../plans/QuotationLoader';

/** The insurer has another model for this vehicle than the quotation. With the right model, the price may change. */
export const MultiInsuranceChangeModelScreen = () => {
  const { getValues } = useMultiInsuranceForm();
  const { mutate } = useMutationGetQuotationMultiInsurance();
  const withPerson = useWithPerson();
  const { field, hasFailed, retry } = useModelField();
  // With large texts, a help button that is always visible would hide the question.
  const hasLittleRoom = useHasLittleRoom();
  const [isAsked, setAsked] = useState(false);

  const ask = () => {
    mutate(getValues('data'));
    setAsked(true);
  };

  return (
    <FormStep
      headerTitle="Alterar modelo"
      heading={
        <Box pb="24px">
          <MaybeVehicleDetails />
        </Box>
      }
      fields={[field]}
      fixedButton
      fixedBottomExtraComponent={
        !hasLittleRoom && (
          <Box px="24px">
            <Help />
          </Box>
        )
      }
      onNext={() => withPerson(ask)}
    >
      {hasFailed && <OptionsFailed retry={retry} />}
      {hasLittleRoom && <Help />}
      {isAsked && <QuotationLoader steps={STEPS} />}
    </FormStep>
  );
};

const Help = () => {
  const url = useConfig('orderUrl');
  const [isOffered] = useState(getShowChamaOTarvioChangeModelInsurance);
  return isOffered && url ? (
    <Box pt="16px" style={{ gap: 16 }}>
      <Typography>Precisa de ajuda?</Typography>
      <Button
        outlined
        text="Chama o Tarvio"
        onPress={() => openChatWithText(url, 'Tenho dúvida sobre o modelo do meu veículo')}
      />
      <Separator />
    </Box>
  ) : null;
};

const STEPS = [
  'Analisando suas informações',
  'Enviando informações para a Suhai',
  'Calculando as condições ideais para você',
  'Escolhendo as melhores propostas',
  'Calculando as condições ideais para você',
];
