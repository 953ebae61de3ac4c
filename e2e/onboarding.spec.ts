import { expect, expectAccessible, journey, PHONE } from './journey.ts';

const FLOWS = [
  ['the onboarding stack', { test_ab_refactored_onboarding_v3: 'test', test_ab_onboarding_lite: true }],
  ['the sign-in with a plate', { test_ab_card_debits_onboarding: true }],
] as const;

for (const [flow, experiments] of FLOWS) {
  journey(`${flow} leads from a goal to Home, and stands going back and reloads`, async ({ page, backend }) => {
    const next = page.getByRole('button', { name: 'Próximo' });
    const phone = page.getByLabel('Celular*');
    const code = page.getByLabel('Código de 4 dígitos');
    const name = page.getByLabel('Nome', { exact: true });
    Object.assign(backend.db.remoteConfig, experiments);
    await page.reload();

    await page.getByRole('button', { name: 'Começar' }).click();
    await page.getByRole('button', { name: 'Situação do veículo' }).click();
    await phone.waitFor();
    await page.reload();
    await page.getByLabel('Placa do veículo').fill('abc1d23');
    await phone.fill('(11) 98765-4321');
    await expectAccessible(page);
    await next.click();
    await code.waitFor();
    await expectAccessible(page);
    await page.goBack();
    await expect(code).toBeHidden();
    await next.click();
    await code.fill(backend.db.codes[PHONE]!);

    await name.waitFor();
    await page.goBack();
    await expect(phone).toHaveValue('(11) 98765-4321');
    // Nobody needs a second code.
    await next.click();
    await name.waitFor();
    await page.reload();
    await name.fill('Maria Souza');
    await page.getByLabel('E-mail').fill('maria@exemplo.com.br');
    await page.getByRole('checkbox').click();
    await expectAccessible(page);
    await next.click();
    await expect(page.getByText('Oi Maria, tudo certo?')).toBeVisible();
    await expect(page.getByText('ABC 1D23')).toBeVisible();
    await page.goBack();
    await expect(page.getByText('Oi Maria, tudo certo?')).toBeVisible();
  });
}
