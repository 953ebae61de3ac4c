import { type Debit, hasDebitsNotInProcess } from '@/api/debits/debits';

/** True if each of the vehicle's debits is already in an order. */
export const areAllInProcess = (debits: Debit[]) => debits.length > 0 && !hasDebitsNotInProcess(debits);

/** Explains why a checkout of debits can't continue while nothing is selected. */
export const emptySelectionText = (debits: Debit[]) =>
  areAllInProcess(debits)
    ? 'Todos os débitos do seu veículo já estão em processamento. Acompanhe em Pedidos.'
    : 'Selecione ao menos um débito para realizar o pagamento';
