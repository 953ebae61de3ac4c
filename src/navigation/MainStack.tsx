import type { ComponentType } from 'react';

import { createStack } from '@/design-system/createStack';
import { CrlvOffline } from '@/screens/CrlvOffline/CrlvOffline';
import { InitialScreen } from '@/screens/InitialScreen/InitialScreen';
import type { StartRoute } from '@/startup/startRoute';

import { openingRoutes } from './openingRoutes';
import type { MainRoute, MainStackParams } from './routes';
import { screen } from './screen';

const Stack = createStack<MainStackParams>();

const LicensePlate = screen('LicensePlate', () => import('@/screens/LicensePlate/LicensePlate'));

const PdfViewer = screen('PdfViewer', () => import('@/screens/PdfViewer/PdfViewer'));
const TabOutlet = screen('TabOutlet', async () => {
  await inSteps(
    () => import('./ServerData'),
    () => import('./TabBar'),
    () => import('@/screens/Home/Home'),
  );
  return import('./TabOutlet');
});
const ValueProposition = screen('ValueProposition', () => import('@/screens/ValueProposition/ValueProposition'));

/** Runs much code piece by piece. A slow phone would stand still if it all ran at once. */
const inSteps = async (...pieces: (() => Promise<unknown>)[]) => {
  for (const run of pieces) {
    await run(); // oxlint-disable-line no-await-in-loop
    await new Promise((goOn) => setTimeout(goOn)); // oxlint-disable-line no-await-in-loop
  }
};

type Screens = Record<Exclude<MainRoute, 'Gallery'>, ComponentType<object>> & { Gallery?: ComponentType<object> };

