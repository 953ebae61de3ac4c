import type { Page } from '@playwright/test';

import { expect, expectAccessible, journey, letPass, playLeaving, signIn } from './journey.ts';
import { openOffers } from './offers.ts';

journey('a loan is simulated, from what it stands for to the offers of all lenders', async ({ page, backend }) => {
  await signIn(page, backend, 'EMP1A29');
  await page.getByRole('tab', { name: 'Serviços' }).click();
  await page.getByRole('link', { name: /Tarvio Empréstimos/ }).click();
  const next = page.getByRole('button', { name: 'Avançar' });
  const choose = async (question: RegExp, answer: string) => {
    await page.getByRole('button', { name: question }).click();
    await page.getByRole('radio', { name: answer }).click();
    await expect(page.getByRole('dialog')).toBeHidden();
  };

  await page.getByText('Processo digital').waitFor();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Simular empréstimo' }).click();

  await page.getByLabel('Qual é seu CPF?').fill('52998224725');
  await page.getByLabel('Qual é seu e-mail?').fill('maria@exemplo.com.br');
  await page.getByLabel('Qual é o CEP?').fill('01310100');
  // On the keyboard, a letter moves to the next choice that begins with it. An arrow moves to the one beside it.
  await page.getByRole('button', { name: /motivo do empréstimo/ }).press('Enter');
  for (const key of ['r', 'r', 'ArrowUp', 'ArrowDown']) await page.keyboard.press(key); // oxlint-disable-line no-await-in-loop
  await expect(page.getByRole('radio', { name: 'Reforma de casa' })).toBeFocused();
  await page.keyboard.press('Space');
  await expect(page.getByRole('dialog')).toBeHidden();
  await page.getByRole('checkbox', { name: /Estou de acordo/ }).click();
  await expectAccessible(page);
  await next.click();

  await expect(page).toHaveTitle('Conte mais sobre você – Tarvio');
  await page.getByLabel('Qual seu nome completo?').fill('Maria Souza');
  await page.getByLabel('Qual é sua data de nascimento?').fill('01011990');
  await choose(/situação profissional/, 'Autônomo');
  // A tap hits the middle of "R$ 0,00".
  await page.getByLabel('Qual sua renda mensal?').click({ position: { x: 35, y: 20 } });
  await page.keyboard.type('600000');
  await expect(page.getByLabel('Qual sua renda mensal?')).toHaveValue('R$ 6.000,00');
  await expectAccessible(page);
  await next.click();

  await choose(/modelo do veículo/, 'HILUX SRV');
  await choose(/versão do modelo/, 'HILUX SRV Manual');
  await choose(/no nome de quem/, 'Sou eu');
  await expectAccessible(page);
  await next.click();

  const amount = page.getByLabel('Valor da simulação');
  await amount.fill('2000000');
  await expectAccessible(page);

  // For another CPF, the browser's way forward must not skip the questions. The first one's answers are still there.
  await page.evaluate(() => history.go(-3));
  await page.getByLabel('Qual é seu CPF?').fill('11122233396');
  await expect(page.getByLabel('Qual é seu e-mail?')).toHaveValue('');
  await page.evaluate(() => history.go(3));
  await page.getByRole('button', { name: 'Simular' }).click();
  await page.getByLabel('Qual é seu CPF?').fill('52998224725');
  for (const title of ['Conte mais sobre você', 'Sobre o veículo', 'Vamos falar de valores']) {
    /* oxlint-disable no-await-in-loop -- one page after the other */
    await next.click();
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    /* oxlint-enable no-await-in-loop */
  }
  await page.getByRole('button', { name: 'Simular' }).click();
  await expect(page.getByRole('button', { name: /36 parcelas de/ })).toHaveCount(3);
  await expectAccessible(page);

  // People who come back find the offers, not the questions. The same is true if they left the offers with the browser's
  // button.
  await page.goBack();
  await page.getByRole('button', { name: 'Continuar simulação' }).click();
  await page.getByRole('button', { name: 'Fechar' }).click();
  await page.getByRole('button', { name: 'Continuar simulação' }).click();
  await page.getByRole('radio', { name: '48x' }).click();
  await expect(page.getByRole('button', { name: /48 parcelas de/ })).toHaveCount(2);

  const path = '/refi-service/v4/simulation/*';
  backend.faults.push({ method: 'PUT', path, status: 400, body: { name: 'RejectForAllPartners' }, times: 1 });
  await page.getByRole('button', { name: 'Editar' }).click();
  await page.keyboard.type('3000000');
  await expect(page.getByLabel('Valor da simulação')).toHaveValue('R$ 30.000,00');
  await page.getByLabel('Valor da simulação').press('Tab');
  await page.getByText('Ainda não encontramos nenhuma oferta para você').waitFor();
});

