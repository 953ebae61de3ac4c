import { expect, expectAccessible, journey } from './journey.ts';

journey(
  'a dialog takes the focus, closes with Escape and going back, and gives the focus back',
  async ({ page, backend }) => {
    await page.getByRole('button', { name: 'Começar' }).click();
    await page.getByLabel('DDD').fill('11');
    await page.getByLabel('Telefone Celular').fill('987654321');
    await page.getByRole('button', { name: 'Próximo' }).click();
    const code = page.getByLabel('Código de 4 dígitos');
    const dialog = page.getByRole('dialog', { name: 'Ops! Código inválido!' });

    await code.fill('0000');
    await expect(dialog).toBeFocused();
    await expectAccessible(page);
    await page.keyboard.press('Tab');
    await expect(dialog.getByRole('button')).toBeFocused();
    await page.keyboard.press('Escape');
    await expect(dialog).toBeHidden();
    await expect(code).toBeFocused();
    // One cell looks different from the others. It shows that the next key goes into the field.
    const borders = () =>
      code.evaluate(({ previousElementSibling: cells }) =>
        [...cells!.children].map((cell) => getComputedStyle(cell).borderColor),
      );
    await expect.poll(async () => new Set(await borders()).size).toBe(2);

    // Real key presses need a caret, but `fill` doesn't.
    await page.keyboard.type('1111');
    await expect(code).toHaveValue('1111');
    await expect(dialog).toBeVisible();
    await page.goBack();
    await expect(dialog).toBeHidden();

    await code.fill(backend.db.codes['11987654321']!);
    await expect(page.getByLabel('Nome', { exact: true })).toBeVisible();
    // After signing in, the way back doesn't lead to the sign-in.
    await page.goBack();
    await page.getByRole('button', { name: 'Começar' }).click();
    await expect(page.getByLabel('Nome', { exact: true })).toBeVisible();
  },
);
