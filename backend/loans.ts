import { Hono } from 'hono';

import type { RefiDTO } from '../src/api/loans/refi.ts';
import type { Backend } from './backend.ts';
import { citiesOf, loanLists } from './seed/loanLists.ts';
import { type LoanMove, movedLoan } from './seed/loans.ts';
import type { User } from './seed/seed.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** The loan service: which lenders take a vehicle, and the one proposal that a person has. */
export const loans = (backend: Backend) => {
  const service = new Hono<SignedIn>()
    .use('/refi-service/*', signedIn(backend))
    .get('/refi-service/v2/credit/available', (context) => {
      const loan = loanOf(backend, context.var.user);
      // Nobody is offered what they would be refused.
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

/** Their own; one of the seed comes with its vehicle. */
export const loanOf = ({ db }: Backend, { phone, vehicleIds }: User): RefiDTO | undefined => {
  const example = vehicleIds.find((id) => db.loanExamples[id]);
  if (!db.loans[phone] && example) {
    db.loans[phone] = { ...db.loanExamples[example]!, userPhone: phone, vehicleId: example };
    delete db.loanExamples[example];
  }
  return db.loans[phone];
};

/** Whether it still goes on: until then nobody gets another. */
export const isUnderWay = (loan?: RefiDTO) =>
  Boolean(loan && !['NEGADO', 'CONCLUIDO', 'EXPIRADO'].includes(loan.status));

/** Its lender gets a document, in place of the former of its kind. The last that it waits for leads on. */
export const receiveDocument = (backend: Backend, phone: string, kind: string, awaited: string[]) => {
  const { loanDocuments } = backend.db;
  const received = new Set([...(loanDocuments[phone] ?? []), kind]);
  loanDocuments[phone] = [...received];
  if (received.size < awaited.length || backend.db.loans[phone]?.status !== 'CREDITO_APROVADO') return;
  loanDocuments[phone] = [];
  moveLoan(backend, phone, 'advance');
};

/** Has something become of somebody's loan. One that ran out makes room for another. */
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

/** What a lender can't do without, where that is text. */
export const textsOf = (...names: string[]) => Object.fromEntries(names.map((name) => [name, 'string']));
