import type { Page } from '@playwright/test';

import type { Backend } from '../backend/backend.ts';
import { expect, expectAccessible, journey, PHONE } from './journey.ts';

const FLOWS = [
  ['the onboarding stack', { test_ab_refactored_onboarding_v3: 'test', test_ab_onboarding_lite: true }],
  ['the sign-in with a plate', { test_ab_card_debits_onboarding: true }],
] as const;

for (const [flow, experiments] of FLOWS) {
  journey(`${flow} leads from a goal to Home, and stands going back and reloads`, async ({ page, backend }) => {
    const { next, phone, plate, code, name } = fieldsOf(page);
    await chooseGoal(page, backend, experiments);
    await phone.waitFor();
    await page.reload();
    await plate.fill('abc1d23');
    await phone.fill('(11) 98765-4321');
    await expectAccessible(page);
    await next.click();
    await code.waitFor();
    await page.reload();
    await code.waitFor();
    await expectAccessible(page);
    await page.goBack();
    await expect(code).toBeHidden();
    await expect(plate).toHaveValue('ABC1D23');
    await next.click();
    // A second code is sent.
    await code.waitFor();
    await code.fill(backend.db.codes[PHONE]!);

    await name.waitFor();
    await page.goBack();
    await expect(phone).toHaveValue('(11) 98765-4321');
    // The person needs no second code.
    await next.click();
    await name.waitFor();
    await page.reload();
    await introduce(page);
    await expect(page.getByText('Oi Maria, tudo certo?')).toBeVisible();
    await expect(page.getByText('ABC 1D23')).toBeVisible();
    await page.goBack();
    await expect(page.getByText('Oi Maria, tudo certo?')).toBeVisible();
  });

  journey(`${flow} tells on Home why a plate was refused, and leads on to another`, async ({ page, backend }) => {
    const { next, phone, plate, code } = fieldsOf(page);
    const refusal = page.getByText('Ainda não atendemos veículos da Bahia.');
    const another = page.getByRole('link', { name: 'Adicionar outro veículo' });
    await chooseGoal(page, backend, experiments);
    await plate.fill('BAH1A10');
    await phone.fill(PHONE);
    await next.click();
    await code.waitFor();
    await code.fill(backend.db.codes[PHONE]!);
    await introduce(page);

    await another.click({ trial: true });
    await expect(refusal).toBeVisible();
    await expectAccessible(page);
    await another.click();
    await expect(plate).toHaveValue('BAH1A10');
    await plate.fill('MUL4T04');
    await page.getByRole('button', { name: 'Salvar' }).click();
    await page.getByRole('button', { name: 'Confirmar' }).click();
    await expect(plate).toBeHidden();
    await expect(page.getByText('HONDA - CG 160 TITAN')).toBeVisible();
    await expect(refusal).toBeHidden();
  });
}

const fieldsOf = (page: Page) => ({
  next: page.getByRole('button', { name: 'Próximo' }),
  phone: page.getByLabel('Celular*'),
  plate: page.getByLabel('Placa do veículo'),
  code: page.getByLabel('Código de 4 dígitos'),
  name: page.getByLabel('Nome', { exact: true }),
});

const chooseGoal = async (page: Page, backend: Backend, experiments: object) => {
  Object.assign(backend.db.remoteConfig, experiments);
  await page.reload();
  await page.getByRole('button', { name: 'Começar' }).click();
  await page.getByRole('button', { name: 'Situação do veículo' }).click();
};

/** The last step of the sign-up. */
const introduce = async (page: Page) => {
  const { next, name } = fieldsOf(page);
  await name.fill('Maria Souza');
  await page.getByLabel('E-mail').fill('maria@exemplo.com.br');
  await page.getByRole('checkbox').click();
  await expectAccessible(page);
  await next.click();
};
