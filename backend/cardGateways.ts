import { Hono } from 'hono';

/**
 * Stand-ins for the two gateways' browser scripts. They have the functions that the card page calls, and really encrypt,
 * with any public key. Nobody has the private key.
 */
export const cardGateways = () =>
  new Hono()
    .get('/card-gateways/adyen.js', (context) => context.body(ADYEN, 200, SCRIPT))
    .get('/card-gateways/pagseguro.js', (context) => context.body(PAG_SEGURO, 200, SCRIPT));

const SCRIPT = { 'Content-Type': 'text/javascript; charset=utf-8' };

/** RSA with the exponent 65537, for at most 245 bytes, with random padding. */
const ENCRYPT = `
function encrypt(modulus, text) {
  var bytes = unescape(encodeURIComponent(text)).slice(0, 245);
  var block = '0002';
  var padding = crypto.getRandomValues(new Uint8Array(253 - bytes.length));
  padding.forEach(function (byte) { block += ('0' + (byte || 1).toString(16)).slice(-2); });
  block += '00';
  for (var i = 0; i < bytes.length; i++) block += ('0' + bytes.charCodeAt(i).toString(16)).slice(-2);
  var message = BigInt('0x' + block);
  var power = message;
  for (var square = 0; square < 16; square++) power = (power * power) % modulus;
  var hex = ((power * message) % modulus).toString(16).padStart(512, '0');
  return btoa(hex.replace(/../g, function (byte) { return String.fromCharCode(parseInt(byte, 16)); }));
}`;

const ADYEN = `(function () {${ENCRYPT}
  window.adyen = {
    createEncryption: function (key) {
      var modulus = BigInt('0x' + key.split('|')[1]);
      return { encrypt: function (record) { return 'adyenjs_0_1_25$' + encrypt(modulus, JSON.stringify(record)); } };
    }
  };
})();`;

/** The key is the Base64 of its DER form. The modulus comes after 33 bytes. */
const PAG_SEGURO = `(function () {${ENCRYPT}
  window.PagSeguro = {
    encryptCard: function (card) {
      var hex = '';
      var der = atob(card.publicKey);
      for (var i = 33; i < 289; i++) hex += ('0' + der.charCodeAt(i).toString(16)).slice(-2);
      var isNamed = card.holder.trim().length > 0;
      var text = [card.number, card.securityCode, card.expMonth, card.expYear, card.holder, Date.now()].join(';');
      return {
        encryptedCard: isNamed ? encrypt(BigInt('0x' + hex), text) : null,
        hasErrors: !isNamed,
        errors: isNamed ? [] : [{ code: 'INVALID_HOLDER', message: 'invalid field \`holder\`' }]
      };
    }
  };
})();`;
