import { type ComponentType, useLayoutEffect } from 'react';

import { getToken } from '@/api/auth/token';
import { InitialScreen } from '@/screens/InitialScreen/InitialScreen';

import { createStack } from './createStack';
import { lazyScreen, plainScreen } from './lazyScreen';
import type { MainRoute, MainStackParams } from './routes';

const Stack = createStack<MainStackParams>();

const ComingSoon = plainScreen('ComingSoon', async () => (await import('@/screens/ComingSoon/ComingSoon')).ComingSoon);
const LicensePlate = lazyScreen(
  'LicensePlate',
  async () => (await import('@/screens/LicensePlate/LicensePlate')).LicensePlate,
);

const TabOutlet = lazyScreen('TabOutlet', async () => (await import('./TabOutlet')).TabOutlet);
const ValueProposition = plainScreen(
  'ValueProposition',
  async () => (await import('@/screens/ValueProposition/ValueProposition')).ValueProposition,
);

const screens: Record<MainRoute, ComponentType<object>> = {
  InitialScreen,
  KnowledgePillsScreen: ComingSoon,
  AssistPlansScreens: ComingSoon,
  AssistServiceStackScreen: ComingSoon,
  BvBankCOPYStack: ComingSoon,
  BvBankStack: ComingSoon,
  MultiRefiStack: ComingSoon,
  SimStack: ComingSoon,
  RefactoredCheckout: ComingSoon,
  RefactoredOnboarding: ComingSoon,
  CnhToolTip: ComingSoon,
  ContentDescription: ComingSoon,
  RequestVehicleUf: ComingSoon,
  FinesDetails: ComingSoon,
  Consent: ComingSoon,
  PaymentMethodsScreen: ComingSoon,
  CrlvDocumentsViewer: ComingSoon,
  CrlvOffline: ComingSoon,
  CrlvPdfViewer: ComingSoon,
  DeleteAccount: ComingSoon,
  EmailSubscription: plainScreen(
    'EmailSubscription',
    async () => (await import('@/screens/EmailSubscription/EmailSubscription')).EmailSubscription,
  ),
  ExpectedDatesToolTip: ComingSoon,
  CRLVPermissionFallback: ComingSoon,
  FaqAssistenciaScreen: ComingSoon,
  FinishPendingOrder: ComingSoon,
  IpvaScreen: ComingSoon,
  LicensingScreen: ComingSoon,
  AboutFipe: ComingSoon,
  FipeModelSelection: ComingSoon,
  FipeYearSelection: ComingSoon,
  FipeHome: ComingSoon,
  FipeHistory: ComingSoon,
  InfractionDetails: ComingSoon,
  RenainfDebits: ComingSoon,
  InfractionDetailsDriverLicense: ComingSoon,
  JustosStack: ComingSoon,
  LicensePlate,
  LicensePlateUpdate: LicensePlate,
  LoginPhone: plainScreen('LoginPhone', async () => (await import('@/screens/LoginPhone/LoginPhone')).LoginPhone),
  LoginPhoneAndPlate: ComingSoon,
  LoginSMSCode: plainScreen(
    'LoginSMSCode',
    async () => (await import('@/screens/LoginSMSCode/LoginSMSCode')).LoginSMSCode,
  ),
  NameSubscription: plainScreen(
    'NameSubscription',
    async () => (await import('@/screens/NameSubscription/NameSubscription')).NameSubscription,
  ),
  OrderDetail: ComingSoon,
  OrderDeadlineHelp: ComingSoon,
  Profile: ComingSoon,
  SetupDriversLicenseQRCodeInstructions: ComingSoon,
  SetupSelector: ComingSoon,
  Notifications: ComingSoon,
  NotificationsDetails: ComingSoon,
  NotificationsOptions: ComingSoon,
  NotificationsPresentation: ComingSoon,
  MultiInsuranceStackScreen: ComingSoon,
  RefiServiceStackScreen: ComingSoon,
  NewSelectInstallments: ComingSoon,
  SuhaiStack: ComingSoon,
  CheckoutStack: ComingSoon,
  RenavamAndCpfOrCnpj: ComingSoon,
  SelfieAuthInstructionsV2: ComingSoon,
  SelfieAuthInstructionsCRLV: ComingSoon,
  ShareInfos: ComingSoon,
  StateSelector: ComingSoon,
  TabOutlet,
  TooltipCrlv: ComingSoon,
  UserInputCnhData: ComingSoon,
  UserInputCpf: ComingSoon,
  VehicleAssistScreen: ComingSoon,
  VehicleEdit: ComingSoon,
  WebView: ComingSoon,
  CrlvExpandScreen: ComingSoon,
  NameAndEmailSubscription: ComingSoon,
  SearchableSelectStack: ComingSoon,
  ValueProposition,
  UseCaseSelector: ComingSoon,
  ProgramedPayment: ComingSoon,
  ProgramedPaymentExplanation: ComingSoon,
  StoriesScreen: ComingSoon,
  UpdateUserCPF: ComingSoon,
  OrdersList: ComingSoon,
  NewOrdersScreen: ComingSoon,
  ExpandPdf: ComingSoon,
  CollectInformationPlate: ComingSoon,
};

/** Fetches the code of the screen that the start will most likely end on, while the start-up tasks run. */
const preloadFirstScreen = async () => {
  const hasToken = await getToken().catch(() => null);
  await (hasToken ? TabOutlet : ValueProposition).preload().catch(() => undefined);
};

const MODAL_ROUTES: MainRoute[] = ['IpvaScreen', 'LicensingScreen'];

export const MainStack = () => {
  useLayoutEffect(() => void preloadFirstScreen(), []);

  return (
    <Stack.Navigator
      initialRouteName="InitialScreen"
      screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}
    >
      {(Object.keys(screens) as MainRoute[]).map((name) => (
        <Stack.Screen
          key={name}
          name={name}
          component={screens[name]}
          options={MODAL_ROUTES.includes(name) ? { presentation: 'modal' } : undefined}
        />
      ))}
    </Stack.Navigator>
  );
};
