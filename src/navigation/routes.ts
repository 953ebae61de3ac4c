import type { NavigatorScreenParams } from '@react-navigation/native';

/** What the onboarding screens tell Home when they hand over to it. */
export type HomeRouteParams = {
  useCase?: string | null;
  cameFromOnboard?: boolean;
  shouldShowConfirmation?: boolean;
  skippedLicensePlate?: boolean;
  cameFromCheckout?: boolean;
};

export type LicensePlateParams = { finishSetup?: boolean; isOnboarding?: boolean; useCase?: string };

export type TabParams = {
  Home: HomeRouteParams | undefined;
  Vehicle: undefined;
  DriverLicenseV2: undefined;
  Orders: undefined;
  ServicesScreen: undefined;
};

/** A nested stack takes the name of the screen to open and that screen's params. */
type NestedStackParams = { screen?: string; params?: object } | undefined;

/** Every route of the main stack with its params. */
export type MainStackParams = {
  InitialScreen: undefined;
  KnowledgePillsScreen: object | undefined;
  AssistPlansScreens: object | undefined;
  AssistServiceStackScreen: NestedStackParams;
  BvBankCOPYStack: NestedStackParams;
  BvBankStack: NestedStackParams;
  MultiRefiStack: NestedStackParams;
  SimStack: NestedStackParams;
  RefactoredCheckout: object | undefined;
  RefactoredOnboarding: NestedStackParams;
  CnhToolTip: object | undefined;
  ContentDescription: object | undefined;
  RequestVehicleUf: object | undefined;
  FinesDetails: object | undefined;
  Consent: object | undefined;
  PaymentMethodsScreen: object | undefined;
  CrlvDocumentsViewer: object | undefined;
  CrlvOffline: object | undefined;
  CrlvPdfViewer: object | undefined;
  DeleteAccount: object | undefined;
  EmailSubscription: undefined;
  ExpectedDatesToolTip: object | undefined;
  CRLVPermissionFallback: object | undefined;
  FaqAssistenciaScreen: object | undefined;
  FinishPendingOrder: object | undefined;
  IpvaScreen: object | undefined;
  LicensingScreen: object | undefined;
  AboutFipe: object | undefined;
  FipeModelSelection: object | undefined;
  FipeYearSelection: object | undefined;
  FipeHome: object | undefined;
  FipeHistory: object | undefined;
  InfractionDetails: object | undefined;
  RenainfDebits: object | undefined;
  InfractionDetailsDriverLicense: object | undefined;
  JustosStack: NestedStackParams;
  LicensePlate: LicensePlateParams | undefined;
  LicensePlateUpdate: LicensePlateParams | undefined;
  LoginPhone: undefined;
  LoginPhoneAndPlate: object | undefined;
  LoginSMSCode: undefined;
  NameSubscription: undefined;
  OrderDetail: object | undefined;
  OrderDeadlineHelp: object | undefined;
  Profile: object | undefined;
  SetupDriversLicenseQRCodeInstructions: object | undefined;
  SetupSelector: object | undefined;
  Notifications: object | undefined;
  NotificationsDetails: object | undefined;
  NotificationsOptions: object | undefined;
  NotificationsPresentation: object | undefined;
  MultiInsuranceStackScreen: NestedStackParams;
  RefiServiceStackScreen: NestedStackParams;
  NewSelectInstallments: object | undefined;
  SuhaiStack: NestedStackParams;
  CheckoutStack: NestedStackParams;
  RenavamAndCpfOrCnpj: object | undefined;
  SelfieAuthInstructionsV2: object | undefined;
  SelfieAuthInstructionsCRLV: object | undefined;
  ShareInfos: object | undefined;
  StateSelector: object | undefined;
  TabOutlet: NavigatorScreenParams<TabParams> | undefined;
  TooltipCrlv: object | undefined;
  UserInputCnhData: object | undefined;
  UserInputCpf: object | undefined;
  VehicleAssistScreen: object | undefined;
  VehicleEdit: object | undefined;
  WebView: object | undefined;
  CrlvExpandScreen: object | undefined;
  NameAndEmailSubscription: object | undefined;
  SearchableSelectStack: NestedStackParams;
  ValueProposition: undefined;
  UseCaseSelector: object | undefined;
  ProgramedPayment: NestedStackParams;
  ProgramedPaymentExplanation: object | undefined;
  StoriesScreen: object | undefined;
  UpdateUserCPF: object | undefined;
  OrdersList: object | undefined;
  NewOrdersScreen: NestedStackParams;
  ExpandPdf: object | undefined;
  CollectInformationPlate: object | undefined;
};

export type MainRoute = keyof MainStackParams;
export type TabRoute = keyof TabParams;

declare global {
  // oxlint-disable-next-line no-namespace -- the navigation library reads the app's routes from here
  namespace ReactNavigation {
    interface RootParamList extends MainStackParams {}
  }
}
