import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { sendEvent, sendEventFirebase } from '@/analytics/analytics';
import { navigationParamToPlanTypeEnum } from '@/api/assistance/planTypes';
import { vehicleAssistApi } from '@/api/assistance/vehicleAssistApi';
import { buildAssistenciaServicePayloadFromRemoteConfig } from '@/api/checkout/assistancePayload';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { getTestABConfig } from '@/config/testAB';
import { type AssistPlan, getVehicleAssistConfig } from '@/config/vehicleAssist';
import { Box, Button, type IconName, Icons, Row, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useParams } from '@/hooks/navigation/useParams';
import { formatAmount } from '@/utils/money';

/** One plan of the 24-hour assistance: what it covers, how it works, and a button to buy it. */
export const AssistPlansScreens = () => {
  const navigation = useNavigation();
  const planKey = useParams<'AssistPlansScreens'>().PLAN_TYPE || 'PLAN300KM';
  const plans: Record<string, AssistPlan | undefined> = getVehicleAssistConfig(useTestABConfig()).PlanTypes;
  const plan = plans[planKey];
  return plan ? (
    <Plan plan={plan} planKey={planKey} />
  ) : (
    <ScreenMessage
      title="Este plano não está mais à venda"
      text="Veja os planos que cuidam do seu veículo hoje."
      action="Ver planos"
      onPress={() => navigation.navigate('AssistServiceStackScreen', { screen: 'AssistPlanChoiceScreen' })}
    />
  );
};

const Plan = ({ plan, planKey }: { plan: AssistPlan; planKey: string }) => {
  const navigation = useNavigation();
  const { buy, isLoading } = useBuyPlan(plan, planKey);
  const { numberOfMonths, priceInCents } = plan;
  const period = numberOfMonths > 1 ? `por ${numberOfMonths} meses` : 'p/mês';

  const tellView = useEffectEvent(() => {
    sendEvent('VISUALIZOU_DETALHES_DO_PLANO', { PLANO_ASSISTENCIA: plan.CAUTION_ON_CHANGE_ITEM_DESCRIPTION });
    sendEventFirebase('app_assistance_screenView', { screen: 'planDetails' });
  });
  useEffect(() => tellView(), []);

  return (
    <ServicesLayout
      headerTitle={plan.header}
      fixedButton
      buttonTitle={`Contratar por ${formatAmount(priceInCents)} ${period}`}
      isLoading={isLoading}
      onPressFixedButton={buy}
    >
      <Box py="16px" style={{ gap: 32 }}>
        <CoberturaDoPlano coberturaDoPlano={plan.coberturaDoPlanoItem} />
        <Box style={{ gap: 8 }}>
          <Heading>{plan.servicosDoPlanoTitle}</Heading>
          {plan.servicosDoPlanoBulletPoint.map((text) => (
            <Row key={text} style={{ gap: 8 }}>
              <Typography aria-hidden>•</Typography>
              <Typography flex={1}>{text}</Typography>
            </Row>
          ))}
        </Box>
        {QUESTIONS.map(({ title, answer }) => (
          <Box key={title} style={{ gap: 8 }}>
            <Heading>{title}</Heading>
            <Typography color="neutral_dark">{answer}</Typography>
          </Box>
        ))}
        <Button outlined text="Perguntas frequentes" onPress={() => navigation.navigate('FaqAssistenciaScreen')} />
      </Box>
    </ServicesLayout>
  );
};

const Heading = ({ children }: { children: string }) => (
  <Typography weight={700} role="heading">
    {children}
  </Typography>
);

const CoberturaDoPlano = ({ coberturaDoPlano }: { coberturaDoPlano: AssistPlan['coberturaDoPlanoItem'] }) => {
  const width = useHasLittleRoom() ? '100%' : '50%';
  return (
    <Box>
      <Heading>Cobertura do plano</Heading>
      <Row flexWrap="wrap">
        {coberturaDoPlano.map(({ label, icon }) => (
          <Row key={label} w={width} alignItems="center" pt="16px" pr="8px" style={{ gap: 8 }}>
            {icons[icon] && <Icons icon={icons[icon]} />}
            <Typography type="body2" flex={1}>
              {label}
            </Typography>
          </Row>
        ))}
      </Row>
    </Box>
  );
};

/** The icons for the configuration's names. */
const icons: Record<string, IconName | undefined> = {
  'bw-phone-icon': 'Guincho',
  'config-icon': 'Ferramentas',
  'map-mark-icon': 'Endereco',
  'fav-icon': 'Favorito',
  'lock-icon': 'Relogio',
  'error-icon': 'Alerta',
};

const QUESTIONS = [
  {
    title: 'Como aciono meu plano?',
    answer:
      'Um novo menu será disponibilizado na sua aba de serviços, onde você poderá acionar sua assistência e alterar ou cancelar seu plano.',
  },
  {
    title: 'Como é calculada a quilometragem do plano?',
    answer:
      'O cálculo da quilometragem total é definido como: distância do prestador até o cliente + distância do cliente até o destino + distância do destino até o local onde o prestador estava quando aceitou o serviço.',
  },
  {
    title: 'Onde ficam as bases de atendimento do tarvio?',
    answer:
      'Não temos bases fixas. O Tarvio trabalha com uma rede de guinchos e prestadores sob demanda, presente em todas as grandes e médias cidades do Brasil: quando você pede um guincho ou um serviço extra, chamamos o parceiro mais perto de você.',
  },
];

const useBuyPlan = (plan: AssistPlan, planKey: string) => {
  const navigation = useNavigation();
  const [isLoading, setLoading] = useState(false);
  const description = plan.CAUTION_ON_CHANGE_ITEM_DESCRIPTION;

  /** Without this list, the checkout sells the plan as this page shows it. */
  const fetchPlans = async () => {
    const { carenciaAssistencia, vehicleAssistCheckout } = getTestABConfig();
    if (!vehicleAssistCheckout) return undefined;
    setLoading(true);
    const level = navigationParamToPlanTypeEnum(planKey);
    const answer = await vehicleAssistApi
      .fetchAssistPlans(carenciaAssistencia, level, { useCase: 'ASSIST_PLANS' })
      .catch(() => undefined);
    setLoading(false);
    return answer?.data;
  };

  const buy = async () => {
    sendEvent('CHECKOUT_ASSISTENCIA', { PLANO_ASSISTENCIA: description });
    sendEventFirebase('app_assistance_click', { identifier: 'irParaPagamento', target: 'button', plan: description });
    const assistPlans = await fetchPlans();
    // If the person has gone back meanwhile, the checkout must not open.
    if (!navigation.isFocused()) return;
    const { carenciaAssistencia } = getTestABConfig();
    navigation.navigate('RefactoredCheckout', {
      servicesPayload: buildAssistenciaServicePayloadFromRemoteConfig(plan, carenciaAssistencia),
      assistPlans,
    });
  };
  return { buy, isLoading };
};
