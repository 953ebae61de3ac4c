import { Hono } from 'hono';

import type { RefiDTO } from '../src/api/loans/refi.ts';
import type { Backend } from './backend.ts';
import { citiesOf, loanLists } from './seed/loanLists.ts';
import { type LoanMove, movedLoan } from './seed/loans.ts';
import type { User } from './seed/seed.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** The loan service: the lenders that accept a vehicle, and the person's one proposal. */
export const loans = (backend: Backend) => {
  const service = new Hono<SignedIn>()
    .use('/refi-service/*', signedIn(backend))
    .get('/refi-service/v2/credit/available', (context) => {
      const loan = loanOf(backend, context.var.user);
      // A person gets no offer that would be refused.
      const partners = !isUnderWay(loan) && backend.db.lenders[context.req.query('vehicle_id') ?? ''];
      return context.json({ isCustomer: Boolean(loan), partners: partners || {} });
    })
    .get('/refi-service/v1/refi/phone/:phone', (context) => {
      const { user } = context.var;
      const loan = context.req.param('phone') === user.phone && loanOf(backend, user);
      return loan ? context.json(loan) : context.json({ error: { code: 'NOT_FOUND' } }, 404);
    })
    .get('/refi-service/v1/refi/expired', (context) => {
      const { phone } = context.var.user;
      const loan = context.req.query('phone') === phone && backend.db.expiredLoans[phone];
      return loan ? context.json(loan) : context.json({ error: { code: 'NOT_FOUND' } }, 404);
    })
    .get('/refi-service/v1/partner/sim/federal-unit/:uf/cities', (context) =>
      context.json(citiesOf(context.req.param('uf'))),
    );
  for (const [address, list] of Object.entries(loanLists())) {
    service.get(`/refi-service${address}`, (context) => context.json(list));
  }
  return service;
};

/** The person's own loan. One of the seed comes with its vehicle. */
export const loanOf = ({ db }: Backend, { phone, vehicleIds }: User): RefiDTO | undefined => {
  const example = vehicleIds.find((id) => db.loanExamples[id]);
  if (!db.loans[phone] && example) {
    db.loans[phone] = { ...db.loanExamples[example]!, userPhone: phone, vehicleId: example };
    delete db.loanExamples[example];
  }
  return db.loans[phone];
};

/** Whether the loan is still in progress. Until it ends, the person gets no other loan. */
export const isUnderWay = (loan?: RefiDTO) =>
  Boolean(loan && !['NEGADO', 'CONCLUIDO', 'EXPIRADO'].includes(loan.status));

/**
 * The lender gets a document, which replaces the former one of its kind. After the last document that it needs, the loan
 * moves on.
 */
export const receiveDocument = (backend: Backend, phone: string, kind: string, awaited: string[]) => {
  const { loanDocuments } = backend.db;
  const received = new Set([...(loanDocuments[phone] ?? []), kind]);
  loanDocuments[phone] = [...received];
  if (received.size < awaited.length || backend.db.loans[phone]?.status !== 'CREDITO_APROVADO') return;
  loanDocuments[phone] = [];
  moveLoan(backend, phone, 'advance');
};

/** Changes the state of a person's loan. An expired loan makes room for another one. */
export const moveLoan = (backend: Backend, phone: string, move: LoanMove) => {
  const { db } = backend;
  const user = db.users[phone];
  const loan = user && loanOf(backend, user);
  if (!loan) return undefined;
  const next = movedLoan(loan, move);
  if (next.status === 'EXPIRADO') {
    delete db.loans[phone];
    db.expiredLoans[phone] = next;
  } else db.loans[phone] = next;
  return next;
};

/** The texts that a lender needs. */
export const textsOf = (...names: string[]) => Object.fromEntries(names.map((name) => [name, 'string']));
