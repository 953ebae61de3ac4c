import { expirationDate, number } from 'card-validator';

import { sendEventAndBraze } from '@/analytics/analytics';

/** The checks of a card as its fields hold it: the number in groups of four, the expiry as "MM/AA". */
export const creditCardValidators = {
  creditCardNumber: (text: string) => {
    const isValid = /^[\d ]{17,19}$/.test(text.trim()) && number(text).isValid;
    if (!isValid) {
      sendEventAndBraze('CARTAO_NUMERO_INCORRETO');
    }
    return isValid;
  },
  expirationDate: (text: string) => /^[\d/]{5}$/.test(text) && expirationDate(text).isValid,
};
