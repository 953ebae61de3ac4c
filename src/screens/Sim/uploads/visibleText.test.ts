/*
 * Checks which differences between two contracts `visibleText` ignores, and which it must keep
 * because they change what the person agrees to.
 */
import { visibleText } from './visibleText';

const CONTRACT =
  '<title>Contrato</title><p>Emitido em 03/05/2026 às 14:35:07. Valor: <b>R$&nbsp;15.000,00</b> em 24x</p>';

// Each row changes the contract in one respect and says whether it must still count as the same.
it.each([
  ['the time of day', (text: string) => text.replace('14:35:07', '9h02'), true],
  [
    'how it is laid out',
    (text: string) => `<head><style>p { top: 1px }</style></head>\n${text.replace('<b>', '<b id="7">\n')}<!-- 2 -->`,
    true,
  ],
  ['the day', (text: string) => text.replace('03/05', '04/05'), false],
  ['an amount', (text: string) => text.replace('15.000', '10.000'), false],
  ['the instalments', (text: string) => text.replace('24x', '36x'), false],
])('tells a contract from another that differs in %s only where that matters', (_, change, isSame) => {
  expect(visibleText(change(CONTRACT)) === visibleText(CONTRACT)).toBe(isSame);
});
