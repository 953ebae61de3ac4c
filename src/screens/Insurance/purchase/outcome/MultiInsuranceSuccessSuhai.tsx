import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { sendEvent, sendEventBraze, sendUxcamEvent } from '@/analytics/analytics';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Card, Link, Separator, SpaceY, Typography } from '@/design-system';
import { ShapeIconRow } from '@/design-system/ShapeIconRow';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { convertInsuranceTypeToAmplitudeType } from '@/hooks/insurance/useInsuranceVehicleType';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { useInsuranceParams } from '../../routes';
import { planName } from '../payment/installments';

/** The insurer has got the proposal. */
export const MultiInsuranceSuccessSuhai = () => {
  const navigation = useNavigation();
  const leave = useLeaveToServices();
  const { chosenPlan, pdf } = useInsuranceParams<'MultiInsuranceSuccessSuhai'>();
  useTellPurchase();

  const openProposal = () => {
    sendEvent('SUHAI_CLICOU_VER_PROPOSTA_DE_SEGURO', { TELA: 'Pedido realizado' });
    navigation.navigate('SuhaiStack', { screen: 'SuccessPdfSuhai', params: { pdf } });
  };

  const follow = () => {
    sendEvent('SUHAI_CLICOU_ACOMPANHAR_MEU_PEDIDO', { TELA: 'Pedido realizado' });
    leave();
  };

  return (
    <ServicesLayout
      headerTitle="Recebemos o seu pedido"
      customIcon="Fechar"
      canGoBack={false}
      onPressBackButton={leave}
      fixedButton
      buttonTitle="Acompanhar meu pedido"
      callToActionProps={{ variant: 'outlined' }}
      onPressFixedButton={follow}
    >
      <SpaceY y="24px" py="16px">
        <Box alignItems="center" role="status" style={{ gap: 16 }}>
          {!useHasLittleRoom() && <RemotePicture path="img/FallbackMaoCinza.png" width={104} height={127} />}
          <Typography type="subtitle2" align="center">
            Seu pedido foi enviado para análise da seguradora
          </Typography>
        </Box>
        <Card y="16px">
          <ShapeIconRow icon="SuhaiIcon" bgColor="partner_suhai" iconColor="neutral_white" width={32} height={32}>
            <Typography weight={700}>Seguro Suhai</Typography>
          </ShapeIconRow>
          <Separator />
          <Typography>{planName(chosenPlan?.name)}</Typography>
        </Card>
        {pdf ? (
          <Box alignItems="center">
            <Link type="DARK" text="Ver proposta do seguro" onPress={openProposal} />
          </Box>
        ) : null}
      </SpaceY>
    </ServicesLayout>
  );
};

/** The plans' names in the CRM, by their coverage code. */
const NAMES: Record<number, string | undefined> = {
  1003: 'Seguro Roubo/Furto Total + Assistência 24h',
  1009: 'Seguro Roubo/Furto Total e de Perda Total por Colisão/Danos + Assistência 24h',
};

const useTellPurchase = () => {
  const { licensePlate } = useVehicle().data;
  const { insuranceType = 'CARRO', chosenPlan, chosenInstallment } = useInsuranceParams<'MultiInsuranceSuccessSuhai'>();
  const tell = useEffectEvent(() => {
    const type = convertInsuranceTypeToAmplitudeType(insuranceType);
    sendEvent('VISUALIZOU_A_CONTRATACAO_SUHAI', { TELA: 'Pedido realizado Suhai', TIPO_VEICULO: type });
    sendEventBraze('PEDIDO_REALIZADO_SUHAI', {
      PLACA: licensePlate,
      NOME_DO_PLANO: NAMES[chosenPlan?.coverageCode ?? 1003],
      NUMERO_PARCELAS: chosenInstallment?.number,
      VALOR_POR_PARCELA: chosenInstallment?.value,
      VALOR_TOTAL_PLANO: chosenInstallment?.totalPrice,
    });
    sendUxcamEvent('VISUALIZOU_CONTRATACAO_SUHAI', { TIPO_DE_VEICULO: type });
  });
  useEffect(() => tell(), []);
};
