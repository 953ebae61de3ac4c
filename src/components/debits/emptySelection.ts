import { type Debit, hasDebitsNotInProcess } from '@/api/debits/debits';

/** Whether each of the vehicle's debits is in an order already. */
export const areAllInProcess = (debits: Debit[]) => debits.length > 0 && !hasDebitsNotInProcess(debits);

/** Why a checkout of debits can't go on while nothing is selected. */
export const emptySelectionText = (debits: Debit[]) =>
  areAllInProcess(debits)
    ? 'Todos os débitos do seu veículo já estão em processamento. Acompanhe em Pedidos.'
    : 'Selecione ao menos um débito para realizar o pagamento';
