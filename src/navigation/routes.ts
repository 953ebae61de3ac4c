import type { NavigatorScreenParams } from '@react-navigation/native';
import type { ReactElement } from 'react';

import type { CheckoutPaymentMethod, PlacedOrderMethod, ServicesPayload } from '@/api/checkout/checkoutRecords';
import type { FipeOption } from '@/api/fipe/fipeClient';
import type { Notification } from '@/api/notification/notificationsApi';
import type { Order } from '@/api/orders/order';
import type { TypeStory } from '@/api/stories/storiesApi';
import type { StoryEntry } from '@/config/experiments';
import type { DropdownItem, SearchableOptions } from '@/utils/dropdownItem';

import type {
  AssistServiceStackParams,
  BvBankCOPYStackParams,
  BvBankStackParams,
  CreditasStackParams,
  JustosStackParams,
  MultiInsuranceStackParams,
  MultiRefiStackParams,
  SimStackParams,
  SuhaiStackParams,
} from './partnerRoutes';

export type * from './partnerRoutes';

/** What the onboarding screens tell Home when they lead to it. */
export type HomeRouteParams = {
  useCase?: string | null;
  cameFromOnboard?: boolean;
  shouldShowConfirmation?: boolean;
  skippedLicensePlate?: boolean;
  cameFromCheckout?: boolean;
};

export type LicensePlateParams = { finishSetup?: boolean; isOnboarding?: boolean; useCase?: string };

export type StateSelectorParams = {
  /** The person sets up the licence later, not while signing up. */
  isUpdate?: boolean;
  prevRoute?: string;
  finishSetup?: boolean;
};

export type TabParams = {
  Home: HomeRouteParams | undefined;
  Vehicle: undefined;
  /** The button that the person pressed to come here, for the analytics. */
  DriverLicenseV2: { triggerButton?: string } | undefined;
  Orders: OrdersHub;
  ServicesScreen: undefined;
};

/** The screen that changes the vehicle. */
export type VehicleEditParams = {
  /** "WithoutVehicle" if the person adds their first vehicle. The analytics get this value. */
  previousScreen?: string;
  autoFillPlate?: string;
  /** Opens the next screen after the change. Without it, the person goes back. */
  navigateFn?: () => void;
  /** The answers from the steps beside it: the vehicle's state, and why the person asks. */
  uf?: string;
  reason?: string;
};

export type RenavamAndCpfOrCnpjParams = {
  plate: string;
  /** The last step of the sign-up. It looks like the other steps. */
  cameFromOnboarding?: boolean;
};

/** The search through a long list of options. Any screen may open it, and gets the choice through `onChange`. */
export type SearchListScreenParams = {
  title: string;
  options: SearchableOptions;
  onChange: (value: DropdownItem['value'], item: DropdownItem) => void;
  searchLabel?: string;
  searchPlaceholder?: string;
  /** The screen that opens after the choice. Without it, the person goes back. */
  navigateTo?: MainRoute;
  /** Shown if nothing matches. */
  CustomListEmptyComponent?: ReactElement;
  /** Without that element, this option is offered if nothing matches. */
  notFoundOption?: DropdownItem;
};

/** A web page, or a document from the caller. */
export type WebViewParams = {
  url?: string;
  html?: string;
  /** The page is only for reading and runs no script. */
  isStatic?: boolean;
  /** What the back button does instead of going back. */
  onGoBack?: () => void;
};

export type IpvaScreenParams = {
  /**
   * The payment methods to show, by the services' own names. Without any, the screen shows those of the vehicle's state.
   */
  customEnabledPaymentOptions?: string[];
  /** "DEBITOS" leads on to the checkout, because the person has signed up to pay. */
  useCase?: string | null;
};

/** The order whose document is held back. Without it, the screen shows the order in progress for the current vehicle. */
export type RenainfDebitsParams = { licOrder?: Order };

/** An order, or the data of one that isn't placed yet. */
export type OrderDeadlineHelpParams = { order?: Order; mainService?: string; hasDebits?: boolean };

/** The order for which the person programs the next IPVA instalments. */
export type ProgramedPaymentParams = {
  order?: Order;
  /** The person changes payments that are already programmed. */
  updateProgramedPayment?: boolean;
  /** The screen opens with the steps, straight after the purchase. */
  stepsVisible?: boolean;
};

export type NotificationsParams = {
  /** There were new notifications when the person opened this screen. */
  hasNewNotifications?: boolean;
  /** "HOME", for the analytics. */
  previousScreen?: string;
};