const screens: Screens = {
  InitialScreen: () => <InitialScreen openingState={openingState} />,
  KnowledgePillsScreen: screen('KnowledgePillsScreen', () => import('@/screens/KnowledgePills/KnowledgePillsScreen')),
  AssistPlansScreens: screen('AssistPlansScreens', () => import('@/screens/Assistance/AssistPlansScreens')),
  AssistServiceStackScreen: screen(
    'AssistServiceStackScreen',
    () => import('@/screens/Assistance/AssistServiceStackScreen'),
  ),
  BvBankCOPYStack: screen('BvBankCOPYStack', () => import('@/screens/Bv/BvBankCOPYStack')),
  BvBankStack: screen('BvBankStack', () => import('@/screens/Bv/BvBankStack')),
  MultiRefiStack: screen('MultiRefiStack', () => import('@/screens/MultiRefi/MultiRefiStack')),
  SimStack: screen('SimStack', () => import('@/screens/Sim/SimStack')),
  RefactoredCheckout: screen('Checkout', () => import('@/screens/Checkout/onePage/Checkout')),
  RefactoredOnboarding: screen('OnboardingStackNavigator', () => import('./OnboardingStackNavigator')),
  CnhToolTip: screen('CnhToolTip', () => import('@/screens/DriverLicense/CnhToolTip')),
  ContentDescription: screen('ContentDescription', () => import('@/screens/DriverLicense/ContentDescription')),
  RequestVehicleUf: screen('RequestVehicleUf', () => import('@/screens/RequestVehicleUf/RequestVehicleUf')),
  FinesDetails: screen('FinesDetails', () => import('@/screens/DriverLicense/FinesDetails')),
  Consent: screen('Consent', () => import('@/screens/DataSharing/Consent')),
  PaymentMethodsScreen: screen('PaymentMethods', () => import('@/screens/Checkout/savedCards/PaymentMethods')),
  CrlvDocumentsViewer: screen('CrlvDocumentsViewer', () => import('@/screens/CrlvDocumentsViewer/CrlvDocumentsViewer')),
  CrlvOffline,
  CrlvPdfViewer: PdfViewer,
  DeleteAccount: screen('DeleteAccount', () => import('@/screens/DeleteAccount/DeleteAccount')),
  EmailSubscription: screen('EmailSubscription', () => import('@/screens/EmailSubscription/EmailSubscription')),
  ExpectedDatesToolTip: screen(
    'ExpectedDatesToolTip',
    () => import('@/screens/Checkout/stack/placed/ExpectedDatesToolTip'),
  ),
  CRLVPermissionFallback: screen(
    'CRLVPermissionFallback',
    () => import('@/screens/IdentityCheck/CRLVPermissionFallback'),
  ),
  FaqAssistenciaScreen: screen('FaqAssistenciaScreen', () => import('@/screens/Assistance/FaqAssistenciaScreen')),
  FinishPendingOrder: screen('FinishPendingOrder', () => import('@/screens/Checkout/stack/placed/FinishPendingOrder')),
  IpvaScreen: screen('IpvaScreen', () => import('@/screens/IpvaScreen/IpvaScreen')),
  LicensingScreen: screen('LicensingScreen', () => import('@/screens/LicensingScreen/LicensingScreen')),
  AboutFipe: screen('AboutFipe', () => import('@/screens/Fipe/AboutFipe')),
  FipeModelSelection: screen('FipeModelSelection', () => import('@/screens/Fipe/FipeModelSelection')),
  FipeYearSelection: screen('FipeYearSelection', () => import('@/screens/Fipe/FipeYearSelection')),
  FipeHome: screen('FipeHome', () => import('@/screens/Fipe/FipeHome')),
  FipeHistory: screen('FipeHistory', () => import('@/screens/Fipe/FipeHistory')),
  InfractionDetails: screen('InfractionDetails', () => import('@/screens/InfractionDetails/InfractionDetails')),
  RenainfDebits: screen('RenainfDebits', () => import('@/screens/RenainfDebits/RenainfDebits')),
  InfractionDetailsDriverLicense: screen(
    'InfractionDetailsDriverLicense',
    () => import('@/screens/InfractionDetails/InfractionDetailsDriverLicense'),
  ),
  JustosStack: screen('JustosStack', () => import('@/screens/Justos/JustosStack')),
  LicensePlate,
  LicensePlateUpdate: LicensePlate,
  LoginPhone: screen('LoginPhone', () => import('@/screens/LoginPhone/LoginPhone')),
  LoginPhoneAndPlate: screen('LoginPhoneAndPlate', () => import('@/screens/LoginPhoneAndPlate/LoginPhoneAndPlate')),
  LoginSMSCode: screen('LoginSMSCode', () => import('@/screens/LoginSMSCode/LoginSMSCode')),
  NameSubscription: screen('NameSubscription', () => import('@/screens/NameSubscription/NameSubscription')),
  OrderDetail: screen('OrderDetail', () => import('@/screens/OrderDetail/OrderDetail')),
  OrderDeadlineHelp: screen('OrderDeadlineHelp', () => import('@/screens/OrderDeadlineHelp/OrderDeadlineHelp')),
  Profile: screen('Profile', () => import('@/screens/Profile/Profile')),
  SetupDriversLicenseQRCodeInstructions: screen(
    'SetupDriversLicenseQRCodeInstructions',
    () => import('@/screens/DriverLicenseSetup/SetupDriversLicenseQRCodeInstructions'),
  ),
  SetupSelector: screen('SetupSelector', () => import('@/screens/DriverLicenseSetup/SetupSelector')),
  Notifications: screen('Notifications', () => import('@/screens/Notifications/Notifications')),
  NotificationsDetails: screen('NotificationsDetails', () => import('@/screens/Notifications/NotificationsDetails')),
  NotificationsOptions: screen('NotificationsOptions', () => import('@/screens/Notifications/NotificationsOptions')),
  NotificationsPresentation: screen(
    'NotificationsPresentation',
    () => import('@/screens/Notifications/NotificationsPresentation'),
  ),
  MultiInsuranceStackScreen: screen(
    'MultiInsuranceStackScreen',
    () => import('@/screens/Insurance/MultiInsuranceStackScreen'),
  ),
  RefiServiceStackScreen: screen(
    'CreditasServiceStackScreen',
    () => import('@/screens/Creditas/CreditasServiceStackScreen'),
  ),
  NewSelectInstallments: screen(
    'SelectInstallments',
    () => import('@/screens/Checkout/stack/payment/SelectInstallments'),
  ),
  SuhaiStack: screen('SuhaiStack', () => import('@/screens/Insurance/afterSale/SuhaiStack')),
  CheckoutStack: screen('CheckoutStack', () => import('@/screens/Checkout/stack/CheckoutStack')),
  RenavamAndCpfOrCnpj: screen('RenavamAndCpfOrCnpj', () => import('@/screens/RenavamAndCpfOrCnpj/RenavamAndCpfOrCnpj')),
  SelfieAuthInstructionsV2: screen(
    'SelfieAuthInstructionsV2',
    () => import('@/screens/IdentityCheck/SelfieAuthInstructionsV2'),
  ),
  SelfieAuthInstructionsCRLV: screen(
    'SelfieAuthInstructionsCRLV',
    () => import('@/screens/IdentityCheck/SelfieAuthInstructionsCRLV'),
  ),
  ShareInfos: screen('ShareInfos', () => import('@/screens/DataSharing/ShareInfos')),
  StateSelector: screen('StateSelector', () => import('@/screens/StateSelector/StateSelector')),
  TabOutlet,
  TooltipCrlv: screen('TooltipCrlv', () => import('@/screens/TooltipCrlv/TooltipCrlv')),
  UserInputCnhData: screen('UserInputCnhData', () => import('@/screens/DriverLicenseSetup/UserInputCnhData')),
  UserInputCpf: screen('UserInputCpf', () => import('@/screens/DriverLicenseSetup/UserInputCpf')),
  VehicleAssistScreen: screen('VehicleAssistScreen', () => import('@/screens/Assistance/VehicleAssistScreen')),
  VehicleEdit: screen('VehicleEdit', () => import('@/screens/VehicleEdit/VehicleEdit')),
  WebView: screen('GeneralWebView', () => import('@/screens/WebView/GeneralWebView')),
  CrlvExpandScreen: PdfViewer,
  NameAndEmailSubscription: screen(
    'NameAndEmailInsert',
    () => import('@/screens/NameAndEmailSubscription/NameAndEmailInsert'),
  ),
  SearchableSelectStack: screen(
    'SearchableSelectStack',
    () => import('@/screens/SearchableSelect/SearchableSelectStack'),
  ),
  ValueProposition,
  UseCaseSelector: screen('UseCaseSelector', () => import('@/screens/UseCaseSelector/UseCaseSelector')),
  ProgramedPayment: screen('ProgramedPayment', () => import('@/screens/ProgramedPayment/ProgramedPayment')),
  ProgramedPaymentExplanation: screen(
    'ProgramedPaymentExplanation',
    () => import('@/screens/ProgramedPayment/ProgramedPaymentExplanation'),
  ),
  StoriesScreen: screen('StoriesScreen', () => import('@/screens/Stories/StoriesScreen')),
  UpdateUserCPF: screen('UpdateUserCPF', () => import('@/screens/UpdateUserCPF/UpdateUserCPF')),
  OrdersList: screen('Orders', () => import('@/screens/Orders/Orders')),
  NewOrdersScreen: screen('NewOrdersScreen', () => import('@/screens/Orders/NewOrdersScreen')),
  ExpandPdf: PdfViewer,
  CollectInformationPlate: screen(
    'CollectInformationPlate',
    () => import('@/screens/CollectInformationPlate/CollectInformationPlate'),
  ),
  ...(__DEV__ && { Gallery: screen('Gallery', () => import('@/screens/Gallery/Gallery')) }),
};

/**
 * Fetches a screen's code ahead, and returns the error if that fails. The screen itself shows a message when it opens
 * without its code.
 */
export const preloadScreen = async (name: MainRoute) => {
  const { preload } = screens[name] as { preload?: () => Promise<unknown> };
  return preload?.();
};

/** The navigation's state for the screen on which a start ends. The code of that screen is then already there. */
export const openingState = async (decided: StartRoute, address?: string) => {
  const routes = openingRoutes(decided, address);
  await preloadScreen(routes.at(-1)!.name as MainRoute);
  return { index: routes.length - 1, routes };
};

/**
 * These screens rise from below, like something that lies over the page. They aren't real modals. Over a modal, an iPhone
 * would show none of the app's drawers and would hide its toasts. A swipe would also close every screen opened from there.
 */
const OVERLYING_ROUTES: MainRoute[] = ['IpvaScreen', 'LicensingScreen'];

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
        options={OVERLYING_ROUTES.includes(name) ? { animation: 'slide_from_bottom' } : undefined}
      />
    ))}
  </Stack.Navigator>
);
