import { inDays, thisYear } from './dates.ts';

type DebitSeed = Record<string, unknown> & { id: number; amount: number };
type GroupSeed = { type: string; title: string; group_operator: string; debits: DebitSeed[] };

const year = () => String(thisYear());

const debit = (id: number, debitType: string, description: string, amount: number, dueIn: number): DebitSeed => ({
  id,
  type: debitType,
  debitType,
  label: debitType === 'LICENCIAMENTO' ? 'Licenciamento' : description,
  description,
  amount,
  ano_exercicio: year(),
  dueDate: inDays(dueIn),
  labelDueDate: inDays(dueIn),
  dueDateStatus: dueIn < 0 ? 'Venceu em' : 'Vence em',
  isOverdue: dueIn < 0,
  isPayable: true,
  inProcess: false,
  dependencies: [],
  exclusions: [],
});

const fine = (id: number, description: string, amount: number, dueIn: number): DebitSeed => ({
  ...debit(id, 'MULTA', description, amount, dueIn),
  ait: `5A${100_000 + id}`,
  aitLabel: 'Auto de infração',
  receita: 'DETRAN',
  local: 'Av. Paulista, 1578',
  municipio: 'São Paulo',
  data_hora: `${inDays(-60).split('-').reverse().join('/')} 14:32`,
  status: 'Aguardando pagamento',
  guia: String(900_000 + id),
});

const group = (type: string, title: string, debits: DebitSeed[], group_operator = 'AND'): GroupSeed => ({
  type,
  title,
  group_operator,
  debits,
});

const batch = (debit_batch_id: number, debits_groups: GroupSeed[]) => {
  const totals = debits_groups.map(({ type, title, debits }) => {
    const price = debits.reduce((sum, { amount }) => sum + amount, 0);
    return { id: type, label: title, price, price_without_fee: price };
  });
  return {
    debits_groups,
    show_debits: true,
    last_license_paid_year: thisYear() - 1,
    debit_batch_id,
    debits_in_process: false,
    total_preview: { total: totals.reduce((sum, { price }) => sum + price, 0), group_totals: totals },
    ipva_due_date: inDays(20),
    license_due_date: inDays(-12),
  };
};

/** The debits of each plate. */
export const seedDebits = () => ({
  ABC1D23: batch(5001, [
    group('LICENCIAMENTO', 'Licenciamento', [debit(1, 'LICENCIAMENTO', `Licenciamento ${year()}`, 16_022, -12)]),
    group('CURRENT_IPVA', `IPVA ${year()}`, [
      { ...debit(2, 'IPVA', '3ª parcela', 41_237, 20), quota: 3 },
      { ...debit(3, 'IPVA', '4ª parcela', 41_237, 50), quota: 4 },
    ]),
    group('DEBITS', 'Multas', [fine(4, 'Estacionar em local proibido', 13_016, 8)]),
  ]),
  LIV1A00: batch(5002, []),
  MUL4T04: batch(5003, [
    group('DEBITS', 'Multas', [
      fine(11, 'Transitar em velocidade até 20% acima da máxima', 13_016, 15),
      fine(12, 'Avançar o sinal vermelho', 29_347, 21),
      fine(13, 'Dirigir usando o celular', 29_347, -3),
      fine(14, 'Estacionar em local proibido', 19_523, 34),
    ]),
  ]),
  BLQ2B02: batch(5004, [
    group('LICENCIAMENTO', 'Licenciamento', [debit(21, 'LICENCIAMENTO', `Licenciamento ${year()}`, 16_022, 30)]),
  ]),
});