const propose = async (page: Page) => {
  await page.getByRole('button', { name: /^Creditas: 36 parcelas/ }).click();
  await page.getByRole('button', { name: 'Escolher proposta' }).click();
  await page.getByRole('button', { name: 'Avançar' }).click();
};

journey(
  'whoever loads the page anew while they ask for a loan finds that, and no offers',
  async ({ page, backend }) => {
    await openOffers(page, backend);
    const answer = backend.hold('/refi-service/v1/refi/creditas');
    const isSent = page.waitForRequest('**/refi-service/v1/refi/creditas');
    const leave = await playLeaving(page);
    await propose(page);
    await isSent;
    await leave();
    await page.reload();
    const isConfirming = () =>
      expect(page.getByRole('heading', { name: 'Estamos confirmando sua proposta' })).toBeVisible();
    await isConfirming();
    await expectAccessible(page);
    for (const stack of ['SimStack', 'BvBankCOPYStack', 'BvBankStack']) {
      /* oxlint-disable no-await-in-loop -- one after another */
      await page.goto(new URL(`/${stack}/Confirm`, page.url()).href);
      await isConfirming();
      /* oxlint-enable no-await-in-loop */
    }
    answer.release();
    await expect(page.getByRole('heading', { name: 'Analisando sua proposta' })).toBeVisible();
  },
);

journey(
  'a loan that its service lists late is offered to nobody again, also on a new page',
  async ({ page, backend }) => {
    await openOffers(page, backend);
    const partners = { CREDITAS: { eligible: true, visible: true } };
    backend.faults.push(
      { method: 'GET', path: '/refi-service/v1/refi/phone/*', status: 404, times: Infinity },
      {
        method: 'GET',
        path: '/refi-service/v2/credit/available',
        status: 200,
        body: { isCustomer: false, partners },
        times: Infinity,
      },
    );
    await propose(page);
    await expect(page.getByRole('heading', { name: 'Analisando sua proposta' })).toBeVisible();
    await page.goBack();
    const card = page.getByRole('button', { name: /^Empréstimo com garantia/ });
    const offer = page.getByRole('link', { name: /Tarvio Empréstimos/ });
    for (const isAnew of [false, true]) {
      /* oxlint-disable no-await-in-loop -- one after another */
      if (isAnew) await page.reload();
      await expect(card).toBeVisible();
      await letPass(page, 2000);
      await expect(card).toBeVisible();
      await expect(offer).toBeHidden();
      /* oxlint-enable no-await-in-loop */
    }
  },
);

journey('answers for a loan come back with their CPF, which the browser doesn’t keep', async ({ page, backend }) => {
  await signIn(page, backend, 'EMP1A29');
  await page.getByRole('tab', { name: 'Início' }).waitFor();
  await page.goto(new URL('/MultiRefiStack', page.url()).href);
  const begin = () => page.getByRole('button', { name: 'Simular empréstimo' }).click();
  const cpf = page.getByLabel('Qual é seu CPF?');
  const email = page.getByLabel('Qual é seu e-mail?');
  await begin();
  await cpf.fill('11144477735');
  await email.fill('joao@exemplo.com.br');
  await page.reload();
  await begin();
  await expect(cpf).toHaveValue('');
  await expect(email).toHaveValue('joao@exemplo.com.br');
  expect(await page.evaluate(() => JSON.stringify([sessionStorage, localStorage]))).not.toContain('11144477735');

  await cpf.fill('52998224725');
  await expect(email).toHaveValue('');
});
