import { moveOrder } from '../backend/orders.ts';
import { expect, expectAccessible, journey, signIn } from './journey';

journey('follows an order from its PIX code to its receipt', async ({ page, backend }) => {
  await signIn(page, backend, 'PED1D21');
  await page.getByRole('tab', { name: /Pedidos/ }).click();
  await page.getByRole('button', { name: /^Ver meus pedidos/ }).click();
  await page.getByRole('button', { name: 'Multa, Em andamento' }).click();

  await expect(page.getByText('PIX copia e cola')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('link', { name: /^Entenda esses prazos/ }).click();
  await expect(page.getByText('1. Análise do Tarvio')).toBeVisible();
  await expectAccessible(page);
  await page.goBack();

  moveOrder(backend, 8001, 'pay');
  await expect(page.getByText('PIX copia e cola')).toBeHidden();
  moveOrder(backend, 8001, 'conclude');
  await expect(page.getByRole('button', { name: 'Ver comprovante' })).toBeVisible();

  await page.getByRole('button', { name: 'Voltar' }).click();
  await page.getByRole('tab', { name: 'Concluídos' }).click();
  await expect(page.getByRole('button', { name: 'Multa, Concluído' })).toHaveCount(2);
  await expectAccessible(page);

  await page.getByRole('button', { name: 'Comprovantes' }).click();
  await expectAccessible(page);
  await page
    .getByRole('button', { name: /^Multas, novo/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'Ampliar documento' }).click();
  await expect(page.locator('canvas').last()).toContainText('Pedido 8001');
});

journey('says that a code was copied only where the browser did so', async ({ page, backend }) => {
  await page.addInitScript(() => {
    const isAllowed = () => sessionStorage.getItem('copies') === 'yes';
    const copy = () => (isAllowed() ? Promise.resolve() : Promise.reject(new DOMException('', 'NotAllowedError')));
    Object.defineProperty(navigator, 'clipboard', { value: { writeText: copy } });
    document.execCommand = () => false;
  });
  await signIn(page, backend, 'PED1D21');
  await page.getByRole('tab', { name: /Pedidos/ }).click();
  await page.getByRole('button', { name: /^Ver meus pedidos/ }).click();
  await page.getByRole('button', { name: 'Multa, Em andamento' }).click();

  const copyCode = page.getByRole('link', { name: 'Copiar código PIX' });
  await copyCode.click();
  await expect(page.getByText(/^0002012658.*5802BR$/)).toBeVisible();
  await expect(page.getByText(/copiado/i)).toBeHidden();
  await page.evaluate(() => sessionStorage.setItem('copies', 'yes'));
  await copyCode.click();
  await expect(page.getByText('Copiado', { exact: true })).toBeVisible();
});