/** A fine of the vehicle. The texts are shown as they are, except the date and time and the amount. */
export type InfractionDetailsParams = {
  /** Shows the last chosen debit instead. */
  isDebit?: boolean;
  type?: string;
  score?: number | string;
  plate?: string;
  description?: string;
  address?: string;
  city?: string;
  ait?: string;
  org?: string;
  dateTime?: string | number;
  status?: string;
  dueDate?: string;
  amount?: number | string;
};

/** A fine of the driver's licence. */
export type DriverLicenseFineParams = Omit<InfractionDetailsParams, 'isDebit' | 'dateTime'> & {
  date?: string;
  time?: string;
};

/** What a checkout sells. Without any of these, it sells the vehicle's debits. */
export type CheckoutParams = {
  /** Plans that the assistance service offers. */
  assistPlans?: object[];
  /** The digital vehicle document. */
  digitalDocument?: boolean;
  servicesPayload?: ServicesPayload;
  shouldAskCpfAndRenavam?: boolean;
  disabledPaymentMethods?: CheckoutPaymentMethod[];
  /** Opened from Home's call to action. Its selection stays as it is. */
  fromCta?: boolean;
};

export type SelectInstallmentsParams = {
  /** The number of the card in this payment, counted from 0. */
  card?: number;
  /** Opens the next screen after the choice. Without it, the person goes back. */
  handleConfirmation?: () => void;
};

export type FinishPendingOrderParams = {
  order: Order;
  paymentMethod: PlacedOrderMethod;
  /** The page on which the partner continues with the instalment boleto. */
  partnerPage?: string;
};

/** A document of any part of the app. */
export type PdfParams = {
  /** A web address, a data address or the address of a document kept on the device. */
  source?: string;
  title?: string;
  /** Lets the person share or save the document under this name. */
  shareAs?: string;
};

/** `editFromHome`: the person sets up the licence later, not while signing up. */
export type LicenseSetupParams = { stateSelected: string; editFromHome?: boolean };

/** What a check of the person's face gives access to. */
export type SelfieAuthParams = {
  resourceDomain?: 'CNH' | 'CPF';
  feature?: string;
  level?: 'MEDIO' | 'NA';
  /** The check didn't start in a sign-up. */
  userCameFromHome?: boolean;
  /** The person can't put off the check here. */
  fromCnhScoreCard?: boolean;
};

/** The steps of the checkout. The ways to pay are in the checkout's state, not in these params. */
export type CheckoutStackParams = {
  CheckoutItemsSelection: undefined;
  CheckoutPayment: undefined;
  BilletForm: undefined;
  /** One form for each card, counted from 0. The second form opens over the first. */
  CreditCardForm: { card?: number } | undefined;
  PixForm: undefined;
  InstallmentBilletForm: undefined;
  CheckoutConfirmSummary: undefined;
  /** The service's text about the blocks. */
  OrderWithoutEmission: { description?: string } | undefined;
};

/** A nested stack takes the name and the params of the screen to open. Without them it opens on its first screen. */
type Nested<Screens extends object> = NavigatorScreenParams<Screens> | undefined;

type OrdersHub = Nested<Record<'SelectOrderType' | 'NewOrdersList' | 'OrdersReceipts', undefined>>;

