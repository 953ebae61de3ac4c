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

/** What the onboarding screens tell Home when they hand over to it. */
export type HomeRouteParams = {
  useCase?: string | null;
  cameFromOnboard?: boolean;
  shouldShowConfirmation?: boolean;
  skippedLicensePlate?: boolean;
  cameFromCheckout?: boolean;
};

export type LicensePlateParams = { finishSetup?: boolean; isOnboarding?: boolean; useCase?: string };

export type StateSelectorParams = {
  /** The licence is set up later, not while signing up. */
  isUpdate?: boolean;
  prevRoute?: string;
  finishSetup?: boolean;
};

export type TabParams = {
  Home: HomeRouteParams | undefined;
  Vehicle: undefined;
  /** What the person pressed to come here, for the analytics. */
  DriverLicenseV2: { triggerButton?: string } | undefined;
  Orders: OrdersHub;
  ServicesScreen: undefined;
};

/** The change of vehicle. */
export type VehicleEditParams = {
  /** "WithoutVehicle" asks for the first one. The analytics are told it. */
  previousScreen?: string;
  autoFillPlate?: string;
  /** Where the change leads on to, instead of back. */
  navigateFn?: () => void;
  /** What the steps beside it were told: the vehicle's state, and why the person asks. */
  uf?: string;
  reason?: string;
};

export type RenavamAndCpfOrCnpjParams = {
  plate: string;
  /** The last step of the sign-up, which looks like the others. */
  cameFromOnboarding?: boolean;
};

/** The search through a long list of options. Any screen may open it and is told the choice. */
export type SearchListScreenParams = {
  title: string;
  options: SearchableOptions;
  onChange: (value: DropdownItem['value'], item: DropdownItem) => void;
  searchLabel?: string;
  searchPlaceholder?: string;
  /** Where the choice leads on to, instead of back. */
  navigateTo?: MainRoute;
  /** Shown where nothing matches. */
  CustomListEmptyComponent?: ReactElement;
  /** Else this option is offered there. */
  notFoundOption?: DropdownItem;
};

/** A page, or a document of the caller's own. */
export type WebViewParams = {
  url?: string;
  html?: string;
  /** It is there to be read alone, and runs no script. */
  isStatic?: boolean;
  /** What the back button does instead of going back. */
  onGoBack?: () => void;
};

export type IpvaScreenParams = {
  /** The payment methods to show, by the services' own names. Without any, those of the vehicle's state. */
  customEnabledPaymentOptions?: string[];
  /** "DEBITOS" leads on to the checkout: the person has signed up to pay. */
  useCase?: string | null;
};

/** The order whose document is held back. Without it the one in progress for the current vehicle. */
export type RenainfDebitsParams = { licOrder?: Order };

/** An order, or what is about to be one. */
export type OrderDeadlineHelpParams = { order?: Order; mainService?: string; hasDebits?: boolean };

/** An order whose next IPVA instalments are being programmed. */
export type ProgramedPaymentParams = {
  order?: Order;
  /** What was programmed is changed. */
  updateProgramedPayment?: boolean;
  /** It opens with the steps, straight after the purchase. */
  stepsVisible?: boolean;
};

export type NotificationsParams = {
  /** There were some when the person set out. */
  hasNewNotifications?: boolean;
  /** "HOME", for the analytics. */
  previousScreen?: string;
};

/** A fine of the vehicle. All of it shows as it is given, except the moment and the amount. */
export type InfractionDetailsParams = {
  /** The debit that was chosen last is shown instead. */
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

/** What a checkout sells: the vehicle's debits, unless something else is named. */
export type CheckoutParams = {
  /** Plans that the assistance service offers. */
  assistPlans?: object[];
  /** The digital vehicle document. */
  digitalDocument?: boolean;
  servicesPayload?: ServicesPayload;
  shouldAskCpfAndRenavam?: boolean;
  disabledPaymentMethods?: CheckoutPaymentMethod[];
  /** Opened from Home's call to action, with a selection that stays as it is. */
  fromCta?: boolean;
};

export type SelectInstallmentsParams = {
  /** Which card of the payment, counted from 0. */
  card?: number;
  /** Where the choice leads on to, instead of back. */
  handleConfirmation?: () => void;
};

export type FinishPendingOrderParams = {
  order: Order;
  paymentMethod: PlacedOrderMethod;
  /** Where the partner of the instalment boleto goes on. */
  partnerPage?: string;
};

/** A document of any feature. */
export type PdfParams = {
  /** A web address, a data address or that of a document kept on the device. */
  source?: string;
  title?: string;
  /** Lets the person share or save it, under this name. */
  shareAs?: string;
};

/** `editFromHome` where the licence is set up later, not while signing up. */
export type LicenseSetupParams = { stateSelected: string; editFromHome?: boolean };

/** What a check of the person's face is to open. */
export type SelfieAuthParams = {
  resourceDomain?: 'CNH' | 'CPF';
  feature?: string;
  level?: 'MEDIO' | 'NA';
  /** It didn't begin with a sign-up. */
  userCameFromHome?: boolean;
  /** It can't be put off here. */
  fromCnhScoreCard?: boolean;
};

/** The steps of the checkout. How it is paid stands in the checkout's state, not in their params. */
export type CheckoutStackParams = {
  CheckoutItemsSelection: undefined;
  CheckoutPayment: undefined;
  BilletForm: undefined;
  /** One for each card, counted from 0: the second is pushed over the first. */
  CreditCardForm: { card?: number } | undefined;
  PixForm: undefined;
  InstallmentBilletForm: undefined;
  CheckoutConfirmSummary: undefined;
  /** What the service says of the blocks. */
  OrderWithoutEmission: { description?: string } | undefined;
};

/** A nested stack takes the name of the screen to open and that screen's params; without them it opens on its first. */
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
  /** The states that the vehicle service asks about. */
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
  /** The version whose year is asked. */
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
  /** The orders hub, as others open it. */
  NewOrdersScreen: OrdersHub;
  ExpandPdf: PdfParams | undefined;
  /** Why the person asks about somebody's plate. */
  CollectInformationPlate: { previousScreen?: string } | undefined;
  /** Development builds only. */
  Gallery: undefined;
};

/** The steps of the onboarding stack, in their order. Two have the names of screens outside it. */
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
