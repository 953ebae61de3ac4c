import { randomUUID } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';

import { type Context, Hono } from 'hono';

import type { ProposalDetails } from '../src/api/loans/simulation.ts';
import { findMissing } from '../src/platform/needs.ts';
import type { BvDocument, BvSimulationRequest } from '../src/screens/Bv/bvClient.ts';
import type { BvFormValues } from '../src/screens/Bv/bvForm.ts';
import type { Backend } from './backend.ts';
import { isUnderWay, loanOf, receiveDocument, textsOf } from './loans.ts';
import { bvBrands, bvModels, bvVersions, citiesOf } from './seed/loanLists.ts';
import { newLoan } from './seed/loans.ts';
import { offerFor } from './seed/offers.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

const PARTNER = '/refi-service/v2/partner/bv';

/** BV, the lender. It simulates loans, and takes a proposal and the documents that it needs later. */
export const bv = (backend: Backend) => {
  /** The largest loan for a vehicle, in reais: a part of the vehicle's price. */
  const largestLoan = (vehicleId: number) => {
    const plate = backend.db.vehicles[vehicleId]?.licensePlate ?? '';
    return (backend.db.fipe[plate]?.versions[0]?.price ?? 0) * 0.9;
  };

  const propose = async (context: Context<SignedIn>) => {
    const proposal = await context.req.json<BvFormValues>();
    const { user } = context.var;
    const { vehicleId } = proposal.vehicle ?? {};
    const missing = findMissing(proposal, PROPOSAL) ?? (isOwnOffer(proposal.proposalDetails) ? undefined : 'offer');
    if (missing || !user.vehicleIds.includes(vehicleId)) return context.json({ name: 'BadRequest', missing }, 400);
    if (isUnderWay(loanOf(backend, user))) return context.json({ name: 'HasLoan' }, 409);
    const { proposalDetails, user: borrower } = proposal;
    const loan = newLoan({
      partner: 'BV',
      id: Date.now(),
      externalId: randomUUID(),
      userPhone: user.phone,
      cpf: borrower.cpf,
      fullName: borrower.name,
      birthDate: borrower.birthDate.split('/').reverse().join('-'),
      cep: borrower.address.zipcode,
      vehicleId,
      amount: proposalDetails.loanAmountReleased,
      installment: proposalDetails.loanTerm,
      approvedInstallmentValue: proposalDetails.loanTermAmount,
      monthlyPercentage: proposalDetails.monthlyInterestRate,
      proposalDetails,
    });
    backend.db.loans[user.phone] = loan;
    return context.json(loan, 201);
  };

  return new Hono<SignedIn>()
    .use('/refi-service/*', signedIn(backend))
    .get(`${PARTNER}/cpf/eligibilty`, (context) =>
      context.json({ isEligible: !REFUSED.includes(context.req.query('cpf') ?? '') }),
    )
    .get(`${PARTNER}/vehicles/brands`, (context) => context.json(bvBrands()))
    .get(`${PARTNER}/vehicles/models-types`, (context) =>
      context.json({ modelsAndTypes: bvModels(context.req.query('brand') ?? '') }),
    )
    .get(`${PARTNER}/vehicles/versions`, (context) => {
      const { model = '', type = '' } = context.req.query();
      return context.json({ versions: bvVersions(model, type) });
    })
    .get(`${PARTNER}/federal-unit/:state/cities`, (context) => context.json(citiesOf(context.req.param('state'))))
    .post(`${PARTNER}/simulation`, async (context) => {
      const request = await context.req.json<BvSimulationRequest>();
      const missing = findMissing(request, SIMULATION);
      if (missing) return context.json({ name: 'BadRequest', missing }, 400);
      const { loanAmount, loanTerm } = request.credit;
      const isTooMuch = loanAmount > largestLoan(request.vehicle.vehicleId);
      const terms = isTooMuch ? [] : TERMS.filter((term) => Math.abs(term - (loanTerm ?? 0)) <= 12);
      return context.json({ simulations: terms.map((term) => offerFor('BV', loanAmount, term)) });
    })
    .post(`${PARTNER}/proposal`, propose)
    .post('/refi-service/v1/refi/bv', propose)
    .post(`${PARTNER}/upload/documents`, async (context) => {
      const document = await context.req.json<BvDocument>();
      const { user } = context.var;
      const loan = loanOf(backend, user);
      if (findMissing(document, DOCUMENT) || !AWAITED.includes(document.documentType)) {
        return context.json({ name: 'BadRequest' }, 400);
      }
      if (loan?.partner !== 'BV' || loan.id !== document.refiId) return context.json({ name: 'NotFound' }, 404);
      receiveDocument(backend, user.phone, document.documentType, AWAITED);
      return context.json({}, 201);
    });
};

/** BV lends nothing to these people: the holder of a suspended licence. */
const REFUSED = ['22233344405'];

const TERMS = [12, 24, 36, 48, 60];
const AWAITED = ['CRLV', 'RG_CPF'];

/** Whether BV itself made this offer for the amount and term. The day doesn't matter. */
const isOwnOffer = (details: ProposalDetails) => {
  const { firstExpirationDate } = details;
  const own = offerFor('BV', details.loanAmountReleased, details.loanTerm).proposalDetails;
  return isDeepStrictEqual({ ...own, firstExpirationDate }, details);
};

const SIMULATION = {
  credit: { loanAmount: 'number', loanTerm: 'number' },
  user: textsOf('cpf', 'phone'),
  vehicle: {
    ...textsOf('plate', 'state', 'brand', 'model', 'type', 'version', 'fuel'),
    vehicleId: 'number',
    modelYear: 'number',
    borrowerVehicleOwner: 'boolean',
  },
};

const PROPOSAL = {
  user: {
    ...textsOf('name', 'cpf', 'phone', 'email', 'birthDate', 'motherName', 'gender', 'numberMonthsWorked'),
    ...textsOf('professionalType', 'nationality', 'birthState', 'birthCity'),
    maritalStatus: 'number',
    profession: 'number',
    incomeAmount: 'number',
    equityValue: 'number',
    document: {
      ...textsOf('number', 'dateIssue', 'federationUnitIssue', 'nameIssuingAgency'),
      code: 'number',
    },
    address: textsOf('zipcode', 'address', 'number', 'complement', 'neighborhood', 'city', 'state'),
  },
  vehicle: { ...textsOf('plate', 'state'), vehicleId: 'number', modelYear: 'number' },
  proposalDetails: { loanAmountReleased: 'number', loanTerm: 'number' },
  bank: textsOf('bank', 'agency', 'agencyDigit', 'account', 'accountDigit', 'accountType'),
};

const DOCUMENT = { ...textsOf('documentType', 'file', 'fileType', 'status'), refiId: 'number' };
