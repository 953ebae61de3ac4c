import { moveInsurance } from '../backend/insurance.ts';
import { expect, expectAccessible, journey, signIn } from './journey.ts';

journey('a saved quotation leads to its plans, and by card to the proposal', async ({ page, backend }) => {
  journey.slow();
  await signIn(page, backend, 'COT9I37');
  await page.getByRole('tab', { name: 'Início' }).waitFor();
  await page.goto(new URL('/MultiInsuranceStackScreen', page.url()).href);
  const press = (name: string | RegExp) => page.getByRole('button', { name }).click();

  await press('Cotar seguro');
  const drawer = page.getByRole('dialog');
  await drawer.getByText('529.982.247-25').waitFor();
  await expectAccessible(page);
  await drawer.getByRole('button', { name: 'Cotar seguro' }).click();
  await page.getByText('Plano Completo').waitFor();
  await expectAccessible(page);
  await press(/^Plano Completo/);
  await page.getByText('Ver condições gerais do seguro').waitFor();
  await expectAccessible(page);
  await press('Ir para contratação');
  await page.getByLabel('Qual é o CEP?').waitFor();
  await expectAccessible(page);
  await press('Avançar');
  await page.getByText('Escolha a forma de pagamento').waitFor();
  await expectAccessible(page);
  await press(/^Cartão de crédito/);
  await page.getByRole('radio', { name: /^3x/ }).click();
  await expectAccessible(page);
  await press('Continuar');
  await page.getByLabel('Número do cartão*').fill('4111111111111111');
  await page.getByLabel('Nome do titular do cartão*').fill('MARIA SOUZA');
  await page.getByLabel('Validade*').fill('1231');
  await page.getByRole('textbox', { name: 'Cód. Segurança*' }).fill('123');
  await press('Continuar');
  await page.getByText('Resumo dos valores').waitFor();
  await expectAccessible(page);
  await press('Confirmar');
  await page.getByText('Seu pedido foi enviado para análise da seguradora').waitFor();
  await expectAccessible(page);

  // Nothing that the browser leads back to can be sent again.
  await page.goBack();
  await page.getByRole('heading', { name: 'Esta contratação já terminou' }).waitFor();
  await press('Ir para Serviços');
  await expect(page.getByRole('tab', { name: 'Serviços', selected: true })).toBeVisible();
});

journey('an ordered insurance leads from the inspection to its policy', async ({ page, backend }) => {
  journey.slow();
  await signIn(page, backend, 'APO8H36');
  const move = (name: string) => moveInsurance(backend, '8361', name);
  const openOrder = async () => {
    await page.reload();
    await page.getByRole('button', { name: /^Seguro Suhai/ }).click();
  };
  move('sendPhotoLink');
  await page.getByRole('tab', { name: 'Serviços' }).click();
  await openOrder();
  await page.getByRole('button', { name: 'Enviar fotos' }).waitFor();
  await expectAccessible(page);

  move('accept');
  await page.getByRole('button', { name: 'Voltar' }).click();
  await openOrder();
  await page.getByText('Código de barras do boleto').waitFor();
  await expectAccessible(page);

  move('pay');
  await page.getByRole('button', { name: 'Voltar' }).click();
  await page.reload();
  await page.getByRole('link', { name: 'Meu seguro' }).click();
  await page.getByText('Telefones para atendimento 24h').waitFor();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Ver boletos' }).click();
  await page.getByText('Pago').waitFor();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Voltar' }).click();
  await page.getByRole('button', { name: 'Ver minha apólice' }).click();
  await expect(page.locator('canvas').last()).toContainText('Pedido 8361');
});
