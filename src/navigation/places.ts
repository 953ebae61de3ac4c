import type { MainRoute, TabRoute } from './routes';

/** A screen as an address names it: a route, a tab, or a screen inside a nested stack. */
export type Place = MainRoute | TabRoute | `${MainRoute | TabRoute}/${string}`;

/** How far the person has come. Each stage has its own screens. */
export type Stage = 'signedOut' | 'signingUp' | 'inApp';

/** All tabs. Each has its own address, which a reload keeps. */
const TABS: Record<TabRoute, true> = {
  Home: true,
  Vehicle: true,
  DriverLicenseV2: true,
  Orders: true,
  ServicesScreen: true,
};

/**
 * Where a reload leads. `true` means that the screen needs nothing else: deep links open it, and a reload keeps it. Other
 * screens need params or the step before them, so they name the place where a reload leads instead. A path that isn't here
 * leads to the start of the stage.
 */
type Rule = true | Place;
type Rules = Partial<Record<Place, Rule>>;

const SIGNED_OUT = {
  ValueProposition: true,
  LoginPhone: true,
  LoginSMSCode: 'LoginPhone',
  LoginPhoneAndPlate: true,
  UseCaseSelector: true,
  RefactoredOnboarding: true,
  'RefactoredOnboarding/UseCaseSelector': true,
  'RefactoredOnboarding/LoginPhoneAndPlate': true,
} satisfies Rules;

const SIGNING_UP = {
  NameSubscription: true,
  EmailSubscription: 'NameSubscription',
  LoginPhoneAndPlate: true,
  NameAndEmailSubscription: true,
  UseCaseSelector: true,
  RefactoredOnboarding: true,
  'RefactoredOnboarding/UseCaseSelector': true,
  'RefactoredOnboarding/LoginPhoneAndPlate': true,
  'RefactoredOnboarding/RequestVehicleUf': 'RefactoredOnboarding/LoginPhoneAndPlate',
  'RefactoredOnboarding/NameAndEmail': true,
  LicensePlate: true,
} satisfies Rules;

/** No reload leads to these. They open by themselves, or they are parts of the screen below them (`linking.ts`). */
type PassedThrough =
  | 'InitialScreen'
  | 'TabOutlet'
  | 'CrlvOffline'
  | 'Gallery'
  | 'NewSelectInstallments'
  | 'SearchableSelectStack'
  | 'WebView';

/** All other routes must have a rule, or a reload would throw people to Home. */
type RouteInApp = Exclude<MainRoute, keyof typeof SIGNED_OUT | keyof typeof SIGNING_UP | PassedThrough>;

