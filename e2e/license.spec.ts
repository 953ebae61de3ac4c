import { expect, expectAccessible, journey, signIn } from './journey.ts';

journey('somebody adds their licence, proves that it is theirs, and takes it away again', async ({ page, backend }) => {
  backend.db.secondsToCheckFace = 1;
  const press = (name: string) => page.getByRole('button', { name }).click();
  const openTab = () => page.getByRole('tab', { name: 'CNH' }).click();
  const share = async () => {
    await page.getByRole('radio', { name: 'Concordo', exact: true }).click();
    await press('Confirmar');
    await expect(page.getByText('Oi Maria')).toBeVisible();
    await openTab();
  };
  await signIn(page, backend, 'LIV1A00');
  await openTab();
  await expect(page.getByText('Nenhuma CNH cadastrada')).toBeVisible();
  await expectAccessible(page);

  await press('Adicionar CNH');
  await page.getByRole('radio', { name: 'São Paulo' }).click();
  await press('Próximo');
  await page.getByLabel('Número de CPF').fill('11122233396');
  await expectAccessible(page);
  await press('Próximo');
  await page.getByLabel('Número da CNH (Nº registro)').fill('12345678901');
  await press('Próximo');
  await press('Tirar foto');
  await expectAccessible(page);
  await press('Continuar para foto');
  await expect(page.getByText('Concorda em compartilhar')).toBeVisible();
  await expectAccessible(page);
  await share();
  await expect(page.getByText('Limite de pontos: 40')).toBeVisible();
  await expectAccessible(page);
  await page.getByText('Multas: (7)').click();
  await expect(page.getByText('Ver detalhes')).toHaveCount(3);
  await expectAccessible(page);
  await page.goBack();

  await press('Excluir CNH do app');
  await press('Sim');
  await expect(page.getByText('Oi Maria')).toBeVisible();
  await openTab();
  await expect(page.getByText('Nenhuma CNH cadastrada')).toBeVisible();
  expect(backend.db.driversLicenses).toEqual({});
  expect(JSON.stringify([backend.events, await page.evaluate(() => ({ ...localStorage }))])).not.toContain(
    '11122233396',
  );
});
