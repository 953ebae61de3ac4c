import { useState } from 'react';

import { FormStep } from '@/components/forms/FormStep';
import { OptionsFailed } from '@/components/forms/OptionsFailed';
import { openChatWithText } from '@/components/help/openChatWithText';
import { MaybeVehicleDetails } from '@/components/services/VehicleInformation';
import { getShowChamaOTarvioChangeModelInsurance } from '@/config/remoteSwitches';
import { Box, Button, Separator, Typography } from '@/design-system';
import { useConfig } from '@/hooks/config/useRemoteConfig';
import { useFipeByLicensePlate } from '@/hooks/fipe/useFipe';
import { defaultDropDownItem, type DropdownItem } from '@/utils/dropdownItem';

import { useMultiInsuranceForm } from '../../form';
import { useMutationGetQuotationMultiInsurance } from '../../quotation';
import { QuotationLoader } from '../plans/QuotationLoader';

/** The insurer knows another model than the one that was quoted: the right one may have another price. */
export const MultiInsuranceChangeModelScreen = () => {
  const { getValues, setValue } = useMultiInsuranceForm();
  const { mutate } = useMutationGetQuotationMultiInsurance();
  const { data, isFetching, refetch } = useFipeByLicensePlate();
  const [isAsked, setAsked] = useState(false);
  const models = data?.fipeModelsAndCodes ?? [];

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
      fields={[
        {
          _type: 'dropdown',
          name: 'data.vehicle.fipeCode',
          label: 'Qual é o modelo?',
          options: [...defaultDropDownItem(isFetching ? 'Carregando...' : 'Escolha um modelo'), ...models],
          disabled: models.length === 0,
          required: true,
          validateMessage: 'O modelo do carro é obrigatório',
          onValueChange: (code: DropdownItem['value']) => setValue('data.vehicle.model', code as string | null),
        },
      ]}
      isButtonDisabled={models.length === 0}
      fixedButton
      fixedBottomExtraComponent={<Help />}
      onNext={ask}
    >
      {!isFetching && models.length === 0 && <OptionsFailed retry={() => void refetch()} />}
      {isAsked && <QuotationLoader steps={STEPS} />}
    </FormStep>
  );
};

const Help = () => {
  const url = useConfig('orderUrl');
  const [isOffered] = useState(getShowChamaOTarvioChangeModelInsurance);
  return isOffered && url ? (
    <Box px="24px" pt="16px" style={{ gap: 16 }}>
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
