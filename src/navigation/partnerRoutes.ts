import type { NavigatorScreenParams } from '@react-navigation/native';

import type { InsuranceVehicleType } from '@/api/insurance/insurance';
import type { JustosPlan, JustosQuotation } from '@/api/insurance/justos';
import type { JustosPayment, PaidJustos } from '@/api/insurance/justosPayments';
import type { ChosenPlan, CoverageSuhai, InstallmentSuhai } from '@/api/insurance/quotations';
import type { LoanOffer, ProposalDetails, SimulationInput } from '@/api/loans/simulation';

/** The stacks of the services that partners provide: every screen with its params. */

/** A screen that needs nothing to be opened. */
type Plain<Name extends string> = Record<Name, undefined>;

export type AssistServiceStackParams = Plain<'NewAssistPropositionScreen' | 'AssistPlanChoiceScreen'>;

/** An order of insurance. */
type OfInsurance = { insuranceId?: number } | undefined;

/** A document that is already there, as base64. */
type OfPdf = { pdf?: string } | undefined;

export type SuhaiStackParams = Plain<
  'MeuSeguroSuhaiScreen' | 'MeuSeguroAllInstallmentsScreen' | 'Conditions24hPdfView' | 'GeneralConditionsPdfView'
> & {
  AguardandoPagamentoSuhaiScreen: OfInsurance;
  StatusConcluidoSuhaiScreen: OfInsurance;
  StatusNegadoSuhaiScreen: OfInsurance;
  VistoriaPosPedido: OfInsurance;
  PolicyPdfSuhai: OfPdf;
  SuccessPdfSuhai: OfPdf;
};

/** What somebody has just bought. A proposal whose answer got lost comes without its document. */
type BoughtInsurance = {
  insuranceType: InsuranceVehicleType;
  chosenPlan: CoverageSuhai;
  chosenInstallment: InstallmentSuhai;
  pdf?: string;
};

export type MultiInsuranceStackParams = Plain<
  | 'MultiInsuranceValueProposition'
  | 'MultiInsuranceLoadingQuotation'
  | 'MultiInsuranceQuotationScreen'
  | 'MultiInsuranceChangeModelScreen'
  | 'SelectPaymentMethod'
  | 'SelectInstallment'
  | 'CreditCardForm'
  | 'CheckoutConfirm'
  | 'MultiInsuranceVehicleInfo'
  | 'MultiInsuranceQuizVehicleUsage'
  | 'MultiInsuranceQuizHasSomeProtection'
  | 'MultiInsuranceQuizParkAtHomeQuestion'
  | 'MultiInsuranceQuizParkAtWorkQuestion'
  | 'MultiInsuranceQuizParkAtSchoolQuestion'
  | 'MultiInsuranceQuizParkAtOtherWhenNotUsingQuestion'
  | 'MultiInsuranceAddressInfo'
  | 'MultiInsurancePersonalInfo'
  | 'MultiInsuranceIsMainDriver'
  | 'MultiInsuranceDriverInfo'
  | 'MultiInsuranceCurrentInsurance'
  | 'MultiInsuranceDueDateInsurance'
  | 'MultiInsuranceBonusClassInsurance'
  | 'MultiInsuranceBonusClassSuhai'
> & {
  MultiInsuranceQuotationDetailScreen: { quotation?: ChosenPlan } | undefined;
  MultiInsuranceCompleteAddressInfoSuhaiPartner: undefined;
  MultiInsuranceExtraInfoInsurance: undefined;
  /** Whether a proposal may have arrived though nobody answered; whether insurers never heard what they were asked. */
  MultiInsuranceError:
    | { isUnknown?: boolean; canAskAgain?: boolean; other?: { planName?: string; isUnconfirmed: boolean } }
    | undefined;
  MultiInsuranceSuccessSuhai: BoughtInsurance | undefined;
};

/** What Justos offers. The token is the one that it was asked for with: nothing else buys it. */
export type JustosOffer = JustosQuotation & { token: string };

type JustosQuizParams = Plain<
  | 'JustosQuizArmoured'
  | 'JustosQuizProfessionalDriver'
  | 'JustosQuizHasInsurance'
  | 'JustosQuizBonusClass'
  | 'JustosQuizHasAge'
> & {
  /** Why it ended: one of the refusals, or any other text for a failure. */
  JustosQuizError: { type?: string } | undefined;
};

export type JustosStackParams = Plain<
  | 'JustosHome'
  | 'JustosDrivingTest'
  | 'JustosPersonalInfo'
  | 'JustosVehicleInformation'
  | 'JustosPricingLoading'
  | 'JustosFaq'
