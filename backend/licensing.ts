/*
 * Builds the texts and sums that tell a person what licensing a vehicle costs and how urgent it
 * is. The route takes the vehicle that ownVehicle put into the context, checks that the batch is
 * the current one, and hands the open debits to summaryOf. There the licensing debit decides
 * nearly everything: without it, the banner, the countdown and the dialog are off and the total is
 * zero.
 */
import { Hono } from 'hono';

import type { Debit } from '../src/api/debits/debits.ts';
import type { LicensingDebitsInfo } from '../src/api/debits/licensingDebits.ts';
import { formatAmount } from '../src/utils/money.ts';
import type { Backend } from './backend.ts';
import { type OwnVehicle, ownVehicle } from './ownVehicle.ts';
import { FEES } from './seed/debits.ts';
import type { Database } from './seed/seed.ts';
import { canIssueDocument } from './services.ts';
import { signedIn } from './signedIn.ts';

const SUMMARY = '/v2/car/license-plate/:plate/licensing/debits-batch-id/:batchId';

/** The texts about what it takes to license a vehicle. */
export const licensing = (backend: Backend) =>
  new Hono<OwnVehicle>().get(SUMMARY, signedIn(backend), ownVehicle(backend), (context) => {
    const { licensePlate } = context.var.vehicle;
    const answer = backend.db.debits[licensePlate]!;
    // Debits fetched earlier may belong to another batch. That gets 404, so the texts do not
    // describe debits other than those the client holds.
    if (String(answer.debit_batch_id) !== context.req.param('batchId')) {
      return context.json({ error: { code: 'NOT_FOUND' } }, 404);
    }
    // Debits whose payment is in process are left out, so they are not asked for again in the
    // total.
    const debits = answer.debits_groups.flatMap((group) => group.debits).filter(({ inProcess }) => !inProcess);
    const hasDocument = canIssueDocument(context.var.vehicle);
    return context.json(summaryOf(debits, hasDocument, backend.db.licensingReminders[licensePlate]));
  });

const summaryOf = (
  debits: Debit[],
  hasDocument: boolean,
  reminder?: Database['licensingReminders'][string],
): LicensingDebitsInfo => {
  const own = debits.find(({ debitType }) => debitType === 'LICENCIAMENTO');
  const ids = own?.dependencies?.map(String) ?? [];
  // A dependency that is not among the open debits drops out of the list and the sum. Ids are
  // compared as strings, so 12 and '12' match.
  const dependencies = debits.filter(({ id }) => ids.includes(String(id)));
  // With a licensing debit of 100 and one dependency of 50, the total is 150 plus this fee.
  // Without a licensing debit the fee is not charged either.
  const fee = { description: 'Serviço Tarvio Licenciamento', amount: FEES.licensing };
  // The sum is the same as in the checkout.
  const needed = own ? [own, ...dependencies, fee] : [];
  const isOverdue = Boolean(own?.isOverdue);
  return {
    bannerEnabled: Boolean(own),
    countdownEnabled: Boolean(own),
    tourEnabled: isOverdue && reminder === 'drawer',
    cardLabel: isOverdue ? 'Seu licenciamento venceu' : 'Licenciamento do seu veículo',
    licensingExtraInfoEnabled: hasDocument,
    availablePaymentMethods: ['CARTAO', 'PIX', 'BOLETO'],
    drawerDescription: 'Para licenciar o veículo, é preciso quitar também os débitos que o Detran cobra com ele.',
    debits: {
      licensing: {
        amount: formatAmount(own?.amount ?? 0),
        daysToDueDate: own ? daysTo(String(own.dueDate)) : 0,
        dueDateLabel: own && `${isOverdue ? 'Venceu' : 'Vence'} em ${own.dueDateLabel}`,
        isOverdue,
      },
      total: formatAmount(needed.reduce((total, { amount }) => total + amount, 0)),
      debitsList: needed.map(({ description, amount }) => ({ label: description, amount: formatAmount(amount) })),
    },
    fullDialog: {
      isEnabled: Boolean(own) && reminder === 'dialog',
      label: isOverdue ? 'Seu licenciamento está {{highlight}}!' : 'Licencie seu veículo {{highlight}}.',
      labelHighlight: isOverdue ? 'vencido' : 'sem sair de casa',
      description: `Pague aqui, em até 12x no cartão${hasDocument ? ', e receba o documento digital no aplicativo' : ''}.`,
      shouldShowWarning: !hasDocument,
      imageText: isOverdue ? 'Evite multas! Licencie hoje' : 'Tudo em dia, sem fila',
    },
  };
};

/** The calendar days from today. Negative ones have passed. */
const daysTo = (day: string) => {
  const now = new Date();
  // Today's local date is set at midnight UTC, the time that a date without a clock time parses
  // to. So the hour of the day does not shift the result: on 10 March, a due date of 13 March
  // gives 3 and one of 8 March gives -2.
  return Math.round((Date.parse(day) - Date.UTC(now.getFullYear(), now.getMonth(), now.getDate())) / 86_400_000);
};
