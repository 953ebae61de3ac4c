import type { Debit, DebitGroup, DebitsResponse } from '../../src/api/debits/debits.ts';
import { inDays, inDaysShown, ipvaYear, lastLicensed, yearIn } from './dates.ts';

/** The debits of the seed's vehicles. Amounts are centavos, days are counted from today. */

type Differences = Partial<Omit<Debit, 'id' | 'amount'>>;

const debit = (id: number, amount: number, dueIn: number, rest: Differences & Pick<Debit, 'debitType'>): Debit => ({
  id,
  amount,
  type: rest.debitType,
  label: rest.description ?? rest.debitType,
  description: '',
  ano_exercicio: String(rest.debitType === 'IPVA' ? ipvaYear() : yearIn(dueIn)),
  dueDate: inDays(dueIn),
  dueDateLabel: inDaysShown(dueIn),
  labelDueDate: inDays(dueIn),
  dueDateStatus: dueIn < 0 ? 'Venceu em' : 'Vence em',
  isOverdue: dueIn < 0,
  isPayable: true,
  inProcess: false,
  dependencies: [],
  exclusions: [],
  ...rest,
});

export const licensing = (id: number, dueIn: number, rest: Differences = {}) =>
  debit(id, 16_022, dueIn, {
    debitType: 'LICENCIAMENTO',
    label: 'Licenciamento',
    description: `Licenciamento ${yearIn(dueIn)}`,
    ...rest,
  });

export const installment = (id: number, quota: number, dueIn: number, rest: Differences = {}) =>
  debit(id, 41_237, dueIn, { debitType: 'IPVA', description: `${quota}ª parcela`, quota, ...rest });

const uniqueQuota = (id: number, dueIn: number, exclusions: number[]) =>
  debit(id, 200_180, dueIn, {
    debitType: 'IPVA',
    description: 'Cota única',
    descriptionDetail: '3% de desconto',
    discountPercentage: 3,
    quota: 0,
    exclusions,
    extra_info: {
      type: 'INFO',
      title: 'Desconto na cota única',
      description: 'Quem paga o IPVA inteiro até o vencimento tem 3% de desconto.',
    },
  });

const INFRACTIONS: [description: string, amount: number][] = [
  ['Estacionar em local proibido', 13_016],
  ['Transitar em velocidade até 20% acima da máxima', 13_016],
  ['Avançar o sinal vermelho', 29_347],
  ['Dirigir usando o celular', 29_347],
  ['Estacionar na calçada', 19_523],
  ['Estacionar afastado da guia', 8838],
];
const STREETS = ['Av. Paulista, 1578', 'Rua da Consolação, 930', 'Av. Brasil, 2040', 'Rua XV de Novembro, 411'];

export const fine = (id: number, infraction: number, dueIn: number, rest: Differences = {}) => {
  const [description, amount] = INFRACTIONS[infraction % INFRACTIONS.length]!;
  return debit(id, amount, dueIn, {
    debitType: 'MULTA',
    description,
    ait: `5A${100_000 + id}`,
    aitLabel: 'Auto de infração',
    receita: 'DETRAN',
    local: STREETS[id % STREETS.length],
    municipio: 'São Paulo',
    data_hora: `${inDaysShown(dueIn - 60)} ${10 + (id % 12)}:32`,
    status: 'Aguardando pagamento',
    guia: String(900_000 + id),
    ...rest,
  });
};

export const renainfFine = (id: number, infraction: number, dueIn: number) => {
  const { description, ...rest } = fine(id, infraction, dueIn, { debitType: 'MULTA_RENAINF', isRenainfError: true });
  return { ...rest, receita: 'DNIT', description: `[RENAINF] ${description.toUpperCase()}` };
};

/** The whole IPVA at once, or five instalments. A person who chooses one way can't pay the other. */
export const ipvaChoice = (firstId: number, firstDueIn: number) => {
  const installments = [1, 2, 3, 4, 5].map((quota) =>
    installment(firstId + quota, quota, firstDueIn + 30 * (quota - 1), { exclusions: [firstId] }),
  );
  return [
    uniqueQuota(
      firstId,
      firstDueIn,
      installments.map(({ id }) => Number(id)),
    ),
    ...installments,
  ];
};

