import { moveLoan } from '../backend/loans.ts';
import { expect, expectAccessible, journey, PHONE } from './journey.ts';
import { openOffers } from './offers.ts';

const PHOTO = {
  name: 'foto.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
};

journey('a loan from SIM, from the offer to the money', async ({ page, backend, context }) => {
  await page.addInitScript(openFilesAsSafari);
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: -23.5, longitude: -46.6 });
  await openOffers(page, backend);
  const press = (name: string | RegExp) => page.getByRole('button', { name }).click();
  const choose = async (question: RegExp, answer: string) => {
    await press(question);
    await page.getByText(answer, { exact: true }).last().click();
  };

  await press(/^Empréstimo SIM: 36 parcelas/);
  await page.getByText('Condições da proposta').waitFor();
  await expectAccessible(page);
  await press('Ver detalhes da proposta');
  await page.getByText('Custo total do empréstimo').waitFor();
  await expectAccessible(page);
  await page.goBack();
  await press('Escolher proposta');

  await page.getByLabel(/nome completo da sua mãe/).fill('Lina Beatriz Corvale');
  await choose(/gênero/, 'Fem');
  await choose(/estado civil/, 'Casado(a)');
  await choose(/profissão atual/, 'Enfermeira');
  await page.getByLabel(/patrimônio/).fill('1000000');
  await press('Avançar');

  await page.getByLabel('Qual é o número do seu RG?').fill('181881818');
  await page.getByLabel('Quando foi emitido o documento?').fill('18042016');
  await choose(/estado foi emitido/, 'São Paulo');
  await page.getByLabel('Qual é o órgão emissor?').fill('SSP');
  await choose(/estado você nasceu/, 'Rio de Janeiro');
  await choose(/cidade você nasceu/, 'Niterói');
  await press('Avançar');

  await page.getByLabel('Qual é o CEP?').fill('01310100');
  await page.getByLabel('Qual é o Número?').fill('156');
  await press('Avançar');

  await choose(/seu banco/, 'Banco da Serra');
  await page.getByLabel('Qual é o número da agência?').fill('1878');
  await page.getByLabel('Qual é o número da conta?').fill('1881018');
  await page.getByLabel('Dígito').fill('8');
  await press('Avançar');

  await page.getByText('c/c 1881018-8').waitFor();
  const [kept, ofSession] = await page.evaluate(() => [localStorage, sessionStorage].map((one) => JSON.stringify(one)));
  expect(ofSession).toContain('Lina Beatriz Corvale');
  expect(kept).not.toMatch(/Corvale|18042016|SSP|01310100/);
  await expectAccessible(page);
  await press('Criar proposta');
  await page.getByText('Sua proposta de empréstimo foi criada').waitFor();
  await expectAccessible(page);

  await press('Receber código via SMS');
  await expect.poll(() => backend.db.simCodes[PHONE]).toBeDefined();
  await expectAccessible(page);
  await page.getByLabel('Código de 5 dígitos').fill(backend.db.simCodes[PHONE]!.code);
  await page.getByText('• Documento do veículo (CRLV)').waitFor();
  await expectAccessible(page);

  const attach = async (title: string, button: string) => {
    await press(`${title}: ${button}`);
    const chooser = page.waitForEvent('filechooser');
    await press('Continuar');
    await (await chooser).setFiles(PHOTO);
    await page.getByRole('button', { name: `${title}: Excluir` }).waitFor();
  };
  await press('Enviar');
  await attach('Frente do documento', 'Enviar documento');
  await attach('Verso do documento', 'Enviar documento');
  await attach('Impresso ou digital', 'Enviar documento');
  await expectAccessible(page);
  await press('Confirmar e enviar');

  await page.getByText('• Foto do motor do veículo').waitFor();
  await press('Enviar');
  await attach('Foto do motor', 'Enviar foto');
  await attach('Foto da traseira', 'Enviar foto');
  await press('Confirmar e enviar');

  await press('Continuar para assinatura');
  await attach('Selfie para assinatura', 'Enviar foto');
  await page.getByText('Abra as Condições de Contratação antes de assinar.').waitFor();
  await page.getByRole('link', { name: 'Condições de Contratação' }).click();
  await page.frameLocator('iframe').getByText('Valor a receber: R$ 20.000,00').waitFor();
  await page.goBack();
  await page.getByRole('checkbox').click();
  await expectAccessible(page);
  await press('Confirmar e enviar');
  await page.getByText(/está sendo analisada pelo Empréstimo SIM/).waitFor();

  moveLoan(backend, PHONE, 'conclude');
  backend.settle();
  await page.reload();
  await expect(page.getByRole('button', { name: 'Baixar app do SIM' })).toBeVisible();
});

/** Safari soon forgets a press. Here a file field opens only in the press itself. */
const openFilesAsSafari = () => {
  for (const way of ['click', 'showPicker'] as const) {
    const open = HTMLInputElement.prototype[way];
    HTMLInputElement.prototype[way] = function openInPress() {
      if (event?.type === 'click') open.call(this);
    };
  }
};
