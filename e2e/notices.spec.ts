import { moveOrder } from '../backend/orders.ts';
import { expect, expectAccessible, journey, signIn } from './journey';

journey('a notice tells what became of an order, and is deleted', async ({ page, backend }) => {
  await signIn(page, backend, 'PED1D21');
  moveOrder(backend, 8001, 'pay');
  backend.settle();
  await page.getByRole('button', { name: 'Avisos, 1 novo' }).click();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Conferir agora' }).click();

  await page.getByRole('button', { name: 'Novo, Pagamento confirmado, Pedido nº 8001' }).click();
  await expect(page.getByText(/^Recebemos o seu pagamento/)).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Voltar' }).click();

  // Waits until the list accepts presses again.
  await page.getByRole('button', { name: /^Lido, Pagamento confirmado/ }).click({ trial: true });
  const { x, y } = (await page.getByText('Pedido nº 8001').last().boundingBox())!;
  await page.mouse.move(x + 150, y);
  await page.mouse.down();
  await page.mouse.move(x, y, { steps: 5 });
  await page.mouse.up();
  await expectAccessible(page);
  await page.getByRole('button', { name: /^Confirmar a exclusão/ }).click();
  await expect(page.getByText('Nenhum Aviso')).toBeVisible();
  // At this moment, the message about the deletion slides over the button.
  await page.getByRole('button', { name: 'Fechar' }).press('Enter');
  await expect(page.getByRole('button', { name: 'Avisos', exact: true })).toBeVisible();
});

journey('who has paid an instalment of the IPVA programs the next ones', async ({ page, backend }) => {
  await signIn(page, backend, 'PED1D21');
  await page.getByRole('tab', { name: /Pedidos/ }).click();
  await page.getByRole('button', { name: /^Ver meus pedidos/ }).click();
  await page.getByRole('button', { name: 'IPVA, Em andamento' }).click();
  await page.getByRole('button', { name: 'Programar' }).click();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Começar' }).click();
  await page.getByRole('textbox', { name: 'E-mail' }).fill('maria@exemplo.com.br');
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Salvar' }).click();
  await page.getByRole('radio', { name: /^Boleto/ }).click();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Finalizar' }).click();
  await expect(page.getByText('Pagamento programado')).toBeVisible();
  await expectAccessible(page);
  await page.goBack();
  await expect(page.getByText('Parcela programada')).toBeVisible();
  await page.goForward();

  await page.getByRole('button', { name: 'Acompanhar pedido' }).click();
  await expect(page.getByText('Parcela programada')).toBeVisible();
  await page.getByRole('button', { name: 'Voltar' }).click();
  await expect(page.getByRole('button', { name: 'IPVA, Em andamento' })).toBeVisible();
});
