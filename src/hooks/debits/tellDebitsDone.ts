import { sendEventAndBraze, setUserPropertiesBraze } from '@/analytics/analytics';
import type { DebitsDTO } from '@/api/debits/debits';
import { dateTimeFormatter } from '@/utils/dates';

/** Tells the analytics services that the debits are there, and when the IPVA's last listed instalment is due. */
export const tellDebitsDone = ({ debits_groups }: DebitsDTO) => {
  const ipva = debits_groups.find(({ type }) => type === 'CURRENT_IPVA')?.debits ?? [];
  const quotas = ipva.filter(({ quota }) => quota !== 0 && quota !== 9).map(({ quota = 0 }) => quota);
  const last = ipva.findLast(({ quota = 0 }) => quota === Math.max(...quotas));
  if (last?.dueDate) {
    // The service reads a day in Greenwich.
    setUserPropertiesBraze('VENCIMENTO_PROXIMA_PARCELA', new Date(dateTimeFormatter(last.dueDate, 'yyyy-MM-dd')));
  }
  sendEventAndBraze('DEBITS_DONE');
};
