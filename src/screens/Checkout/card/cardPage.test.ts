import { run, tell } from '@test/webView';

import { beginEncryption } from './cardEncryption';
import { getPaymentWebview } from './cardPage';

// Encrypted text is random: now and then it contains any three digits. So this code is longer than a real one.
const typed = { creditCard: '4556360000000115', nameCreditCard: 'MARIA', cvv: '9876543', expirationDate: '12/31' };

/** Opens the page in a browser's frame. It gets messages from any sender, and answers the window around it. */
const openInFrame = async () => {
  const answers: { text: string; origin: string }[] = [];
  const parent = { postMessage: (text: string, origin: string) => answers.push({ text, origin }) };
  const page = Object.assign(new EventTarget(), { parent });
  await run(getPaymentWebview(), page);
  expect(answers.splice(0)).toEqual([{ text: '{"status":"loading complete"}', origin: '*' }]);
  // With WebRTC, a script could send the card to somebody else.
  const [frame] = (page as unknown as { frames: object[] }).frames;
  expect(() => Object.assign(frame!, { RTCPeerConnection: EventTarget })).toThrow(TypeError);
  const send = (data: string, source: unknown = parent) => tell(page, data, source, 'https://app.tarvio');
  return { answers, send };
};

it('encrypts for the window around it alone, and gives nothing of the card back', async () => {
  const { answers, send } = await openInFrame();
  const { encrypted, hear } = beginEncryption([typed, { ...typed, cvv: '111' }], 'SP');
  const requests: string[] = [];
  hear('{"status":"loading complete"}', (text) => requests.push(text));
  hear('{"status":"loading complete"}', (text) => requests.push(text));
  expect(requests).toHaveLength(2);

  send(requests[0]!, {});
  expect(answers).toEqual([]);

  // The second card comes first, and the first one comes twice.
  for (const request of [requests[1]!, requests[0]!, requests[0]!]) send(request);
  expect(new Set(answers.map(({ origin }) => origin))).toEqual(new Set(['https://app.tarvio']));
  expect(JSON.stringify(answers)).not.toMatch(/4556360000000115|9876543|MARIA|12\/31/);
  for (const { text } of answers) hear(text, () => undefined);
  const cards = await encrypted;
  expect(cards).toHaveLength(2);
  expect(cards[1]!.checkoutData.encryptedCardNumber).toBe(
    JSON.parse(answers[0]!.text).checkoutData.encryptedCardNumber,
  );
});

it.each([
  ['the first of two', { encryptedExpiryYear: '', encryptedCardNumber: '' }, /o ano de validade/],
  ['the number', { encryptedCardNumber: false }, /o número/],
])('asks again for what came back empty: %s', async (_, missing, text) => {
  const { encrypted, hear } = beginEncryption([typed], 'SP');
  const fields = {
    encryptedCardNumber: 'n',
    encryptedSecurityCode: 's',
    encryptedExpiryMonth: 'm',
    encryptedExpiryYear: 'y',
  };
  hear('nada', () => undefined);
  hear('{"status":"print_data"}', () => undefined);
  hear(JSON.stringify({ status: 'success', checkoutData: { ...fields, ...missing } }), () => undefined);
  await expect(encrypted).rejects.toMatchObject({
    refusal: { code: 'INVALID_CARD_FIELD', message: expect.stringMatching(text) },
  });
});