/** Every route of the main stack with its params. */
export type MainStackParams = {
  InitialScreen: undefined;
  KnowledgePillsScreen: object | undefined;
  /** The plan's key in the configuration. */
  AssistPlansScreens: { PLAN_TYPE?: string } | undefined;
  AssistServiceStackScreen: Nested<AssistServiceStackParams>;
  BvBankCOPYStack: Nested<BvBankCOPYStackParams>;
  BvBankStack: Nested<BvBankStackParams>;
  MultiRefiStack: Nested<MultiRefiStackParams>;
  SimStack: Nested<SimStackParams>;
  RefactoredCheckout: CheckoutParams | undefined;
  RefactoredOnboarding: Nested<OnboardingStackParams>;
  CnhToolTip: undefined;
  ContentDescription: { type: 'CATEGORY' | 'OBS' } | undefined;
  /** The states among which the vehicle service asks the person to choose. */
  RequestVehicleUf: { options?: { label: string; value: string }[] } | undefined;
  FinesDetails: undefined;
  Consent: undefined;
  PaymentMethodsScreen: object | undefined;
  /** The vehicle whose document shows first. */
  CrlvDocumentsViewer: { selectedCrlvLicensePlate?: string } | undefined;
  CrlvOffline: undefined;
  CrlvPdfViewer: PdfParams | undefined;
  DeleteAccount: undefined;
  EmailSubscription: undefined;
  ExpectedDatesToolTip: { order?: Order } | undefined;
  CRLVPermissionFallback: { status?: string } | undefined;
  FaqAssistenciaScreen: undefined;
  FinishPendingOrder: FinishPendingOrderParams | undefined;
  IpvaScreen: IpvaScreenParams | undefined;
  LicensingScreen: undefined;
  AboutFipe: object | undefined;
  FipeModelSelection: object | undefined;
  /** The version for which the person chooses the year. */
  FipeYearSelection: { fipeCode: string; vehicleType: number; years: FipeOption[] } | undefined;
  FipeHome: object | undefined;
  FipeHistory: object | undefined;
  InfractionDetails: InfractionDetailsParams | undefined;
  RenainfDebits: RenainfDebitsParams | undefined;
  InfractionDetailsDriverLicense: DriverLicenseFineParams | undefined;
  JustosStack: Nested<JustosStackParams>;
  LicensePlate: LicensePlateParams | undefined;
  LicensePlateUpdate: LicensePlateParams | undefined;
  LoginPhone: undefined;
  LoginPhoneAndPlate: { useCase?: string } | undefined;
  LoginSMSCode: undefined;
  NameSubscription: undefined;
  OrderDetail: { order?: Order } | undefined;
  OrderDeadlineHelp: OrderDeadlineHelpParams | undefined;
  Profile: undefined;
  SetupDriversLicenseQRCodeInstructions: { stateSelected: string } | undefined;
  SetupSelector: LicenseSetupParams | undefined;
  Notifications: NotificationsParams | undefined;
  NotificationsDetails: { item?: Notification } | undefined;
  NotificationsOptions: undefined;
  NotificationsPresentation: NotificationsParams | undefined;
  MultiInsuranceStackScreen: Nested<MultiInsuranceStackParams>;
  RefiServiceStackScreen: Nested<CreditasStackParams>;
  NewSelectInstallments: SelectInstallmentsParams | undefined;
  SuhaiStack: Nested<SuhaiStackParams>;
  CheckoutStack: (CheckoutParams & Partial<NavigatorScreenParams<CheckoutStackParams>>) | undefined;
  RenavamAndCpfOrCnpj: RenavamAndCpfOrCnpjParams;
  SelfieAuthInstructionsV2: SelfieAuthParams | undefined;
  SelfieAuthInstructionsCRLV: undefined;
  ShareInfos: { userCameFromHome?: boolean } | undefined;
  StateSelector: StateSelectorParams | undefined;
  TabOutlet: NavigatorScreenParams<TabParams> | undefined;
  TooltipCrlv: { offline?: boolean } | undefined;
  UserInputCnhData: (LicenseSetupParams & { cpf: string }) | undefined;
  UserInputCpf: LicenseSetupParams | undefined;
  VehicleAssistScreen: { carName?: string; carPlate?: string; disableAssistButton?: boolean } | undefined;
  VehicleEdit: VehicleEditParams | undefined;
  WebView: WebViewParams;
  CrlvExpandScreen: PdfParams | undefined;
  NameAndEmailSubscription: HomeRouteParams | undefined;
  SearchableSelectStack: { screen: 'SearchListScreen'; params: SearchListScreenParams };
  ValueProposition: undefined;
  UseCaseSelector: undefined;
  ProgramedPayment: ProgramedPaymentParams | undefined;
  ProgramedPaymentExplanation: { order?: Order } | undefined;
  StoriesScreen: { type: TypeStory; config: StoryEntry } | undefined;
  UpdateUserCPF: undefined;
  OrdersList: object | undefined;
  /** The orders hub, under the name that other screens use. */
  NewOrdersScreen: OrdersHub;
  ExpandPdf: PdfParams | undefined;
  /** Asks why the person looks up a plate. */
  CollectInformationPlate: { previousScreen?: string } | undefined;
  /** Only in development builds. */
  Gallery: undefined;
};

/** The steps of the onboarding stack, in order. Two of them have the same names as screens outside it. */
export const ONBOARDING_STEPS = ['LoginPhoneAndPlate', 'RequestVehicleUf', 'NameAndEmail'] as const;
export type OnboardingStepName = (typeof ONBOARDING_STEPS)[number];
export type OnboardingStackParams = Record<'ValueProposition' | 'UseCaseSelector' | OnboardingStepName, undefined>;

export type MainRoute = keyof MainStackParams;
export type TabRoute = keyof TabParams;

declare global {
  // oxlint-disable-next-line no-namespace -- the navigation library reads the app's routes from here
  namespace ReactNavigation {
    interface RootParamList extends MainStackParams {}
  }
}
