/** What the app and the card page say to each other, as JSON texts. */

/** One card to encrypt: a typed one whole, of a saved one the security code alone. */
export type CardToEncrypt =
  | { creditCard: string; nameCreditCard: string; cvv: string; expirationDate: string }
  | { isUsingTokenizedCard: true; cvv: string };

type EncryptedFields = {
  encryptedCardNumber: string;
  encryptedSecurityCode: string;
  encryptedExpiryMonth: string;
  encryptedExpiryYear: string;
};

/** A card as only the gateways can read it. */
export type EncryptedCard = {
  /** For the main gateway. Of a saved card only the security code is there. */
  checkoutData: EncryptedFields;
  preAuthData?: EncryptedFields;
  /** For the second gateway. */
  encryptedCard?: string;
};

export type CardEncryptionMessage = {
  status?: 'loading complete' | 'success' | 'cvv-success' | 'print_data';
  checkoutData?: Partial<Record<keyof EncryptedFields, unknown>>;
  preAuthData?: Partial<Record<keyof EncryptedFields, unknown>>;
  pagSeguroData?: { encryptedCard?: unknown; hasErrors?: unknown; errors?: unknown };
  creditCardIdentification?: number;
  /** The kind of failure. Its words may quote the card, so they stay in the page. */
  error?: string;
};
