import { LOCAL_BACKEND } from '@/platform/localBackend';

/**
 * The page that encrypts cards with the gateways' own scripts. It shows nothing, sends nothing, and is gone with the
 * payment. Keys and cards come to it in messages, so nothing is ever written into its script.
 */
export const getPaymentWebview = () => `<!doctype html>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; script-src 'unsafe-inline' ${scripts()
  .map((address) => /^[^/]+\/\/[^/]+/.exec(address)?.[0])
  .join(' ')}">
${scripts()
  .map((address) => `<script src="${address.replaceAll('"', '%22')}"></script>`)
  .join('\n')}
<script>${ENCRYPT}</script>`;

/** The main gateway's, which gives `adyen`, and the second one's, which gives `PagSeguro`. */
const scripts = () => [
  process.env.EXPO_PUBLIC_ADYEN_SCRIPT_URL ?? `${here()}/card-gateways/adyen.js`,
  process.env.EXPO_PUBLIC_PAG_SEGURO_SCRIPT_URL ?? `${here()}/card-gateways/pagseguro.js`,
];

/** Where one host serves both, the local back end is the app's own. */
const here = () => LOCAL_BACKEND || location.origin;

/** Written for any browser that a phone may have. */
const ENCRYPT = `
(function () {
  var app = window.ReactNativeWebView;

  function answer(message, origin) {
    var text = JSON.stringify(message);
    if (app) app.postMessage(text);
    else window.parent.postMessage(text, origin);
  }

  function encryptFields(key, card, time) {
    var cipher = window.adyen.createEncryption(key, {});
    var encrypted = { encryptedSecurityCode: cipher.encrypt({ cvc: card.cvv, generationtime: time }) };
    if (card.isUsingTokenizedCard) return encrypted;
    encrypted.encryptedCardNumber = cipher.encrypt({ number: card.creditCard, generationtime: time });
    encrypted.encryptedExpiryMonth = cipher.encrypt({ expiryMonth: card.month, generationtime: time });
    encrypted.encryptedExpiryYear = cipher.encrypt({ expiryYear: card.year, generationtime: time });
    return encrypted;
  }

  function encryptCardData(event) {
    // On a phone the app's messages have no source; in a browser they come from the window around this one.
    if (app ? event.source : event.source !== window.parent) return;
    var origin = event.origin;
    try {
      var request = JSON.parse(event.data);
      var card = request.card;
      var time = new Date().toISOString();
      if (card.isUsingTokenizedCard) {
        answer({ status: 'cvv-success', checkoutData: encryptFields(request.checkoutKey, card, time) }, origin);
        return;
      }
      card.month = card.expirationDate.split('/')[0];
      card.year = '20' + card.expirationDate.split('/')[1];
      answer({
        status: 'success',
        checkoutData: encryptFields(request.checkoutKey, card, time),
        preAuthData: encryptFields(request.preAuthKey, card, time),
        pagSeguroData: window.PagSeguro.encryptCard({
          publicKey: request.pagSeguroKey,
          holder: card.nameCreditCard,
          number: card.creditCard,
          expMonth: card.month,
          expYear: card.year,
          securityCode: card.cvv
        }),
        creditCardIdentification: request.creditCardIdentification
      }, origin);
    } catch (error) {
      // Its message may quote the card.
      answer({ error: String(error && error.name) }, origin);
    }
  }

  document.addEventListener('message', encryptCardData);
  window.addEventListener('message', encryptCardData);
  // Whoever listens learns no more than that the page is there.
  window.addEventListener('load', function () { answer({ status: 'loading complete' }, '*'); });
})();
`;
