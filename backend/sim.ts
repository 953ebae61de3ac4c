import { randomInt, randomUUID } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';

import { Hono } from 'hono';
import { html } from 'hono/html';

import type { ProposalDetails, SimulationEntity } from '../src/api/loans/simulation.ts';
import { findMissing } from '../src/platform/needs.ts';
import type { SimFileInput, SimFileType, SimLoan, SimProposal } from '../src/screens/Sim/simClient.ts';
import { numberToReal } from '../src/utils/money.ts';
import type { Backend } from './backend.ts';
import { isUnderWay, loanOf, moveLoan, textsOf } from './loans.ts';
import { newLoan } from './seed/loans.ts';
import type { User } from './seed/seed.ts';
import { type SignedIn, signedIn } from './signedIn.ts';
import { simulationOf } from './simulation.ts';

const PARTNER = '/refi-service/v1/partner/sim';

/** SIM, the lender. It takes a proposal, and what each of its steps needs. */
export const sim = (backend: Backend) => {
  const { print } = backend;

  const simLoanOf = (user: User): SimLoan | undefined => {
    const loan = loanOf(backend, user);
    return loan?.partner === 'SIM' ? loan : undefined;
  };

  return new Hono<SignedIn>()
    .use('/refi-service/*', signedIn(backend))
    .post('/refi-service/v1/refi/sim', async (context) => {
      const proposal = await context.req.json<SimProposal>();
      const { user } = context.var;
      const missing = findMissing(proposal, PROPOSAL);
      const quoted = missing ? undefined : quotedIn(backend, user, proposal.proposalDetails);
      if (!quoted) return context.json({ name: 'BadRequest', missing: missing ?? 'quotation' }, 400);
      if (isUnderWay(loanOf(backend, user))) return context.json({ name: 'HasLoan' }, 409);
      const loan = loanFor(user, quoted, proposal);
      backend.db.loans[user.phone] = loan;
      return context.json(loan, 201);
    })
    .get(`${PARTNER}/send-token`, (context) => {
      const loan = simLoanOf(context.var.user);
      const { cpf, phone, proposal } = context.req.query();
      if (loan?.status !== 'AUTENTICACAO' || loan.externalId !== proposal || loan.cpf !== cpf) {
        return context.json({ name: 'NotFound' }, 404);
      }
      const code = String(randomInt(10_000, 100_000));
      backend.db.simCodes[phone!] = { code, sentAt: new Date().toISOString() };
      print(`SMS para ${phone}: ${code} é o seu código do Empréstimo SIM`);
      return context.json({});
    })
    .post(`${PARTNER}/token-validate`, async (context) => {
      const { code, proposal } = await context.req.json<{ code?: string; proposal?: string }>();
      const { user } = context.var;
      const loan = simLoanOf(user);
      if (loan?.status !== 'AUTENTICACAO' || loan.externalId !== proposal) {
        return context.json({ name: 'NotFound' }, 404);
      }
      const sent = backend.db.simCodes[user.phone];
      if (!sent || sent.code !== code) return context.json({ name: 'InvalidToken' }, 400);
      if (Date.now() - Date.parse(sent.sentAt) > CODE_LIFETIME) return context.json({ name: 'ExpiredToken' }, 410);
      delete backend.db.simCodes[user.phone];
      moveLoan(backend, user.phone, 'advance');
      return context.json({});
    })
    .post(`${PARTNER}/files`, async (context) => {
      const input = await context.req.json<SimFileInput>();
      const { user } = context.var;
      const loan = simLoanOf(user);
      const missing = findMissing(input, FILES);
      if (missing) return context.json({ name: 'BadRequest', missing }, 400);
      if (!loan || input.proposalId !== loan.externalId || input.document !== loan.cpf) {
        return context.json({ name: 'NotFound' }, 404);
      }
      const isAwaited = isDeepStrictEqual(
        input.files.map(({ type }) => type),
        AWAITED[loan.status],
      );
      if (!isAwaited) return context.json({ name: 'NotAwaited', status: loan.status }, 409);
      return context.json(moveLoan(backend, user.phone, 'advance'));
    })
    .get(`${PARTNER}/contract-summary`, (context) => {
      const loan = simLoanOf(context.var.user);
      return loan?.status === 'ASSINATURA_CONTRATO'
        ? context.html(contractOf(loan))
        : context.json({ name: 'NotFound' }, 404);
    });
};

