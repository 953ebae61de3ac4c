import type { Partner } from '@/api/loans/refi';
import type { Terms } from '@/api/openProposals';
import { numberToReal } from '@/utils/money';

import { lenderNames } from './loanFigures';

/** A loan in words: "Creditas, R$ 20.000,00 em 36x". */
export const loanInWords = ({ partner, amount, installment }: Terms) => {
  const [reais] = [amount].flat();
  const sum = reais === undefined ? '' : numberToReal(Number(reais));
  const split = installment === undefined ? '' : `em ${String(installment)}x`;
  return [lenderNames[partner as Partner], [sum, split].filter(Boolean).join(' ')].filter(Boolean).join(', ');
};
