import type { Partner } from '../../src/api/loans/refi.ts';
import type { LoanOffer } from '../../src/api/loans/simulation.ts';

/** Each lender's monthly interest, in percent, and its terms. */
const LENDERS: Record<Partner, { rate: number; terms: number[] }> = {
  CREDITAS: { rate: 1.99, terms: [24, 36, 48, 60] },
  BV: { rate: 1.89, terms: [12, 24, 36, 48] },
  SIM: { rate: 2.29, terms: [12, 24, 36] },
};

/** The costs of a loan besides its interest. */
const IOF = 3;
const TARIFF = 450;
const REGISTER = 180;
const REGISTRATION_SERVICE = 120;

/** The largest part of an income that the instalments may take. */
const MOST_OF_INCOME = 0.5;

/** A lender's offers for an amount: one for each term whose instalments the person can pay. */
export const offersOf = (partner: Partner, amount: number, income: number): LoanOffer[] =>
  LENDERS[partner].terms
    .map((term) => offerFor(partner, amount, term))
    .filter(({ installmentAmount }) => installmentAmount <= income * MOST_OF_INCOME);

export const offerFor = (partner: Partner, loanAmount: number, loanTerm: number): LoanOffer => {
  const { rate } = LENDERS[partner];
  const iofValue = cents(loanAmount * (IOF / 100));
  const fees = TARIFF + REGISTER + REGISTRATION_SERVICE;
  const financed = loanAmount + iofValue + fees;
  const installmentAmount = cents(installmentOf(financed, rate, loanTerm));
  const offer = { loanTerm, loanAmount, installmentAmount };
  if (partner === 'CREDITAS') return { ...offer, monthlyInterestRate: rate / 100 };

  const effective = rateOf(loanAmount, installmentAmount, loanTerm);
  const partOf = (value: number) => cents((value / financed) * 100);
  const code = loanAmount * 100 + loanTerm;
  return {
    ...offer,
    monthlyInterestRate: rate,
    proposalDetails: {
      simulationCode: partner === 'SIM' ? String(code) : code,
      loanTerm,
      firstExpirationDate: new Date(Date.now() + A_MONTH).toISOString().slice(0, 10),
      loanTermAmount: installmentAmount,
      loanAmountTotal: cents(financed),
      loanAmountReleased: loanAmount,
      loanAmountReleasedPercentage: partOf(loanAmount),
      totalEffectiveCost: yearly(effective),
      monthlyInterestRate: rate,
      yearlyInterestRate: yearly(rate),
      cetMonthlyInterestRate: cents(effective),
      cetYearlyInterestRate: yearly(effective),
      iofValue,
      iofPercentage: partOf(iofValue),
      tariffFeeAmount: TARIFF,
      tariffFeePercentage: partOf(TARIFF),
      registerFeeAmount: REGISTER,
      registerFeePercentage: partOf(REGISTER),
      registrationServiceFeeAmount: REGISTRATION_SERVICE,
      registrationServiceFeePercentage: partOf(REGISTRATION_SERVICE),
      totalFeeCost: fees,
      totalFeeCostPercentage: partOf(fees),
    },
  };
};

const A_MONTH = 30 * 86_400_000;

const cents = (value: number) => Math.round(value * 100) / 100;

/** Equal instalments that pay back an amount with its interest. */
const installmentOf = (amount: number, rate: number, term: number) =>
  (amount * (rate / 100)) / (1 - (1 + rate / 100) ** -term);

const yearly = (monthly: number) => cents(((1 + monthly / 100) ** 12 - 1) * 100);

/** The real monthly cost of a loan, with all fees. At this rate, the instalments pay back the money that the person got. */
const rateOf = (amount: number, installment: number, term: number) => {
  let [low, high] = [0.01, 50];
  for (let step = 0; step < 40; step += 1) {
    const middle = (low + high) / 2;
    if (installmentOf(amount, middle, term) < installment) low = middle;
    else high = middle;
  }
  return high;
};
