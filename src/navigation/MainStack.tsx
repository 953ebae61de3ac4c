import type { ComponentType } from 'react';

import { InitialScreen } from '@/screens/InitialScreen/InitialScreen';
import { OfflineNotice } from '@/screens/OfflineNotice/OfflineNotice';
import type { StartRoute } from '@/startup/startRoute';

import { createStack } from './createStack';
import { lazyScreen, plainScreen } from './lazyScreen';
import { openingRoutes } from './openingRoutes';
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

type Screens = Record<Exclude<MainRoute, 'Gallery'>, ComponentType<object>> & { Gallery?: ComponentType<object> };

const screens: Screens = {
  InitialScreen: () => <InitialScreen openingState={openingState} />,
  KnowledgePillsScreen: ComingSoon,
  AssistPlansScreens: ComingSoon,
  AssistServiceStackScreen: ComingSoon,
  BvBankCOPYStack: ComingSoon,
  BvBankStack: ComingSoon,
  MultiRefiStack: ComingSoon,
  SimStack: ComingSoon,
  RefactoredCheckout: ComingSoon,
  RefactoredOnboarding: plainScreen(
    'RefactoredOnboarding',
    async () => (await import('./OnboardingStackNavigator')).OnboardingStackNavigator,
  ),
  CnhToolTip: ComingSoon,
  ContentDescription: ComingSoon,
  RequestVehicleUf: plainScreen(
    'RequestVehicleUf',
    async () => (await import('@/screens/RequestVehicleUf/RequestVehicleUf')).RequestVehicleUf,
  ),
  FinesDetails: ComingSoon,
  Consent: ComingSoon,
  PaymentMethodsScreen: ComingSoon,
  CrlvDocumentsViewer: ComingSoon,
  CrlvOffline: OfflineNotice,
  CrlvPdfViewer: ComingSoon,
  DeleteAccount: plainScreen(
    'DeleteAccount',
    async () => (await import('@/screens/DeleteAccount/DeleteAccount')).DeleteAccount,
  ),
  EmailSubscription: plainScreen(
    'EmailSubscription',
    async () => (await import('@/screens/EmailSubscription/EmailSubscription')).EmailSubscription,
  ),
  ExpectedDatesToolTip: ComingSoon,
  CRLVPermissionFallback: ComingSoon,
  FaqAssistenciaScreen: ComingSoon,
  FinishPendingOrder: ComingSoon,
  IpvaScreen: lazyScreen('IpvaScreen', async () => (await import('@/screens/IpvaScreen/IpvaScreen')).IpvaScreen),
  LicensingScreen: ComingSoon,
  AboutFipe: ComingSoon,
  FipeModelSelection: ComingSoon,
  FipeYearSelection: ComingSoon,
  FipeHome: ComingSoon,
  FipeHistory: ComingSoon,
  InfractionDetails: lazyScreen(
    'InfractionDetails',
    async () => (await import('@/screens/InfractionDetails/InfractionDetails')).InfractionDetails,
  ),
  RenainfDebits: lazyScreen(
    'RenainfDebits',
    async () => (await import('@/screens/RenainfDebits/RenainfDebits')).RenainfDebits,
  ),
  InfractionDetailsDriverLicense: plainScreen(
    'InfractionDetailsDriverLicense',
    async () =>
      (await import('@/screens/InfractionDetails/InfractionDetailsDriverLicense')).InfractionDetailsDriverLicense,
  ),
  JustosStack: ComingSoon,
  LicensePlate,
  LicensePlateUpdate: LicensePlate,
  LoginPhone: plainScreen('LoginPhone', async () => (await import('@/screens/LoginPhone/LoginPhone')).LoginPhone),
  LoginPhoneAndPlate: lazyScreen(
    'LoginPhoneAndPlate',
    async () => (await import('@/screens/LoginPhoneAndPlate/LoginPhoneAndPlate')).LoginPhoneAndPlate,
  ),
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
  Profile: lazyScreen('Profile', async () => (await import('@/screens/Profile/Profile')).Profile),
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
  RenavamAndCpfOrCnpj: lazyScreen(
    'RenavamAndCpfOrCnpj',
    async () => (await import('@/screens/RenavamAndCpfOrCnpj/RenavamAndCpfOrCnpj')).RenavamAndCpfOrCnpj,
  ),
  SelfieAuthInstructionsV2: ComingSoon,
  SelfieAuthInstructionsCRLV: ComingSoon,
  ShareInfos: ComingSoon,
  StateSelector: plainScreen(
    'StateSelector',
    async () => (await import('@/screens/StateSelector/StateSelector')).StateSelector,
  ),
  TabOutlet,
  TooltipCrlv: ComingSoon,
  UserInputCnhData: ComingSoon,
  UserInputCpf: ComingSoon,
  VehicleAssistScreen: ComingSoon,
  VehicleEdit: lazyScreen('VehicleEdit', async () => (await import('@/screens/VehicleEdit/VehicleEdit')).VehicleEdit),
  WebView: plainScreen('WebView', async () => (await import('@/screens/WebView/GeneralWebView')).GeneralWebView),
  CrlvExpandScreen: ComingSoon,
  NameAndEmailSubscription: plainScreen(
    'NameAndEmailSubscription',
    async () => (await import('@/screens/NameAndEmailSubscription/NameAndEmailInsert')).NameAndEmailInsert,
  ),
  SearchableSelectStack: plainScreen(
    'SearchableSelectStack',
    async () => (await import('@/screens/SearchableSelect/SearchableSelectStack')).SearchableSelectStack,
  ),
  ValueProposition,
  UseCaseSelector: plainScreen(
    'UseCaseSelector',
    async () => (await import('@/screens/UseCaseSelector/UseCaseSelector')).UseCaseSelector,
  ),
  ProgramedPayment: ComingSoon,
  ProgramedPaymentExplanation: ComingSoon,
  StoriesScreen: ComingSoon,
  UpdateUserCPF: lazyScreen(
    'UpdateUserCPF',
    async () => (await import('@/screens/UpdateUserCPF/UpdateUserCPF')).UpdateUserCPF,
  ),
  OrdersList: ComingSoon,
  NewOrdersScreen: ComingSoon,
  ExpandPdf: ComingSoon,
  CollectInformationPlate: plainScreen(
    'CollectInformationPlate',
    async () => (await import('@/screens/CollectInformationPlate/CollectInformationPlate')).CollectInformationPlate,
  ),
  ...(__DEV__ && { Gallery: lazyScreen('Gallery', async () => (await import('@/screens/Gallery/Gallery')).Gallery) }),
};

/** Fetches a screen's code ahead. One that can't be fetched says so itself when it opens. */
export const preloadScreen = async (name: MainRoute) => {
  const screen = screens[name] as { preload?: () => Promise<void> };
  await screen.preload?.();
};

/** Where a start ends, with the code of its screen already there. */
export const openingState = async (decided: StartRoute, address?: string) => {
  const routes = openingRoutes(decided, address);
  await preloadScreen(routes.at(-1)!.name as MainRoute);
  return { index: routes.length - 1, routes };
};

const MODAL_ROUTES: MainRoute[] = ['IpvaScreen', 'LicensingScreen'];

export const MainStack = () => (
  <Stack.Navigator
    initialRouteName="InitialScreen"
    screenOptions={{ headerShown: false, contentStyle: { backgroundColor: 'white' } }}
  >
    {(Object.entries(screens) as [MainRoute, ComponentType<object>][]).map(([name, component]) => (
      <Stack.Screen
        key={name}
        name={name}
        component={component}
        options={MODAL_ROUTES.includes(name) ? { presentation: 'modal' } : undefined}
      />
    ))}
  </Stack.Navigator>
);
