/*
 * Turns a simulated loan offer into a loan, and then takes the documents for it. A proposal must
 * match an offer from the person's simulation, so the simulation has to come first. The new loan
 * is stored under the person's phone, and its external id is what a later upload must name. Both
 * routes check the shape of the body before they use it.
 */
import { randomUUID } from 'node:crypto';

import { Hono } from 'hono';

import type { CreditasDocument, CreditasProposalInput } from '../src/api/loans/creditasClient.ts';
import { findMissing } from '../src/platform/needs.ts';
import type { Backend } from './backend.ts';
import { isUnderWay, loanOf, receiveDocument, textsOf } from './loans.ts';
import { newLoan } from './seed/loans.ts';
import type { User } from './seed/seed.ts';
import { type SignedIn, signedIn } from './signedIn.ts';
import { simulationOf } from './simulation.ts';

/** Creditas, the lender. It takes a proposal for one of its offers, and the documents that it needs later. */
export const creditas = (backend: Backend) => {
  /** The offer that a proposal is for. It comes from the last simulation with that vehicle. */
  const offerFor = (user: User, { data, extraInfos }: CreditasProposalInput) =>
    simulationOf(backend, user, extraInfos.vehicleId)?.simulationResponse?.offers[
      data.conditions.installment.term
    ]?.find(({ partner, offer }) => partner === 'CREDITAS' && offer.loanAmount === data.intendedCredit.amount)?.offer;

  return new Hono<SignedIn>()
    .use('/refi-service/*', signedIn(backend))
    .post('/refi-service/v1/refi/creditas', async (context) => {
      const input = await context.req.json<CreditasProposalInput>();
      const { user } = context.var;
      // This check has to come first, because the search for the offer reads nested fields without
      // guarding against missing ones.
      const missing = findMissing(input, PROPOSAL);
      if (missing) return context.json({ name: 'BadRequest', missing }, 400);
      const { vehicleId } = input.extraInfos;
      // Offers are grouped by term, and the amount must be exactly equal. The loan below takes its
      // amount, term, instalment and interest from the offer found, not from the request.
      const offer = offerFor(user, input);
      if (!offer) return context.json({ name: 'BadRequest', missing: 'offer' }, 400);
      if (isUnderWay(loanOf(backend, user))) return context.json({ name: 'HasLoan' }, 409);

      const { borrower } = input.data;
      // The birth date changes from day first to year first: 31/12/1990 becomes 1990-12-31. The
      // interest rate changes from a fraction to a percentage with two decimals: 0.0149 becomes
      // 149 and then 1.49.
      const loan = newLoan({
        partner: 'CREDITAS',
        id: Date.now(),
        externalId: randomUUID(),
        userPhone: user.phone,
        cpf: borrower.cpf,
        fullName: borrower.fullName,
        birthDate: borrower.birthDate.split('/').reverse().join('-'),
        cep: borrower.postalCode,
        vehicleId,
        amount: offer.loanAmount,
        installment: offer.loanTerm,
        approvedInstallmentValue: offer.installmentAmount,
        monthlyPercentage: Math.round(offer.monthlyInterestRate * 10_000) / 100,
      });
      // Creditas hasn't started to work on it.
      Object.assign(loan, { status: 'NOVO' });
      // There is one place per phone, so a new loan replaces a former one that is no longer under
      // way.
      backend.db.loans[user.phone] = loan;
      return context.json({ data: loan }, 201);
    })
    .post('/refi-service/v1/refi/creditas/upload/documents', async (context) => {
      const document = await context.req.json<CreditasDocument>();
      const { phone } = context.var.user;
      const loan = loanOf(backend, context.var.user);
      const missing = findMissing(document, DOCUMENT);
      if (missing || !AWAITED.includes(document.documentType)) return context.json({ name: 'BadRequest' }, 400);
      // The loan is looked up by the signed-in person, so the external id of somebody else's loan
      // ends here as not found.
      if (!loan?.externalId || loan.externalId !== document.externalId) return context.json({ name: 'NotFound' }, 404);

      receiveDocument(backend, phone, document.documentType, AWAITED);
      return context.json({ data: {} }, 201);
    });
};

/**
 * Serves both as the filter for uploads and as the list that is handed on with each received
 * document.
 */
const AWAITED = ['PROOF_IDENTITY', 'PROOF_RESIDENCE', 'INCOME_STATEMENT'];

/**
 * The shape that a proposal must have, with the expected type at each leaf. The route reads the
 * term, the amount, the vehicle and the borrower's details without further checks, so a field that
 * it starts to use belongs here too.
 */
const PROPOSAL = {
  data: {
    purpose: 'string',
    borrower: {
      ...textsOf('fullName', 'cpf', 'birthDate', 'email', 'cellphone', 'postalCode', 'professionalStatus', 'jobTitle'),
      monthlyIncome: 'number',
      optIns: { whatsApp: 'boolean' },
    },
    collateral: {
      ...textsOf('licensePlate', 'brand', 'modelVersion', 'state', 'borrowerVehicleOwner'),
      modelYear: 'number',
      manufacturingYear: 'number',
    },
    conditions: { installment: { term: 'number' } },
    intendedCredit: { amount: 'number' },
  },
  extraInfos: { vehicleId: 'number' },
};

const DOCUMENT = textsOf('documentType', 'file', 'externalId');
