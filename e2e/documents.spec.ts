import { moveOrder } from '../backend/orders.ts';
import { expect, expectAccessible, journey, PHONE, signIn } from './journey.ts';

journey('buys the vehicle’s document, which is there without a connection, too', async ({ page, backend, context }) => {
  await signIn(page, backend, 'LIV1A00');
  backend.db.users[PHONE]!.featureTags = ['NewCheckout'];
  await page.reload();
  // A card that comes late shows only when the person opens Home again.
  await page.getByRole('tab', { name: 'Veículo' }).click();
  await page.getByText('Renavam', { exact: true }).waitFor();
  await page.getByRole('link', { name: /Documento do Veículo/ }).click();
  await expect(page.getByText(/cobramos o valor de R\$\s9,90/)).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Seguir para o pagamento' }).click();

  await page.getByText('Pix').click();
  await page.getByLabel('Nome completo').fill('Maria Souza');
  for (const field of await page.getByLabel(/CPF/).all()) await field.fill('52998224725'); // oxlint-disable-line no-await-in-loop
  await page.getByLabel(/Email/).fill('maria@exemplo.com');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page.getByRole('button', { name: 'Gerar o PIX' }).click();
  await expect(page.getByText('Recebemos o seu pedido')).toBeVisible();

  await page.goto(new URL('/CrlvDocumentsViewer', page.url()).href);
  await expect(page.getByText('está aguardando o pagamento')).toBeVisible();
  await expectAccessible(page);
  const { id } = backend.db.orders.LIV1A00![0]!;
  moveOrder(backend, id, 'pay');
  await expect(page.getByText('Seu CRLV digital ficará aqui quando estiver pronto')).toBeVisible();
  // The code that is needed without a connection loads as soon as a document is kept.
  const code = Promise.all([page.waitForResponse(/KeptDocuments/), page.waitForResponse(/PdfViewer/)]);
  moveOrder(backend, id, 'conclude');
  await expect(page.getByText('Baixar documento')).toBeVisible();
  await expect(page.locator('canvas')).toContainText('LIV1A00');
  await expectAccessible(page);

  await code;
  await page.getByRole('button', { name: 'Fechar' }).click();
  await context.setOffline(true);
  await page.getByRole('link', { name: /^Documento 20/ }).click();
  // The page that is closing may still have its own canvas.
  await expect(page.locator('canvas').last()).toContainText('LIV1A00');
});

/** Removes functions that only the newest browsers have. */
const FORGET = `
  delete Map.prototype.getOrInsertComputed;
  delete Promise.try;
  delete Promise.withResolvers;
  delete URL.parse;
  delete Uint8Array.fromBase64;
  delete Uint8Array.prototype.toHex;
  delete Math.sumPrecise;
  delete ReadableStream.prototype[Symbol.asyncIterator];
  delete ReadableStream.prototype.values;
`;

journey('opens documents in the browsers of the last years, too', async ({ page, backend }) => {
  await page.addInitScript(FORGET);
  let readers = 0;
  await page.route(/\/pdfWorker-\w+\.js$/, async (route) => {
    const response = await route.fetch();
    readers++;
    await route.fulfill({ response, body: FORGET + (await response.text()) });
  });
  await signIn(page, backend, 'CRV2D24');
  await page.goto(new URL('/CrlvDocumentsViewer', page.url()).href);
  await expect(page.locator('canvas')).toContainText('CRV2D24');
  expect(readers).toBe(1);
  await page.getByRole('link', { name: 'Ampliar documento' }).click();
  await expect(page.locator('canvas').last()).toContainText('CRV2D24');
});

/** A page that is one black picture, as scanners store it. */
const SCANS = {
  CCITTFaxDecode: ['/DecodeParms <</K -1 /Columns 8>>', 'JqL//gAgAg=='],
  JPXDecode: [
    '',
    '/0//UQApAAAAAAAIAAAACAAAAAAAAAAAAAAACAAAAAgAAAAAAAAAAAABDwEB/1IADAAAAAEAAwQEAAH/XAANQICIiJCIiJCIiJD/kAAKAAAAAAAWAAH/k9/4kAgHgICA/9k=',
  ],
};

for (const [filter, [options, picture]] of Object.entries(SCANS)) {
  journey(`shows a scanned document: ${filter}`, async ({ page, backend }) => {
    const data = Buffer.from(picture!, 'base64');
    const draw = 'q 595 0 0 842 0 0 cm /Scan Do Q';
    const body = Buffer.concat([
      Buffer.from(`%PDF-1.5
        1 0 obj <</Type /Catalog /Pages 2 0 R>> endobj
        2 0 obj <</Type /Pages /Kids [3 0 R] /Count 1>> endobj
        3 0 obj <</Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Resources <</XObject <</Scan 5 0 R>>>> /Contents 4 0 R>> endobj
        4 0 obj <</Length ${draw.length}>> stream\n${draw}\nendstream endobj
        5 0 obj <</Subtype /Image /Width 8 /Height 8 /ColorSpace /DeviceGray /BitsPerComponent ${filter === 'JPXDecode' ? 8 : 1}
          /Filter /${filter} ${options} /Length ${data.length}>> stream\n`),
      data,
      Buffer.from('\nendstream endobj trailer <</Root 1 0 R>> startxref 0 %%EOF'),
    ]);
    await page.route('**/crlv-files/*', (route) => route.fulfill({ contentType: 'application/pdf', body }));
    await signIn(page, backend, 'CRV2D24');
    await page.goto(new URL('/CrlvDocumentsViewer', page.url()).href);
    const readMiddle = (canvas: HTMLCanvasElement) => [
      ...canvas.getContext('2d')!.getImageData(canvas.width / 2, canvas.height / 2, 1, 1).data,
    ];
    expect(await page.locator('canvas').evaluate(readMiddle)).toEqual([0, 0, 0, 255]);
  });
}

journey('finds out what the vehicle is worth', async ({ page, backend }) => {
  await signIn(page, backend, 'ABC1D23');
  await page.goto(new URL('/FipeHome', page.url()).href);
  await expectAccessible(page);
  await page.getByRole('button', { name: /1\.4 EVO/ }).click();
  await expect(page.getByText('Últimos 3 meses')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('link', { name: 'Ver histórico' }).click();
  await expect(page.getByRole('heading', { name: String(new Date().getFullYear() - 1) })).toBeVisible();
  await expectAccessible(page);

  await page.goBack();
  await page.goBack();
  await expect(page.getByText('Oi Maria, tudo certo?')).toBeVisible();
});

journey('shows the prices of another version, whose year is asked for', async ({ page, backend }) => {
  await signIn(page, backend, 'ATU3E25');
  await page.goto(new URL('/FipeHome', page.url()).href);
  const choose = async (version: RegExp) => {
    await page.getByRole('button', { name: version }).click();
    await page
      .getByRole('button', { name: /Gasolina/ })
      .first()
      .click();
  };
  await choose(/12V 5p$/);
  await page.getByRole('button', { name: 'Alterar' }).click();
  await choose(/2ª série/);
  await expect(page.getByText(/2ª série/i)).toBeVisible();
  await expect(page.getByText('Últimos 3 meses')).toBeVisible();

  await page.goBack();
  await expect(page.getByText('Oi Maria, tudo certo?')).toBeVisible();
});
