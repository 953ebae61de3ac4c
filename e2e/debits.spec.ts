import type { Page } from '@playwright/test';

import { expect, expectAccessible, journey, signIn } from './journey.ts';

const LOADING = 'Carregando seus débitos';
const NOTHING_OWED = 'Nenhuma multa nem imposto pra pagar!';

/** What Home shows for each vehicle, with the total of its debits. */
const SITUATIONS: [plate: string, texts: string[]][] = [
  ['LIV1A00', ['VW - GOL 1.6', NOTHING_OWED]],
  ['ABC1C34', ['ABC 1C34', NOTHING_OWED]],
  ['MUL4T04', ['Ver mais', 'R$ 912,33']],
  ['ABC1D23', ['Venceu em', '3ª parcela', 'Serviço Tarvio Licenciamento', 'R$ 1.155,02']],
  ['BLQ2B02', ['Estacionar em local proibido', 'R$ 330,28']],
  ['PRC6C17', ['Em processamento', 'R$ 130,16']],
  ['PSH7D07', ['Estacionar em local proibido', 'R$ 130,16']],
  ['POL8D08', ['Avançar o sinal vermelho', 'R$ 293,47']],
  ['ERR5D00', ['Detran fora do ar']],
  ['FAL9F09', ['Ops! Algo deu errado…']],
];

for (const [plate, texts] of SITUATIONS) {
  journey(`Home says what is true of ${plate}, from the first moment on`, async ({ page, backend }) => {
    const { lateDebits, outages, remoteConfig } = backend.db;
    if (lateDebits[plate]) lateDebits[plate].seconds = 1;
    Object.assign(remoteConfig.remote_config as object, { async_pooling_interval_in_millis: 5001 });
    // Debits that are ready come by the one address, and late ones by the other.
    const debits = ['/v2', '/v3'].map((version) => backend.hold(`${version}/car/license-plate/*`));
    const shown = await watchFor(page, LOADING, NOTHING_OWED);

    await signIn(page, backend, plate);
    await expect.poll(shown).toEqual([LOADING]);
    for (const answer of debits) answer.release();
    for (const text of texts) await expect(page.getByText(text).last()).toBeVisible(); // oxlint-disable-line no-await-in-loop
    expect(await shown()).toEqual(texts.includes(NOTHING_OWED) ? [LOADING, NOTHING_OWED] : [LOADING]);
    await expectAccessible(page);

    if (!outages[plate]) return;
    delete outages[plate];
    backend.settle();
    await page.getByRole('button', { name: 'Tentar de novo' }).click();
    await expect(page.getByText(NOTHING_OWED)).toBeVisible();
  });
}

/** Looks at every frame, from the next page on. Keeps which of the texts and labels were shown, in that order. */
const watchFor = async (page: Page, ...wanted: string[]) => {
  await page.addInitScript((texts) => {
    const shown = new Set<string>();
    Object.assign(window, { shown });
    const look = () => {
      for (const text of texts) {
        if (document.body?.innerText.includes(text) || document.querySelector(`[aria-label="${text}"]`))
          shown.add(text);
      }
      requestAnimationFrame(look);
    };
    look();
  }, wanted);
  return () => page.evaluate(() => [...(window as unknown as { shown: Set<string> }).shown]);
};
