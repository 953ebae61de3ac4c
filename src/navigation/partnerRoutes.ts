import type { NavigatorScreenParams } from '@react-navigation/native';

import type { InsuranceVehicleType } from '@/api/insurance/insurance';
import type { JustosPlan, JustosQuotation } from '@/api/insurance/justos';
import type { JustosPayment, PaidJustos } from '@/api/insurance/justosPayments';
import type { ChosenPlan, CoverageSuhai, InstallmentSuhai } from '@/api/insurance/quotations';
import type { LoanOffer, ProposalDetails, SimulationInput } from '@/api/loans/simulation';

/** The stacks of the services that partners provide. Each screen has its params. */

/** A screen that opens without params. */
type Plain<Name extends string> = Record<Name, undefined>;

export type AssistServiceStackParams = Plain<'NewAssistPropositionScreen' | 'AssistPlanChoiceScreen'>;

/** An insurance order. */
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

/** The insurance that the person has just bought. If the answer to a proposal got lost, there is no document. */
type BoughtInsurance = {
  insuranceType: InsuranceVehicleType;
  chosenPlan: CoverageSuhai;
  chosenInstallment: InstallmentSuhai;
  pdf?: string;
};

/** Another order for the vehicle, as in `OtherProposal`. */
export type OtherInsurance = { planName?: string; isUnconfirmed: boolean; isFormer: boolean };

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
  /**
   * `isUnknown`: a proposal may have arrived, but no answer came. `canAskAgain`: the insurers gave no answer, so the person
   * can send the request again.
   */
  MultiInsuranceError: { isUnknown?: boolean; canAskAgain?: boolean; other?: OtherInsurance } | undefined;
  MultiInsuranceSuccessSuhai: BoughtInsurance | undefined;
};

/** An offer from Justos. The token comes from the request for it, and only that token can buy it. */
export type JustosOffer = JustosQuotation & { token: string };

type JustosQuizParams = Plain<
  | 'JustosQuizArmoured'
  | 'JustosQuizProfessionalDriver'
  | 'JustosQuizHasInsurance'
  | 'JustosQuizBonusClass'
  | 'JustosQuizHasAge'
> & {
  /** Why the questions ended: one of the refusals, or any other text for a failure. */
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
    /** The same questions at their former address, as a stack of their own. */
    JustosQuiz: NavigatorScreenParams<JustosQuizParams> | undefined;
    /** Without an offer, it shows the last one for the vehicle. */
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
  /** True if the offers come from the simulation that was just made. Otherwise the simulation is made again. */
  MultiRefiQuotations: { shouldUseCreatedSimulation?: boolean } | undefined;
  /** True if another try starts with the offers, and not with the page before them. */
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

/** The screens that the two stacks of BV share, from the chosen offer to the proposal. */
type BvProposalParams = Plain<
  | 'BvBankProposalPersonalInformationScreen'
  | 'BvBankProposalPersonalDocumentScreen'
  | 'BvBankProposalPersonalAddressScreen'
  | 'BvBankProposalBankDetailsScreen'
  | 'BvBankProposalConfirmationScreen'
> & {
  /** The offer. If it was made together with those of other lenders, also the answers behind it. */
  BvBankPickedQuotationDetailScreen: { selectedPlan: ProposalDetails; simulationPayload?: SimulationInput } | undefined;
  /** All figures of an offer, and the button that the page shows for it. */
  BvBankPickedQuotationDetailOnDepthScreen:
    | { proposalDetails: ProposalDetails; callToActionLabel?: string; callToActionFn?: () => void }
    | undefined;
};

export type BvBankCOPYStackParams = BvProposalParams;

/** Where the person came from. The way back needs it. */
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
  /** The offer, and the answers on which it is based. */
  SimProposalBankDetailsScreen: { selectedPlan: LoanOffer; simulationPayload: SimulationInput } | undefined;
};