const GROUPS: { type: DebitGroup['type']; title: () => string; holds: Debit['debitType'][] }[] = [
  { type: 'LICENCIAMENTO', title: () => 'Licenciamento', holds: ['LICENCIAMENTO'] },
  { type: 'CURRENT_IPVA', title: () => `IPVA ${ipvaYear()}`, holds: ['IPVA'] },
  { type: 'DEBITS', title: () => 'Multas e outros débitos', holds: ['MULTA', 'MULTA_RENAINF'] },
];

/** The fees of the app's own service. There is one fee, for the licensing or otherwise for RENAINF fines. */
export const FEES = { licensing: 3990, renainf: 2990 };

/** The year of the licensing among the debits. */
export const licensingYear = (debits: Debit[]) =>
  Number(debits.find(({ debitType }) => debitType === 'LICENCIAMENTO')?.ano_exercicio) || undefined;

/** The debits in the form of the service's answer. */
export const debitsResponse = (
  debit_batch_id: number,
  debits: Debit[],
  last_license_paid_year = (licensingYear(debits) ?? lastLicensed() + 1) - 1,
): DebitsResponse => {
  const ruledOut = ruledOutBy(debits.filter(({ inProcess }) => inProcess));
  for (const one of debits) {
    one.debits_batch_id = debit_batch_id;
    // If the person is paying the whole IPVA at once, they can't pay its instalments too.
    if (one.exclusions?.length) one.isPayable = !ruledOut.has(String(one.id));
  }
  const debits_groups = GROUPS.map(({ type, title, holds }): DebitGroup => {
    const own = debits.filter(({ debitType }) => holds.includes(debitType));
    const areAlternatives = own.some(({ exclusions }) => exclusions?.length);
    return { type, title: title(), group_operator: areAlternatives ? 'OR' : 'AND', debits: own };
  }).filter((group) => group.debits.length > 0);

  const group_totals = debits_groups.map((group) => {
    const price_without_fee = sum(group.debits);
    const price = price_without_fee + feeOf(group, debits);
    return { id: group.type, label: group.title, price, price_without_fee };
  });
  const dueDateOf = (wanted: Debit['debitType']) => debits.find(({ debitType }) => debitType === wanted)?.dueDate ?? '';

  return {
    debits_groups,
    show_debits: true,
    last_license_paid_year,
    debit_batch_id,
    debits_in_process: debits.some(({ inProcess }) => inProcess),
    total_preview: { total: group_totals.reduce((total, { price }) => total + price, 0), group_totals },
    ipva_due_date: dueDateOf('IPVA'),
    license_due_date: dueDateOf('LICENCIAMENTO'),
  };
};

const feeOf = ({ type, debits: own }: DebitGroup, all: Debit[]) => {
  const open = own.filter(({ inProcess }) => !inProcess);
  if (type === 'LICENCIAMENTO') return open.length > 0 ? FEES.licensing : 0;
  const needsUnblocking = open.some(({ isRenainfError }) => isRenainfError);
  return needsUnblocking && !all.some(({ debitType }) => debitType === 'LICENCIAMENTO') ? FEES.renainf : 0;
};

/** The ids of the debits that can't be paid together with these. */
export const ruledOutBy = (debits: Debit[]) => new Set(debits.flatMap(({ exclusions = [] }) => exclusions.map(String)));

/** The amount that is left to pay. If debits rule each other out, only the first one counts. */
const sum = (debits: Debit[]) => {
  const excluded = ruledOutBy(debits.filter(({ inProcess }) => inProcess));
  return debits.reduce((total, { id, amount, inProcess, exclusions = [] }) => {
    if (inProcess || excluded.has(String(id))) return total;
    for (const other of exclusions) excluded.add(String(other));
    return total + amount;
  }, 0);
};