const CODE_LIFETIME = 10 * 60_000;

/** What each step of a proposal needs. */
const AWAITED: Partial<Record<SimLoan['status'], SimFileType[]>> = {
  DOCUMENTOS: ['DOC_IDENTIDADE_FRENTE', 'DOC_IDENTIDADE_VERSO', 'CRLV'],
  VISTORIA: ['FOTO_MOTOR_VEICULO', 'FOTO_TRASEIRA_VEICULO'],
  ASSINATURA_CONTRATO: ['DOC_SELFIE'],
};

/** The simulation that contains exactly this offer. */
const quotedIn = (backend: Backend, user: User, details: ProposalDetails) =>
  user.vehicleIds
    .map((id) => simulationOf(backend, user, id))
    .find((simulation) =>
      Object.values(simulation?.simulationResponse?.offers ?? {})
        .flat()
        .some(({ partner, offer }) => partner === 'SIM' && isDeepStrictEqual(offer.proposalDetails, details)),
    );

const loanFor = ({ phone }: User, { vehicleId }: SimulationEntity, { user, proposalDetails }: SimProposal) => {
  const id = Date.now();
  return newLoan({
    partner: 'SIM',
    id,
    externalId: randomUUID(),
    userPhone: phone,
    cpf: user.cpf,
    fullName: user.name,
    birthDate: user.birthDate.split('/').reverse().join('-'),
    cep: user.address.zipcode,
    vehicleId,
    amount: proposalDetails.loanAmountReleased,
    installment: proposalDetails.loanTerm,
    approvedInstallmentValue: proposalDetails.loanTermAmount,
    monthlyPercentage: proposalDetails.monthlyInterestRate,
  });
};

const PROPOSAL = {
  user: {
    ...textsOf('name', 'cpf', 'phone', 'email', 'birthDate', 'professionalType', 'profession', 'motherName', 'gender'),
    ...textsOf('maritalStatus', 'nationality', 'birthState', 'birthCity'),
    incomeAmount: 'number',
    equityValue: 'number',
    document: textsOf('number', 'dateIssue', 'federationUnitIssue', 'nameIssuingAgency'),
    address: textsOf('zipcode', 'address', 'number', 'complement', 'neighborhood', 'city', 'state'),
  },
  proposalDetails: {},
  bank: textsOf('bank', 'agency', 'account', 'accountDigit'),
};

const FILES = {
  signature: {
    ...textsOf('OSMobile', 'UUID', 'mobileModel'),
    geoLocation: { latitude: 'number', longitude: 'number' },
  },
  files: [textsOf('data', 'fileName', 'type')],
};

const contractOf = (loan: SimLoan) =>
  html`<!doctype html>
    <html lang="pt-BR">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>Condições de Contratação</title>
      <body style="font: 16px/1.5 Roboto, sans-serif; margin: 24px; color: #131416">
        <h1 style="font-size: 20px">Condições de Contratação</h1>
        <p>Contrato ${loan.externalId} de ${loan.fullName}, CPF ${loan.cpf}.</p>
        <ul>
          <li>Valor a receber: ${numberToReal(loan.approvedAmount ?? 0)}</li>
          <li>
            Parcelas: ${loan.approvedInstallment} de ${numberToReal(loan.approvedInstallmentValue ?? 0)}, com juros de
            ${loan.monthlyPercentage?.toLocaleString('pt-BR')}% ao mês
          </li>
          <li>Total a pagar: ${numberToReal(loan.totalPayableAmount ?? 0)}</li>
        </ul>
        <p>O veículo fica em garantia até o pagamento da última parcela. Você pode continuar a usá-lo.</p>
        <p>Você pode desistir do empréstimo em até 7 dias depois de receber o dinheiro, devolvendo o valor recebido.</p>
      </body>
    </html>`;
