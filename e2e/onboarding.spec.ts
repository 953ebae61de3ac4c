import { expect, expectAccessible, journey } from './journey.ts';

const PHONE = '11987654321';

journey(
  'the onboarding stack leads from a plate to its debits, and stands going back and reloads',
  async ({ page, backend }) => {
    const next = page.getByRole('button', { name: 'Próximo' });
    Object.assign(backend.db.remoteConfig, { test_ab_refactored_onboarding_v3: 'test', test_ab_onboarding_lite: true });
    await page.reload();

    await page.getByRole('button', { name: 'Começar' }).click();
    await page.getByRole('button', { name: 'Situação do veículo' }).click();
    await page.getByLabel('Placa do veículo').fill('abc1d23');
    await page.getByLabel('Celular*').fill('(11) 98765-4321');
    await expectAccessible(page);
    await next.click();
    const code = page.getByLabel('Código de 4 dígitos');
    await code.waitFor();
    await expectAccessible(page);
    await page.goBack();
    await expect(code).toBeHidden();
    await next.click();
    await code.fill(backend.db.codes[PHONE]!);

    await expect(page.getByText('Informe seu nome e e-mail')).toBeVisible();
    await page.reload();
    await page.getByLabel('Nome', { exact: true }).fill('Maria Souza');
    await page.getByLabel('E-mail').fill('maria@exemplo.com.br');
    await page.getByRole('checkbox').click();
    await expectAccessible(page);
    await next.click();
    await expect(page.getByText('Oi Maria, tudo certo?')).toBeVisible();
  },
);
