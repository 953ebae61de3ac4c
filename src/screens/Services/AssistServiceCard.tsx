import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { matchPlanTypeWithApiResponse } from '@/api/assistance/planTypes';
import type { VehicleAssistControl } from '@/api/assistance/vehicleAssistApi';
import { buildAssistenciaServicePayloadFromRemoteConfig } from '@/api/checkout/assistancePayload';
import { TarvioButton } from '@/components/layout/TarvioButton';
import { callAssistance } from '@/components/services/callAssistance';
import { getTestABConfig } from '@/config/testAB';
import { type AssistPlan, getVehicleAssistConfig } from '@/config/vehicleAssist';
import { Box, Card, Icons, Row, Separator, Tip, Typography } from '@/design-system';
import { ShapeIconRow } from '@/design-system/ShapeIconRow';
import { TouchArea } from '@/design-system/TouchArea';
import { useCurrentVehicleAssist } from '@/hooks/assistance/useVehicleAssist';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

/** The vehicle's assistance plan. A person who needs a tow truck calls from here. */
export const AssistServiceCard = () => {
  const { data: plan, isFetching, refetch } = useCurrentVehicleAssist({ useCase: 'SERVICES_SCREEN' });
  if (plan) return <PlanCard plan={plan} />;
  return (
    <Card y="16px">
      <Heading />
      <Typography type="caption" color="neutral_dark">
        Não conseguimos consultar o plano do seu veículo agora. Se você tem um, a central atende 24 horas.
      </Typography>
      <TarvioButton fullwidth variant="outlined" title="Chamar assistência" onPress={call} />
      <TarvioButton fullwidth variant="link" title="Tentar de novo" isLoading={isFetching} onPress={() => refetch()} />
    </Card>
  );
};

const Heading = ({ leadsOn }: { leadsOn?: boolean }) => (
  <ShapeIconRow icon="Guincho" bgColor="brand_primary_light" end={leadsOn && <Icons icon="DirecaoDir" />}>
    <Typography type="button">Guincho e Assistência</Typography>
  </ShapeIconRow>
);

const PlanCard = ({ plan }: { plan: VehicleAssistControl }) => {
  const navigation = useNavigation();
  const { model, licensePlate } = useVehicle().data;
  const { formattedStatus = '', shouldRenew, isGracePeriod, active, currentPlan, planType } = plan;

  const openDetails = () => {
    tellPress();
    navigation.navigate('VehicleAssistScreen', { carName: model, carPlate: licensePlate });
  };

  const renew = () => {
    sendEvent('CLICOU_NO_BOTAO_RENOVAR_PLANO_NO_CARD_DE_ASSISTENCIA');
    const plans: Record<string, AssistPlan | undefined> = getVehicleAssistConfig().PlanTypes;
    const configured = plans[matchPlanTypeWithApiResponse(planType) ?? ''];
    if (configured) {
      const { carenciaAssistencia } = getTestABConfig();
      const servicesPayload = buildAssistenciaServicePayloadFromRemoteConfig(configured, carenciaAssistencia);
      navigation.navigate('RefactoredCheckout', { servicesPayload });
    } else navigation.navigate('AssistServiceStackScreen', { screen: 'AssistPlanChoiceScreen' });
  };

  return (
    <Card y="16px">
      <TouchArea role="link" onPress={openDetails}>
        <Box style={{ gap: 16 }}>
          <Heading leadsOn />
          <Separator />
          <Row alignItems="center" justifyContent="space-between" flexWrap="wrap" style={{ gap: 8 }}>
            {formattedStatus ? <Tip type={TIPS[formattedStatus]} text={formattedStatus} /> : null}
            {shouldRenew ? null : <Typography type="caption">{currentPlan}</Typography>}
          </Row>
        </Box>
      </TouchArea>
      {/* A plan can be used until its last day, even if it should be renewed. */}
      {!isGracePeriod && (active || !shouldRenew) && (
        <TarvioButton fullwidth variant="outlined" title="Chamar assistência" onPress={call} />
      )}
      {shouldRenew && <TarvioButton fullwidth variant="outlined" title="Renovar" onPress={renew} />}
    </Card>
  );
};

const TIPS: Record<string, ComponentProps<typeof Tip>['type']> = {
  Carência: 'INFO',
  Processando: 'INFO',
  'Próximo do vencimento': 'ALERT',
  Atrasado: 'ERROR',
  Vencido: 'ERROR',
  Cancelado: 'INFO',
};

const tellPress = () => sendEvent('CLICOU_NO_BOTAO_VER_DETALHES', { PARCEIRO: 'Soon', LOCAL_DO_CARD: 'Serviços' });

const call = () => {
  tellPress();
  sendEvent('CLICOU_NO_BOTAO_CHAMAR_ASSISTENCIA_NA_TELA_DE_SERVICOS');
  callAssistance();
};
