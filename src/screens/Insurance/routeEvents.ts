import type { EventArg, NavigationState } from '@react-navigation/native';

import { sendEvent, sendEventBraze } from '@/analytics/analytics';
import type { InsuranceVehicleType } from '@/api/insurance/insurance';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useInsuranceVehicleType } from '@/hooks/insurance/useInsuranceVehicleType';
import { useUser } from '@/hooks/user/useUser';

type Route = string;

/** The questions that count as steps of the registration, with their names in the reports. */
const QUESTIONS: Record<Route, string | undefined> = {
  MultiInsuranceVehicleInfo: 'Informações do veículo',
  MultiInsuranceQuizVehicleUsage: 'Utilização do veículo',
  MultiInsuranceAddressInfo: 'CEP',
  MultiInsurancePersonalInfo: 'Dados do contratante',
  MultiInsuranceIsMainDriver: 'Confirmação de principal condutor',
  MultiInsuranceDriverInfo: 'Dados do condutor',
};

/** Both services count these pages. The page with a plan's details only counts once its insurer is known. */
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

/** Tells the product analytics which page of the stack is open. */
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

/** Tells the CRM the same. */
export const sendEventBrazeByMatchRouteNameWithEventMultiInsuranceStack = (
  route: Route,
  properties: Pick<Properties, 'PARCEIRO' | 'PLANO'> & Record<`${'VALOR' | 'NOME'}_PLANO_${string}`, unknown> = {},
) => {
  if (route === FIRST) sendEventBraze('VISUALIZOU_TELA_PROPOSTA_DE_VALOR');
  const plans = PLANS[route];
  if (plans && isCounted(route, properties)) sendEventBraze('VISUALIZOU_COTACAO', { ...properties, TELA: plans });
};

/** The stack's listeners that report each page when it opens, including the first one. */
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

/** Some people get a help chat beside the plans. That depends on the last digits of their phone number. */
export const useHasInsuranceChat = () => {
  const { phone = '' } = useUser().data.user;
  const { test, minPhoneNumber, maxPhoneNumber } = useTestABConfig().testABMultiInsuranceWhatsAppButton;
  const end = Number(phone.slice(-2));
  return Boolean(test) && end >= Number(minPhoneNumber) && end <= Number(maxPhoneNumber);
};
