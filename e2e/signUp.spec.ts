import { expect, expectAccessible, journey, PHONE } from './journey.ts';

journey('a new person signs up and sees what the vehicle owes', async ({ page, backend }) => {
  const next = page.getByRole('button', { name: 'Próximo' });

  await page.getByRole('button', { name: 'Começar' }).waitFor();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Começar' }).click();

  await page.getByLabel('DDD').fill('11');
  await page.getByLabel('Telefone Celular').fill('987654321');
  await expectAccessible(page);
  backend.faults.push({ method: 'POST', path: '/sms-code', status: 500, times: 1 });
  await next.press('Enter');
  await expect(page.getByText('tente de novo', { exact: false })).toBeVisible();
  // Keyboard users continue from there.
  await expect(next).toBeFocused();
  await expect(page.getByLabel('Telefone Celular')).toHaveValue('98765-4321');
  await next.click();

  // A phone's browser throws the page away while somebody reads the SMS.
  const code = page.getByLabel('Código de 4 dígitos');
  await code.waitFor();
  await page.reload();
  await code.fill('0000');
  await expect(page.getByText('Ops! Código inválido!')).toBeVisible();
  await page.getByRole('button', { name: 'Valeu, Tarvio!' }).click();
  await expect(page.getByText('Ops! Código inválido!')).toBeHidden();
  await expectAccessible(page);
  await code.fill(backend.db.codes[PHONE]!);

  // A new screen takes the focus, for people who use the keyboard or a screen reader.
  await expect(page.locator(':focus')).toHaveAccessibleName('Qual seu nome?');
  await expect(page).toHaveTitle('Qual seu nome? – Tarvio');
  await page.getByLabel('Nome', { exact: true }).fill('Maria Souza');
  await expectAccessible(page);
  await next.click();
  await page.getByLabel('E-mail').fill('maria@exemplo.com.br');
  await page.getByRole('checkbox').click();
  await expectAccessible(page);
  await next.click();

  await page.getByText('O que você está buscando?').waitFor();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Situação do veículo' }).click();

  const plate = page.getByLabel('Placa do veículo');
  await plate.fill('AB1');
  await next.click();
  await expect(plate).toHaveAccessibleDescription('Placa inválida');
  await plate.fill('BAH1A10');
  await next.click();
  await expect(page.getByText('Ainda não atendemos veículos da Bahia.')).toBeVisible();
  await expect(plate).toHaveValue('BAH1A10');
  await plate.fill('ABC1D23');
  await next.click();

  await expect(page.getByText('Oi Maria, tudo certo?')).toBeVisible();
  await expect(page.getByText('R$ 1.155,02')).toBeVisible();
  await expectAccessible(page);

  await page.reload();
  await expect(page.getByText('R$ 1.155,02')).toBeVisible();
  await expect(page).toHaveURL(/\/Home$/);

  // If the services are down, the person isn't sent to the sign-up again.
  backend.faults.push({ method: 'POST', path: '/verify-user', status: 500, times: 1 });
  await page.reload();
  await expect(page.getByText('Não conseguimos falar com o Tarvio')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Tentar de novo' }).click();
  await expect(page.getByText('R$ 1.155,02')).toBeVisible();
});

journey('who has another code sent can type it at once', async ({ page, backend }) => {
  await page.clock.install();
  await page.reload();
  await page.getByRole('button', { name: 'Começar' }).click();
  await page.getByLabel('DDD').fill('11');
  await page.getByLabel('Telefone Celular').fill('987654321');
  await page.getByRole('button', { name: 'Próximo' }).click();
  const code = page.getByLabel('Código de 4 dígitos');
  await code.waitFor();
  await page.clock.runFor(35_000);
  await page.getByRole('button', { name: 'Reenviar código' }).click();
  await page.clock.runFor(1000);
  await page.getByRole('button', { name: 'Sim, está certo' }).click();
  await expect(page.getByRole('button', { name: 'Aguarde' })).toBeVisible();
  await expect(code).toBeFocused();
  await page.keyboard.type(backend.db.codes[PHONE]!);
  await expect(page.getByText('Qual seu nome?')).toBeVisible();
});
