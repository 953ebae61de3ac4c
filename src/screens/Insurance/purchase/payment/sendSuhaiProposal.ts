/*
 * Turns the form's values into a proposal, sends it, and gives back one of a few ends instead of
 * throwing. `proposalOf` runs first and encrypts the card's number and security code. The finished
 * proposal then goes to `sendProposal`, along with a way to list the vehicle's orders, so that an
 * existing order can be found. Errors are sorted by their class: those with something to tell the
 * person become `notSent` or `other`, and `endOf` names the rest.
 */
import { insuranceClient } from '@/api/insurance/insurance';
import { quotationClient, type SuhaiProposalRequest } from '@/api/insurance/quotations';
import { hasSentProposal } from '@/api/openProposals';
import { NotKnownYet } from '@/api/sendOrFind';
import { OtherProposal, sendProposal } from '@/api/sendProposal';
import type { TypedCard } from '@/components/forms/CardFields';
import { insuranceOf, insuranceTerms, listInsurances } from '@/hooks/insurance/listedInsurance';
import type { OtherInsurance } from '@/navigation/routes';
import { reportError } from '@/platform/crashReporter';
import { HttpError, httpStatus } from '@/platform/http';
import { findCreditCardFlag } from '@/utils/creditCardType';
import { onlyDigits } from '@/utils/phone';

import type { MultiInsuranceFormValues } from '../../form';
import { encryptData, NothingSent } from './encryptData';

/** The result of a proposal. It includes none of the sent data. */
export type ProposalEnd =
  /** If the answer got lost, there is no document. */
  | { type: 'made'; pdf?: string }
  /** Nothing was sent. The text explains why. */
  | { type: 'notSent'; text: string }
  /** Nothing was sent, because there is another active order for the vehicle, or there may be one. */
  | { type: 'other'; other: OtherInsurance }
  | { type: 'wrongModel' | 'cardRefused' | 'unknown' | 'failed' };

/** Buys the chosen plan, and never twice. */
export const sendSuhaiProposal = async (values: MultiInsuranceFormValues): Promise<ProposalEnd> => {
  const { vehicleId } = values.data.vehicle;
  const { phone } = values.data.user;
  const { chosenPlan } = values.context;
  const list = async () => {
    const hasSent = await hasSentProposal(insuranceOf(vehicleId));
    // When the orders can't be fetched, the failure becomes a `NothingSent` with a text for the
    // person. The `catch` below can then show that text as it is.
    const orders = await insuranceClient.getInsurances(phone, { useCase: 'USE_INSURANCE_SUHAI' }, hasSent).catch(() => {
      throw new NothingSent(
        'Não conseguimos falar com a seguradora, e nada foi enviado. Confira sua conexão e tente de novo.',
      );
    });
    return listInsurances(orders, insuranceOf(vehicleId));
  };
  try {
    // This stands inside the `try` because `encryptData` throws `NothingSent` when the card keys
    // are missing. Outside it, the caller would get a rejected promise instead of `notSent`.
    const proposal = await proposalOf(values);
    // The terms take the payment method and instalments from the finished proposal, so they can't
    // differ from what is sent. The card under `answers` is already in its encrypted form.
    const answer = await sendProposal({
      scope: insuranceOf(vehicleId),
      terms: insuranceTerms({
        planName: chosenPlan!.quotation.name,
        paymentMethod: proposal.payment.paymentMethod,
        installments: proposal.payment.installments,
      }),
      answers: {
        user: proposal.user,
        card: proposal.payment.creditCardPayment,
        currentInsurance: proposal.currentInsurance,
      },
      send: () => quotationClient.createProposalSuhai(proposal),
      list,
    });
    return { type: 'made', pdf: answer?.pdf };
  } catch (error) {
    // This has to come before `endOf`, which would report the error and return `failed`, and the
    // text for the person would be lost.
    if (error instanceof NothingSent) return { type: 'notSent', text: error.message };
    if (error instanceof OtherProposal) {
      const { terms, isUnconfirmed, isFormer } = error;
      return { type: 'other', other: { planName: terms.planName as string | undefined, isUnconfirmed, isFormer } };
    }
    return { type: endOf(error) };
  }
};

/**
 * The message is checked before the status, so an answer about a wrong model is `wrongModel`
 * whatever its status is. Only what matches none of the cases is reported.
 */
const endOf = (error: unknown) => {
  if (error instanceof NotKnownYet) return 'unknown';
  const answer = error instanceof HttpError ? (error.response?.data as { message?: string } | undefined) : undefined;
  if (answer?.message === 'Vehicle with wrong model') return 'wrongModel';
  if (httpStatus(error) === 402) return 'cardRefused';
  reportError('Erro ao contratar o seguro', error);
  return 'failed';
};

/**
 * Needs a chosen plan and instalment, and the card's data if the method is `CARTAO`. If one of
 * these is missing, the error ends as `failed`.
 */
const proposalOf = async ({
  context,
  data,
  creditCardData,
}: MultiInsuranceFormValues): Promise<SuhaiProposalRequest> => {
  const { chosenPlan, chosenInstallment, paymentMethod } = context;
  // An insurer code of '0' means no current insurance, just like a missing one, so the whole
  // `currentInsurance` is left out then.
  const { policyCode, insurerCode, CICode } = data.currentInsurance ?? {};
  return {
    protocol: chosenPlan!.protocol,
    partner: chosenPlan!.partnerIcon,
    user: { ...data.user, whatsapp: data.user.phone },
    payment: {
      paymentMethod: paymentMethod!,
      installments: chosenInstallment!.number,
      coverageCode: chosenPlan!.quotation.coverageCode,
      creditCardPayment: paymentMethod === 'CARTAO' ? await encrypted(creditCardData!) : undefined,
    },
    vehicle: { vehicleId: data.vehicle.vehicleId },
    currentInsurance: insurerCode && insurerCode !== '0' ? { policyCode, insurerCode, CICode } : undefined,
  };
};

/**
 * The number is encrypted without its spaces: '4111 1111 1111 1111' goes in as '4111111111111111'.
 * The holder's name and the due date are sent as typed.
 */
const encrypted = async ({ creditCardNumber, nameCreditCard, expirationDate, cvv }: TypedCard) => ({
  fullName: nameCreditCard,
  cardNumber: await encryptData(onlyDigits(creditCardNumber)),
  cvv: await encryptData(cvv),
  dueDate: expirationDate,
  flag: findCreditCardFlag(creditCardNumber),
});