> &
  JustosQuizParams & {
    /** The questions by their former address, a stack of their own. */
    JustosQuiz: NavigatorScreenParams<JustosQuizParams> | undefined;
    /** Without an offer it is the one that the vehicle got last. */
    JustosPricing: { offer: JustosOffer } | undefined;
    JustosPricingDetail: { plan: JustosPlan; offer: JustosOffer } | undefined;
    JustosWebView: { payment: JustosPayment } | undefined;
    JustosPoolingResultScreenAfterWebView: { payment: JustosPayment } | undefined;
    JustosScreenAfterWebViewAtAll: PaidJustos | undefined;
  };

type PickedOffer = { pickedSimulation: LoanOffer } | undefined;

export type MultiRefiStackParams = Plain<
  | 'MultiRefiValueProposition'
  | 'MultiRefiPersonalInfo'
  | 'MultiRefiProfessionalInfo'
  | 'MultiRefiVehicleInfo'
  | 'MultiRefiFipeMolicar'
  | 'MultiRefiIntendedCredit'
  | 'MultiRefiRejectForAllPartners'
  | 'MultiRefiFormCPF'
  | 'MultiRefiFormEmail'
  | 'MultiRefiFormZipCode'
  | 'MultiRefiFormReasonLoan'
  | 'MultiRefiFormFullName'
  | 'MultiRefiFormBirthday'
  | 'MultiRefiFormProfessionalSituation'
  | 'MultiRefiFormMonthlyIncome'
  | 'MultiRefiFormVehicleModel'
  | 'MultiRefiFormVehicleVersion'
  | 'MultiRefiFormVehicleOwner'
  | 'MultiRefiFormIntendedCredit'
  | 'MultiRefiFormVehicleInfoComplete'
> & {
  /** Whether the offers are those of the simulation just made, not of one that is to be made anew. */
  MultiRefiQuotations: { shouldUseCreatedSimulation?: boolean } | undefined;
  /** Whether another try begins with the offers, not with the page before. */
  MultiRefiError: { isOfOffers?: boolean } | undefined;
  CreditasLoanPickedSimulation: PickedOffer;
  CreditasLoanSeccondFormPersonalDetails: PickedOffer;
  CreditasLoanResultScreenCopy: PickedOffer;
};

export type CreditasStackParams = Plain<
  | 'RefiOngoingSimulationScreen'
  | 'RefiLoanFailureScreen'
  | 'RefiLoanApprovedScreen'
  | 'RefiLoanTimelineScreen'
  | 'RefiLoanPickDocuments'
  | 'CreditasFullDialogEmprestimoAprovado'
>;

/** What the two stacks of BV share: the way from the chosen offer to the proposal. */
type BvProposalParams = Plain<
  | 'BvBankProposalPersonalInformationScreen'
  | 'BvBankProposalPersonalDocumentScreen'
  | 'BvBankProposalPersonalAddressScreen'
  | 'BvBankProposalBankDetailsScreen'
  | 'BvBankProposalConfirmationScreen'
> & {
  /** The offer and, where it was made together with those of other lenders, the answers behind it. */
  BvBankPickedQuotationDetailScreen: { selectedPlan: ProposalDetails; simulationPayload?: SimulationInput } | undefined;
  /** All figures of an offer, with what can be done about it there. */
  BvBankPickedQuotationDetailOnDepthScreen:
    | { proposalDetails: ProposalDetails; callToActionLabel?: string; callToActionFn?: () => void }
    | undefined;
};

export type BvBankCOPYStackParams = BvProposalParams;

/** Where the person came from, for the way back. */
type FromOrder = { comeToThisScreenFrom?: string } | undefined;

export type BvBankStackParams = BvProposalParams &
  Plain<
    | 'BvBankValueProposition'
    | 'BvBankQuotationCPFScreen'
    | 'BvBankQuotationVehicleGeneralInformationScreen'
    | 'BvBankQuotationLoanInformationScreen'
    | 'BvBankQuotationLoadingResultScreen'
    | 'BvBankQuotationResultListScreen'
    | 'BvBankPickDocumentsScreen'
  > & {
    BvBankProposalPendenteScreen: FromOrder;
    BvBankProposalApprovedScreen: FromOrder;
    BvBankProposalDeniedScreen: FromOrder;
    BvBankStatusConcluido: FromOrder;
    BvBankProposalStatusEmAndamento: FromOrder;
  };

export type SimStackParams = Plain<
  | 'SimPickedQuotationDetailOnDepthScreen'
  | 'SimPersonalInfo'
  | 'SimDocumentInfo'
  | 'SimPersonalAddress'
  | 'SimBankAccountInfo'
  | 'SimConfirmData'
  | 'SimPosPedido'
  | 'SimPickDocuments'
  | 'SimTakePicturesVehicle'
  | 'SimAssinaturaDeContrato'
  | 'SimProposalCreatedScreen'
  | 'SimErrorScreen'
> & {
  /** The offer, and the answers that it was made from. */
  SimProposalBankDetailsScreen: { selectedPlan: LoanOffer; simulationPayload: SimulationInput } | undefined;
};
