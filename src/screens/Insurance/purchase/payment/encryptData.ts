import { cbc } from '@noble/ciphers/aes.js';
import { hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';

import { getSuhaiCreditCardConfig } from '@/config/remoteCardKeys';
import { toBase64 } from '@/utils/base64';

/** No card can be sent as long as the service hasn't said what to encrypt it with. */
export class NoCardKey extends Error {}

/** As the insurer reads it: AES-256 in CBC mode, as base64. */
export const encryptData = async (text: string) => {
  const { encKey, iv } = (await getSuhaiCreditCardConfig()) ?? {};
  if (!encKey || !iv) throw new NoCardKey('Falta a chave para os dados do cartão');
  return toBase64(cbc(hexToBytes(encKey), hexToBytes(iv)).encrypt(utf8ToBytes(text)));
};
