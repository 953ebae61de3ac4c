import type { Debit, DebitsResponse } from '../src/api/debits/debits.ts';
import { inDays, NEXT_LICENSING } from './seed/dates.ts';

const SITUATIONS = {
  'BLOQUEIO E LICENCIAMENTO': { title: 'Bloqueado e com licenciamento vencido', color: 'RED' },
  BLOQUEIO: { title: 'Veículo bloqueado', color: 'RED' },
  LICENCIAMENTO: { title: 'Licenciamento vencido', color: 'RED' },
  'LICENCIAMENTO PROXIMO AO VENCIMENTO': { title: 'Licenciamento perto de vencer', color: 'YELLOW' },
  'DEBITOS VENCIDOS': { title: 'Débitos vencidos', color: 'ORANGE' },
  'DEBITOS PROXIMOS AO VENCIMENTO': { title: 'Débitos perto de vencer', color: 'YELLOW' },
  'EM DIA': { title: 'Tudo em dia', color: 'GREEN' },
};

/** The situation of a vehicle, from its debits. The first one that is true counts. */
export const situationOf = (isBlocked: boolean, { debits_groups, last_license_paid_year }: DebitsResponse) => {
  const debits = debits_groups.flatMap((group) => group.debits);
  // Debits in process have been paid, so there is nothing left to do.
  const open = debits.filter(({ inProcess }) => !inProcess);
  const licensing = debits.find(({ debitType }) => debitType === 'LICENCIAMENTO');
  const isExpired = Boolean(licensing?.isOverdue);
  const holds: Record<keyof typeof SITUATIONS, boolean> = {
    'BLOQUEIO E LICENCIAMENTO': isBlocked && isExpired,
    BLOQUEIO: isBlocked,
    LICENCIAMENTO: isExpired,
    'LICENCIAMENTO PROXIMO AO VENCIMENTO': Boolean(licensing && !licensing.inProcess && isDueSoon(licensing)),
    'DEBITOS VENCIDOS': open.some(({ isOverdue }) => isOverdue),
    'DEBITOS PROXIMOS AO VENCIMENTO': open.some(isDueSoon),
    'EM DIA': true,
  };
  const vehicleSituation = (Object.keys(holds) as (keyof typeof holds)[]).find((name) => holds[name])!;
  const nextDueDate = `${last_license_paid_year + 1}${inDays(NEXT_LICENSING).slice(4)}`;

  return {
    vehicleSituation,
    ...SITUATIONS[vehicleSituation],
    lastLicensePaid: last_license_paid_year,
    isCurrentLicenseExpired: isExpired,
    currentLicenseDueDateString: dueDateText(String(licensing?.dueDate ?? nextDueDate)),
  };
};

const isDueSoon = ({ dueDate }: Debit) => String(dueDate) <= inDays(30);

const MONTHS = ['jan', 'fev', 'mar', 'abr', 'mai', 'jun', 'jul', 'ago', 'set', 'out', 'nov', 'dez'];

/** "9 jan 2027" */
const dueDateText = (day: string) => {
  const [year, month, date] = day.split('-').map(Number);
  return `${date} ${MONTHS[month! - 1]} ${year}`;
};