const PLACES: Record<Stage, Rules> = {
  signedOut: SIGNED_OUT,
  signingUp: SIGNING_UP,
  inApp: {
    ...TABS,
    KnowledgePillsScreen: true,
    StoriesScreen: true,

    IpvaScreen: true,
    LicensingScreen: true,
    RenainfDebits: true,
    InfractionDetails: 'Home',
    RefactoredCheckout: true,
    'RefactoredCheckout/Document': 'Vehicle',
    'RefactoredCheckout/Service': 'ServicesScreen',
    CheckoutStack: true,
    'CheckoutStack/Document': 'Vehicle',
    'CheckoutStack/Service': 'ServicesScreen',
    'CheckoutStack/CheckoutPayment': true,
    FinishPendingOrder: 'OrdersList',
    PaymentMethodsScreen: true,

    OrdersList: true,
    'Orders/NewOrdersList': true,
    'Orders/OrdersReceipts': 'NewOrdersScreen/OrdersReceipts',
    NewOrdersScreen: 'Orders',
    'NewOrdersScreen/NewOrdersList': true,
    'NewOrdersScreen/OrdersReceipts': true,
    OrderDetail: 'OrdersList',
    OrderDeadlineHelp: 'OrdersList',
    ExpectedDatesToolTip: 'OrdersList',
    ProgramedPayment: 'OrdersList',
    ProgramedPaymentExplanation: 'OrdersList',
    ExpandPdf: 'OrdersList',
    Notifications: true,
    NotificationsOptions: true,
    NotificationsPresentation: true,
    NotificationsDetails: 'Notifications',

    Profile: true,
    DeleteAccount: 'Profile',
    UpdateUserCPF: true,
    LicensePlateUpdate: true,
    VehicleEdit: true,
    RequestVehicleUf: 'VehicleEdit',
    CollectInformationPlate: 'VehicleEdit',
    RenavamAndCpfOrCnpj: 'VehicleEdit',

    UseCaseSelector: true,
    LicensePlate: true,
    StateSelector: true,
    SetupSelector: 'StateSelector',
    SetupDriversLicenseQRCodeInstructions: 'StateSelector',
    UserInputCpf: 'StateSelector',
    UserInputCnhData: 'StateSelector',
    SelfieAuthInstructionsV2: true,
    SelfieAuthInstructionsCRLV: true,
    CRLVPermissionFallback: 'Vehicle',
    ShareInfos: true,
    Consent: true,
    FinesDetails: true,
    CnhToolTip: true,
    ContentDescription: 'DriverLicenseV2',
    InfractionDetailsDriverLicense: 'FinesDetails',

    CrlvDocumentsViewer: true,
    CrlvPdfViewer: 'CrlvDocumentsViewer',
    CrlvExpandScreen: 'CrlvDocumentsViewer',
    TooltipCrlv: true,
    FipeHome: true,
    AboutFipe: true,
    FipeModelSelection: true,
    FipeYearSelection: 'FipeModelSelection',
    FipeHistory: 'FipeHome',

    MultiRefiStack: true,
    'MultiRefiStack/MultiRefiQuotations': true,
    'MultiRefiStack/CreditasLoanPickedSimulation': 'MultiRefiStack/MultiRefiQuotations',
    'MultiRefiStack/CreditasLoanSeccondFormPersonalDetails': 'MultiRefiStack/MultiRefiQuotations',
    'MultiRefiStack/CreditasLoanResultScreenCopy': 'MultiRefiStack/MultiRefiQuotations',

    RefiServiceStackScreen: 'ServicesScreen',
    'RefiServiceStackScreen/RefiOngoingSimulationScreen': true,
    'RefiServiceStackScreen/RefiLoanTimelineScreen': true,
    'RefiServiceStackScreen/RefiLoanApprovedScreen': 'RefiServiceStackScreen/RefiLoanTimelineScreen',
    'RefiServiceStackScreen/RefiLoanPickDocuments': 'RefiServiceStackScreen/RefiLoanTimelineScreen',
    'RefiServiceStackScreen/CreditasFullDialogEmprestimoAprovado': 'RefiServiceStackScreen/RefiLoanTimelineScreen',

    SimStack: 'MultiRefiStack/MultiRefiQuotations',
    'SimStack/SimErrorScreen': 'ServicesScreen',
    'SimStack/SimPosPedido': true,
    'SimStack/SimProposalCreatedScreen': 'SimStack/SimPosPedido',
    'SimStack/SimPickDocuments': 'SimStack/SimPosPedido',
    'SimStack/SimTakePicturesVehicle': 'SimStack/SimPosPedido',
    'SimStack/SimAssinaturaDeContrato': 'SimStack/SimPosPedido',

    BvBankCOPYStack: 'MultiRefiStack/MultiRefiQuotations',
    BvBankStack: true,
    'BvBankStack/BvBankProposalPendenteScreen': 'OrdersList',
    'BvBankStack/BvBankProposalApprovedScreen': 'OrdersList',
    'BvBankStack/BvBankProposalDeniedScreen': 'ServicesScreen',
    'BvBankStack/BvBankStatusConcluido': 'OrdersList',
    'BvBankStack/BvBankProposalStatusEmAndamento': 'OrdersList',
    'BvBankStack/BvBankPickDocumentsScreen': 'OrdersList',

    AssistPlansScreens: true,
    'AssistPlansScreens/Plan': 'AssistServiceStackScreen/AssistPlanChoiceScreen',
    AssistServiceStackScreen: true,
    'AssistServiceStackScreen/AssistPlanChoiceScreen': true,
    VehicleAssistScreen: true,
    FaqAssistenciaScreen: true,
    MultiInsuranceStackScreen: true,
    'MultiInsuranceStackScreen/MultiInsuranceSuccessSuhai': 'ServicesScreen',
    'MultiInsuranceStackScreen/MultiInsuranceError': 'ServicesScreen',
    SuhaiStack: true,
    'SuhaiStack/MeuSeguroAllInstallmentsScreen': true,
    'SuhaiStack/GeneralConditionsPdfView': true,
    'SuhaiStack/Conditions24hPdfView': true,
    'SuhaiStack/VistoriaPosPedido': 'OrdersList',
    'SuhaiStack/AguardandoPagamentoSuhaiScreen': 'OrdersList',
    'SuhaiStack/StatusConcluidoSuhaiScreen': 'OrdersList',
    'SuhaiStack/StatusNegadoSuhaiScreen': 'OrdersList',
    'SuhaiStack/SuccessPdfSuhai': 'OrdersList',
    JustosStack: true,
    'JustosStack/JustosPricing': true,
    'JustosStack/JustosPricingDetail': 'JustosStack/JustosPricing',
    'JustosStack/JustosPoolingResultScreenAfterWebView': true,
    'JustosStack/JustosWebView': 'JustosStack/JustosPoolingResultScreenAfterWebView',
    'JustosStack/JustosScreenAfterWebViewAtAll': 'ServicesScreen',
  } satisfies Rules & Record<RouteInApp, Rule>,
};

const ruleOf = (place: string, stage: Stage) =>
  Object.hasOwn(PLACES[stage], place) ? PLACES[stage][place as Place] : undefined;

/** The place that a path names, if that place needs nothing but the path. */
export const standingPlace = (path: string, stage: Stage): Place | undefined => {
  const named = path.replace(/^TabOutlet\//, '');
  return [named, named.split('/')[0]!].find((place) => ruleOf(place, stage) === true) as Place | undefined;
};

/** The place where a reload leads: the one that the path names, or the nearest one before it that needs nothing else. */
export const reloadedPlace = (path: string, stage: Stage): Place | undefined => {
  const rule = ruleOf(path, stage) ?? ruleOf(path.split('/')[0]!, stage);
  return typeof rule === 'string' ? reloadedPlace(rule, stage) : standingPlace(path, stage);
};

/** A screen inside a nested stack opens over that stack's first screen. */
export const routeOf = (place: Place) => {
  const [name, screen] = place.split('/');
  return { name: name!, params: screen ? { screen, initial: false } : undefined };
};

/** A tab opens inside the tab outlet. Every other screen opens over it. */
export const routesInApp = (place: Place, params?: object) => {
  const [name = '', screen] = place.split('/');
  if (!Object.hasOwn(TABS, name)) return [{ name: 'TabOutlet' }, { name, params: { ...params, screen } }];
  const inTab = screen ? { ...params, screen, initial: false } : params;
  return [{ name: 'TabOutlet', params: { screen: name, params: inTab } }];
};
