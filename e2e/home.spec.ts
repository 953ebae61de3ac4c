import { expect, journey, letPass, signIn } from './journey.ts';

journey('an order to pay is on Home, though its list came late and failed at first', async ({ page, backend }) => {
  const list = backend.hold('/orders');
  backend.faults.push({ method: 'GET', path: '/orders', status: 404, times: 1 });
  await signIn(page, backend, 'PED1D21');
  await page.getByText('Último pagamento').waitFor();
  await letPass(page, 1000);

  const price = page.getByText('Valor do veículo pela Fipe');
  const place = await price.boundingBox();
  list.release();
  const order = page.getByText(/^Falta pagar/);
  await order.waitFor();
  expect(await price.boundingBox()).toEqual(place);

  // When Home appears again, the order is in its own place, above the vehicle.
  await page.getByRole('tab', { name: 'Veículo' }).click();
  await page.getByRole('tab', { name: 'Início' }).click();
  await expect(order).toBeInViewport();
});
