import { moveLoan } from '../backend/loans.ts';
import { expect, expectAccessible, journey, letPass, PHONE, signIn } from './journey.ts';
import { openOffers } from './offers.ts';

journey('BV lends: from its offer over the proposal and the documents to the money', async ({ page, backend }) => {
  await openOffers(page, backend);
  const next = page.getByRole('button', { name: 'Avançar' });
  const choose = async (question: RegExp, answer: string) => {
    await page.getByRole('button', { name: question }).click();
    const named = { name: answer, exact: true };
    await page.getByRole('radio', named).or(page.getByRole('button', named)).click();
    await expect(page.getByRole('dialog')).toBeHidden();
  };

  await page.getByRole('button', { name: /^Banco BV: 36 parcelas/ }).click();
  await page.getByText('Condições da proposta').waitFor();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Escolher proposta' }).click();

  await page.getByLabel(/sua mãe/).fill('Lina Corvale');
  await choose(/sexo/, 'Fem');
  await choose(/estado civil/, 'Casado(a)');
  await choose(/profissão atual/, 'Enfermeira');
  await choose(/nesse trabalho/, 'Entre 1 e 2 anos');
  await page.getByLabel(/patrimônio/).fill('5000000');
  await expectAccessible(page);
  await next.click();

  await choose(/tipo de documento/, 'CNH');
  await page.getByLabel('Qual é o número do documento?').fill('01234567890');
  await page.getByLabel(/emitido o documento/).fill('18042016');
  await choose(/estado foi emitido/, 'São Paulo');
  await page.getByLabel(/órgão emissor/).fill('SSP');
  await choose(/nacionalidade/, 'Brasileira');
  await choose(/estado você nasceu/, 'RIO DE JANEIRO');
  await choose(/cidade você nasceu/, 'Niterói');
  await expectAccessible(page);
  await next.click();

  await page.getByLabel('Qual é o CEP?').fill('01310100');
  await page.getByLabel('Qual é o Número?').fill('156');
  await expect(page.getByLabel(/Qual é a cidade/)).toHaveValue('São Paulo');
  await next.click();

  await choose(/seu banco/, 'Banco da Serra');
  await page.getByLabel(/número da agência/).fill('1878');
  await page.getByLabel('Dígito da agência').fill('1');
  await page.getByLabel(/número da conta/).fill('1881018');
  await page.getByLabel('Dígito da conta').fill('8');
  await choose(/tipo da conta/, 'Corrente');
  await next.click();

  await expect(page.getByText('Rua das Palmeiras')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await page.getByRole('heading', { name: 'Analisando sua proposta' }).waitFor();
  await expectAccessible(page);

  const openOrder = async () => {
    await page.goto(new URL('/OrdersList', page.url()).href);
    await page.getByRole('button', { name: /^Empréstimo com garantia/ }).click();
  };
  moveLoan(backend, PHONE, 'advance');
  backend.settle();
  await openOrder();
  await page.getByRole('heading', { name: 'Crédito aprovado!' }).waitFor();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Enviar' }).click();
  for (const document of ['Documento de identificação', 'Documento do Veículo']) {
    /* oxlint-disable no-await-in-loop -- one document after the other */
    await page.getByRole('button', { name: `${document}: Anexar documento` }).click();
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Continuar' }).click();
    await (await chooser).setFiles({ name: 'foto.pdf', mimeType: 'application/pdf', buffer: Buffer.from('pdf') });
    await page.getByRole('button', { name: `${document}: Trocar` }).waitFor();
    /* oxlint-enable no-await-in-loop */
  }
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Confirmar e enviar' }).click();
  await page.getByText(/^Seus documentos foram enviados/).waitFor();
  await expectAccessible(page);

  moveLoan(backend, PHONE, 'advance');
  backend.settle();
  await page.goto(new URL('/OrdersList', page.url()).href);
  await page.getByRole('tab', { name: 'Concluídos' }).click();
  await page.getByRole('button', { name: /^Empréstimo com garantia/ }).click();
  await expect(page.getByText('Dinheiro pago')).toBeVisible();
});

journey('an offer that BV has made for one CPF is never proposed for another', async ({ page, backend }) => {
  await signIn(page, backend, 'EMP1A29');
  await page.getByRole('tab', { name: 'Início' }).waitFor();
  await page.goto(new URL('/BvBankStack', page.url()).href);
  const press = (name: string | RegExp) => page.getByRole('button', { name }).click();
  const choose = async (question: RegExp, answer: string) => {
    await press(question);
    await page
      .getByRole('radio', { name: answer })
      .or(page.getByRole('button', { name: answer, exact: true }))
      .click();
    await expect(page.getByRole('dialog')).toBeHidden();
  };
  const cpf = page.getByLabel('Qual é seu CPF?');

  await press('Simular empréstimo');
  await cpf.fill('52998224725');
  for (const consent of [/^Autorizo/, /^Declaro/]) await page.getByRole('checkbox', { name: consent }).click(); // oxlint-disable-line no-await-in-loop
  await press('Avançar');
  await choose(/marca/, 'TOYOTA');
  await choose(/modelo/, 'Hilux');
  await choose(/^Qual é o tipo/, 'Manual');
  await choose(/versão/, 'Hilux 2.0 Manual');
  await choose(/combustível/, 'Diesel');
  await choose(/no seu nome/, 'Sim');
  await press('Avançar');
  await page.getByLabel('De quanto você precisa?').fill('2000000');
  await choose(/parcelas quer pagar/, '36x');
  await press('Avançar');
  await press(/^Banco BV: 36 parcelas/);
  await page.getByRole('button', { name: 'Enviar' }).waitFor();

  await page.evaluate(() => history.go(-4));
  await cpf.fill('11122233396');
  await page.evaluate(() => history.go(4));
  await letPass(page, 1000);
  await expect(page.getByRole('heading', { name: 'Vamos começar!' })).toBeVisible();
  await expect(cpf).toHaveValue('111.222.333-96');
});
