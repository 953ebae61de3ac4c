import type { Page } from '@playwright/test';

import { expect, expectAccessible, journey, PHONE, signIn } from './journey.ts';

journey('a refused plate changes nothing, and a confirmed one everything at once', async ({ page, backend }) => {
  const press = (name: string) => page.getByRole('button', { name }).click();
  await signIn(page, backend, 'ABC1D23');
  await expect(page.getByText('R$ 1.155,02')).toBeVisible();
  await page.getByRole('link', { name: 'Trocar veículo' }).click();

  const plate = page.getByLabel('Placa do veículo');
  await plate.fill('BAH1A10');
  await expectAccessible(page);
  await press('Salvar');
  await expect(page.getByText('Ainda não atendemos veículos da Bahia.')).toBeVisible();
  await expectAccessible(page);
  await press('Cancelar');
  await expect(plate).toHaveValue('BAH1A10');
  await expect(page.getByText('Veículo atual: ABC1D23')).toBeVisible();

  const calls = backend.requests.length;
  const frames = await watch(page);
  await plate.fill('MUL4T04');
  await press('Salvar');
  await press('Confirmar');
  await expect(page.getByText('R$ 912,33').first()).toBeVisible();
  await expect(page.getByText('Tudo certo!')).toBeHidden();
  const onHome = (await frames()).filter((text) => text.includes('Oi Maria'));
  expect(onHome.filter((text) => /UNO WAY|1\.155,02/.test(text))).toEqual([]);
  const asked = backend.requests.slice(calls).map(({ path }) => path);
  const ofServices = asked.filter((path) => !/^\/(cdn|events?|push)\b/.test(path));
  expect(ofServices).toContain('/v2/me/ecrlvs');
  // While the services are behind, the app has to ask again.
  if (!backend.db.lag) expect(ofServices).toEqual([...new Set(ofServices)]);
});

journey('somebody changes their name, and deletes all that is known of them', async ({ page, backend }) => {
  const press = (name: string | RegExp) => page.getByRole('button', { name }).click();
  await signIn(page, backend, 'ABC1D23');
  await press('Perfil');
  await press(/^Nome/);
  await page.getByLabel('Nome', { exact: true }).fill('Ana Lima');
  await expectAccessible(page);
  await press('Salvar');
  await expect(page.getByRole('heading', { name: 'Ana' })).toBeVisible();
  await expectAccessible(page);

  await press('Excluir minha conta');
  await press('Prosseguir');
  await page.getByLabel('Celular').fill(PHONE);
  await expectAccessible(page);
  await press('Apagar');
  await expect(page.getByText('Conta apagada')).toBeVisible();
  await press('Ok');
  await expect(page.getByRole('button', { name: 'Começar' })).toBeVisible();
  expect(backend.db.users).toEqual({});
  const kept = await page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }]));
  expect(kept).not.toMatch(/USER_TOKEN|USER_ID|11987654321|Maria|Ana Lima|ABC1D23/);
});

/** From now on, keeps the texts of each frame. */
const watch = async (page: Page) => {
  const frames = await page.evaluateHandle(() => {
    const texts = new Set<string>();
    const look = () => {
      texts.add(document.body.innerText);
      requestAnimationFrame(look);
    };
    look();
    return texts;
  });
  return () => frames.evaluate((texts) => [...texts]);
};
