import { pagSeguroPublicKey } from '@/config/cardKeys';
import { getAdyenDefaultPubKey, getCheckoutPublicKeyForState } from '@/config/remoteCardKeys';
import { reportError } from '@/platform/crashReporter';
import { maybeJSONParse } from '@/utils/json';

import type { Refusal } from '../order/readAnswer';
import { GATEWAY_ERROR_MESSAGE } from '../order/texts';
import type { CardEncryptionMessage, CardToEncrypt, EncryptedCard } from './cardMessages';

/** The card can't be sent. Nothing was charged. */
export class CardFailure extends Error {
  constructor(readonly refusal: Refusal) {
    super(refusal.code);
    this.name = 'CardFailure';
  }
}

/** One exchange with the card page. The page gets the cards once it has loaded, and returns them encrypted. */
export const beginEncryption = (cards: CardToEncrypt[], uf: string) => {
  let end: { resolve: (cards: EncryptedCard[]) => void; reject: (error: unknown) => void };
  const promise = new Promise<EncryptedCard[]>((resolve, reject) => {
    end = { resolve, reject };
  });
  const keys = {
    checkoutKey: getCheckoutPublicKeyForState(uf),
    preAuthKey: getAdyenDefaultPubKey(),
    pagSeguroKey: pagSeguroPublicKey,
  };
  const encrypted: EncryptedCard[] = [];
  let isAsked = false;

  const hear = (text: string, send: (text: string) => void) => {
    const message = maybeJSONParse(text) as CardEncryptionMessage | null;
    if (!message?.status && !message?.error) return;
    if (message.status === 'print_data') return;
    if (message.status === 'loading complete') {
      if (isAsked) return;
      isAsked = true;
      cards.forEach((card, creditCardIdentification) =>
        send(JSON.stringify({ ...keys, card, creditCardIdentification })),
      );
      return;
    }
    try {
      // Stored by its position, because an answer that comes twice must not count for another card.
      encrypted[message.creditCardIdentification ?? 0] = readEncryptedCard(message);
      if (cards.every((_, place) => encrypted[place])) end.resolve(encrypted);
    } catch (error) {
      end.reject(error);
    }
  };
  return { encrypted: promise, hear };
};

const readEncryptedCard = ({
  status,
  checkoutData,
  preAuthData,
  pagSeguroData,
}: CardEncryptionMessage): EncryptedCard => {
  const isSaved = status === 'cvv-success';
  if (!isSaved && status !== 'success') throw new CardFailure(PAGE_FAILED);
  const missing = FIELDS.find(([field]) => (!isSaved || field === 'encryptedSecurityCode') && !checkoutData?.[field]);
  if (missing)
    throw new CardFailure({ ...FIELD_MISSING, message: `Por favor, digite novamente ${missing[1]} do cartão.` });
  // The order itself decides: the main gateway may accept a card even if the second one reports errors.
  if (pagSeguroData?.hasErrors) reportError('O segundo gateway apontou erros nos dados de um cartão');
  return {
    checkoutData: textsOf(checkoutData),
    preAuthData: preAuthData && textsOf(preAuthData),
    encryptedCard: pagSeguroData?.encryptedCard ? String(pagSeguroData.encryptedCard) : undefined,
  };
};

type Fields = EncryptedCard['checkoutData'];

const textsOf = (data: CardEncryptionMessage['checkoutData']) =>
  Object.fromEntries(FIELDS.map(([field]) => [field, String(data?.[field] ?? '')])) as Fields;

/** In this order, the person is asked to type a missing field again. */
const FIELDS: [keyof Fields, string][] = [
  ['encryptedExpiryYear', 'o ano de validade'],
  ['encryptedExpiryMonth', 'o mês de validade'],
  ['encryptedSecurityCode', 'o código de segurança'],
  ['encryptedCardNumber', 'o número'],
];

const FIELD_MISSING = {
  code: 'INVALID_CARD_FIELD',
  http: 'NONE',
  name: 'APP detectou que algum dos campos é inválido no cartão de crédito.',
};

export const PAGE_FAILED: Refusal = {
  message: GATEWAY_ERROR_MESSAGE,
  code: 'WEBVIEW_ERROR',
  http: 'NONE',
  name: 'A webview responsável por criptografar os dados do cartão retornou um erro.',
};
