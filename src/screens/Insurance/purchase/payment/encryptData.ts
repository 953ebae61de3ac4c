import { cbc } from '@noble/ciphers/aes.js';
import { hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';

import { getSuhaiCreditCardConfig } from '@/config/remoteCardKeys';
import { toBase64 } from '@/utils/base64';

/** Some data were missing, so nothing was sent. The error's text tells the person what, and they can try again. */
export class NothingSent extends Error {}

/** Encrypts a text as the insurer needs it: AES-256 in CBC mode, as base64. */
export const encryptData = async (text: string) => {
  const { encKey, iv } = (await getSuhaiCreditCardConfig()) ?? {};
  if (!encKey || !iv) {
    throw new NothingSent(
      'Não conseguimos proteger os dados do seu cartão, e nada foi enviado. Tente de novo mais tarde ou pague por boleto.',
    );
  }
  return toBase64(cbc(hexToBytes(encKey), hexToBytes(iv)).encrypt(utf8ToBytes(text)));
};
