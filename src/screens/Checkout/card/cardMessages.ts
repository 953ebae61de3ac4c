/** The messages between the app and the card page, as JSON texts. */

/** One card to encrypt. A typed card is sent as a whole. For a saved card, only the security code is sent. */
export type CardToEncrypt =
  | { creditCard: string; nameCreditCard: string; cvv: string; expirationDate: string }
  | { isUsingTokenizedCard: true; cvv: string };

type EncryptedFields = {
  encryptedCardNumber: string;
  encryptedSecurityCode: string;
  encryptedExpiryMonth: string;
  encryptedExpiryYear: string;
};

/** An encrypted card. Only the gateways can read it. */
export type EncryptedCard = {
  /** For the main gateway. For a saved card, it only has the security code. */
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
  /** The kind of failure. The error's full text may include the card's data, so it stays in the page. */
  error?: string;
};
