import { moveLoan } from '../backend/loans.ts';
import { expect, expectAccessible, journey, PHONE } from './journey.ts';
import { openOffers } from './offers.ts';

journey('an offer of Creditas becomes a loan, and its money comes', async ({ page, backend }) => {
  await openOffers(page, backend, 'AUTONOMO');
  const press = (name: string | RegExp) => page.getByRole('button', { name }).click();

  await press(/^Creditas: 36 parcelas/);
  await page.getByText('Condições da proposta').waitFor();
  await expectAccessible(page);
  await press('Escolher proposta');

  await press(/^Qual a sua profissão/);
  await page.getByText('Motorista de Aplicativo').click();
  await press(/^Há quanto tempo/);
  await page.getByRole('radio', { name: 'Entre 2 e 3 anos' }).click();
  await expectAccessible(page);
  await press('Avançar');

  await page.getByText('São Paulo / SP').waitFor();
  await expectAccessible(page);
  await press('Avançar');
  await page.getByRole('heading', { name: 'Analisando sua proposta' }).waitFor();
  await expectAccessible(page);
  // After sending, the person can't go back to the form.
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Serviços' })).toHaveAttribute('aria-selected', 'true');

  moveLoan(backend, PHONE, 'advance');
  backend.settle();
  /** The lender takes the next step, and the person opens their order. */
  const goOn = async (text: string) => {
    moveLoan(backend, PHONE, 'advance');
    backend.settle();
    await page.goto(new URL('/RefiServiceStackScreen/RefiLoanTimelineScreen', page.url()).href);
    await page.getByText(text).filter({ visible: true }).first().waitFor();
  };

  await goOn('Envio de fotos do veículo');
  await expectAccessible(page);
  const inspection = page.waitForEvent('popup');
  await press('Tirar fotos');
  expect((await inspection).url()).toContain('/outside/Vistoria%20Creditas');
  await (await inspection).close();

  await goOn('Envio de documentos');
  await press('Enviar');
  for (const name of ['Documento de identificação', 'Comprovante de residência', 'Comprovante de renda']) {
    /* oxlint-disable no-await-in-loop -- one after another */
    await press(`${name}: Anexar documento`);
    const choice = page.waitForEvent('filechooser');
    await press('Continuar');
    await (await choice).setFiles({ name: `${name}.jpg`, mimeType: 'image/jpeg', buffer: Buffer.from('foto') });
    await page.getByRole('button', { name: `${name}: Trocar` }).waitFor();
    /* oxlint-enable no-await-in-loop */
  }
  await expectAccessible(page);
  await press('Confirmar e enviar');
  await page.getByText(/^Seus documentos estão sendo analisados/).waitFor();

  await goOn('Assinatura digital do contrato');
  await goOn('Agora é só esperar o recebimento do dinheiro.');
  await expectAccessible(page);
  await goOn('Baixe o app da Creditas');
  expect(backend.db.loans[PHONE]).toMatchObject({ status: 'CONCLUIDO', approvedAmount: 20_000 });
});
