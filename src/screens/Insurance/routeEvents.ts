import type { EventArg, NavigationState } from '@react-navigation/native';

import { sendEvent, sendEventBraze } from '@/analytics/analytics';
import type { InsuranceVehicleType } from '@/api/insurance/insurance';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useInsuranceVehicleType } from '@/hooks/insurance/useInsuranceVehicleType';
import { useUser } from '@/hooks/user/useUser';

type Route = string;

/** The questions that count as a step of the registration, by what the reports call them. */
const QUESTIONS: Record<Route, string | undefined> = {
  MultiInsuranceVehicleInfo: 'Informações do veículo',
  MultiInsuranceQuizVehicleUsage: 'Utilização do veículo',
  MultiInsuranceAddressInfo: 'CEP',
  MultiInsurancePersonalInfo: 'Dados do contratante',
  MultiInsuranceIsMainDriver: 'Confirmação de principal condutor',
  MultiInsuranceDriverInfo: 'Dados do condutor',
};

/** Both services count these. The details of a plan count only once it is known whose it is. */
const PLANS: Record<Route, string | undefined> = {
  MultiInsuranceQuotationScreen: 'Planos',
  MultiInsuranceQuotationDetailScreen: 'Detalhes',
};

type Properties = {
  tipoDeVeiculo?: InsuranceVehicleType;
  'Botão Whatsapp'?: boolean;
  PARCEIRO?: string;
  PLANO?: string;
};

const FIRST = 'MultiInsuranceValueProposition';

const isCounted = (route: Route, { PARCEIRO }: Properties) =>
  route !== 'MultiInsuranceQuotationDetailScreen' || Boolean(PARCEIRO);

/** Tells the product analytics that a page of the stack shows. */
export const sendEventByMatchRouteNameWithEventMultiInsuranceStack = (route: Route, properties: Properties) => {
  const question = QUESTIONS[route];
  const plans = PLANS[route];
  if (route === FIRST) sendEvent('VISUALIZOU_TELA_PROPOSTA_DE_VALOR', { TIPO_VEICULO: properties.tipoDeVeiculo });
  else if (question) {
    const isAlone = route === 'MultiInsurancePersonalInfo';
    sendEvent('VISUALIZOU_CADASTRO', { ...(isAlone ? undefined : properties), TELA: question });
  } else if (plans && isCounted(route, properties)) {
    sendEvent('VISUALIZOU_COTACAO', { ...properties, TELA: plans });
  }
};

/** Tells the CRM. */
export const sendEventBrazeByMatchRouteNameWithEventMultiInsuranceStack = (
  route: Route,
  properties: Pick<Properties, 'PARCEIRO' | 'PLANO'> & Record<`${'VALOR' | 'NOME'}_PLANO_${string}`, unknown> = {},
) => {
  if (route === FIRST) sendEventBraze('VISUALIZOU_TELA_PROPOSTA_DE_VALOR');
  const plans = PLANS[route];
  if (plans && isCounted(route, properties)) sendEventBraze('VISUALIZOU_COTACAO', { ...properties, TELA: plans });
};

/** Tells of each page of the stack as it comes to show, the first one included: the listeners that the stack needs for it. */
export const useTellRoutes = () => {
  const tipoDeVeiculo = useInsuranceVehicleType();
  const hasChat = useHasInsuranceChat();
  const tell = (route: Route) => {
    sendEventByMatchRouteNameWithEventMultiInsuranceStack(route, { tipoDeVeiculo, 'Botão Whatsapp': hasChat });
    sendEventBrazeByMatchRouteNameWithEventMultiInsuranceStack(route);
  };
  return {
    state: ({ data: { state } }: EventArg<'state', false, { state: NavigationState }>) =>
      tell(state.routes[state.index]!.name),
  };
};

/** Some people, by the end of their number, are offered a chat beside the plans. */
export const useHasInsuranceChat = () => {
  const { phone = '' } = useUser().data.user;
  const { test, minPhoneNumber, maxPhoneNumber } = useTestABConfig().testABMultiInsuranceWhatsAppButton;
  const end = Number(phone.slice(-2));
  return Boolean(test) && end >= Number(minPhoneNumber) && end <= Number(maxPhoneNumber);
};
