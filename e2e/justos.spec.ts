import { expect, expectAccessible, journey, signIn } from './journey.ts';

journey('insures the car by subscription, from the first question to the payment', async ({ page, backend }) => {
  await signIn(page, backend, 'JUS7G35');
  await page.getByRole('tab', { name: 'Início' }).waitFor();
  await page.goto(new URL('/JustosStack', page.url()).href);
  const next = page.getByRole('button', { name: 'Avançar' });
  const answer = async (question: string, option: string) => {
    await expect(page.getByRole('heading', { name: question })).toBeVisible();
    await page.getByRole('radio', { name: option }).click();
  };
  const choose = async (field: string, option: string) => {
    await page.getByRole('button', { name: field }).click();
    await page.getByRole('dialog').getByRole('radio', { name: option, exact: true }).click();
  };

  await page.getByRole('button', { name: 'Cotar seguro' }).waitFor();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Cotar seguro' }).click();
  await page.getByRole('button', { name: 'Confirmar' }).click();

  const cpf = page.getByLabel('Qual é seu CPF?');
  const fillRest = async (name: string, email: string) => {
    await page.getByLabel('Qual é o CEP da sua residência?').fill('01310100');
    await page.getByLabel('Qual seu nome completo?').fill(name);
    await page.getByLabel('Qual é seu e-mail?').fill(email);
  };
  await cpf.fill('52998224725');
  await fillRest('João da Conceição', 'joao@exemplo.com');
  await expectAccessible(page);
  await next.click();

  // Justos's price is for the person in the form. So the browser's way forward must not skip an answer that has changed.
  await page.getByRole('heading', { name: 'Conte mais do seu carro' }).waitFor();
  await page.goBack();
  await cpf.fill('11122233396');
  await page.goForward();
  await expect(page.getByRole('heading', { name: 'Conte mais do seu carro' })).toBeHidden();
  await expect(cpf).toHaveValue('111.222.333-96');
  await fillRest('Ana da Conceição', 'ana@exemplo.com');
  await next.click();

  await choose('Qual é a marca?', 'RENAULT');
  await choose('Qual é o modelo?', 'DUSTER ICONIC');
  await choose('Qual é o combustível?', 'Flex');
  await choose('Qual a sua relação com o proprietário?', 'Cônjuge');
  await expectAccessible(page);
  await next.click();

  await page.getByRole('radio', { name: 'Sim' }).waitFor();
  await expectAccessible(page);
  await answer('Seu carro é blindado ou possui alguma modificação?', 'Sim');
  await expect(page.getByText('Por enquanto a Justos não segura veículos com modificações.')).toBeVisible();
  await expectAccessible(page);
  await page.goBack();
  await answer('Seu carro é blindado ou possui alguma modificação?', 'Não');
  await answer('Você usa esse veículo como motorista de aplicativo?', 'Não');
  await answer('Você tem ou teve seguro nos últimos 12 meses?', 'Sim');
  await choose('Classe de bônus: Selecione uma opção', '7');
  await expectAccessible(page);
  await next.click();
  await answer('Alguma pessoa abaixo de 24 anos dirige o veículo?', 'Não');

  await page.getByRole('link', { name: /^Total/ }).waitFor();
  await expectAccessible(page);
  await page.getByRole('link', { name: /^Total/ }).click();
  await expect(page.getByText('Danos contra terceiros')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Ir para pagamento' }).click();
  await page.getByRole('button', { name: 'Aceitar e continuar' }).click();

  const pay = page.frameLocator('iframe').getByRole('button', { name: 'Pagar com cartão' });
  await pay.waitFor();
  // A person who leaves the payment doesn't get back to the plans, so nobody pays twice.
  await page.goBack();
  await expect(page.getByText('Estamos confirmando o seu pagamento')).toBeVisible();
  await expectAccessible(page);
  // A reloaded page doesn't forget the payment either.
  await page.reload();
  await page.getByRole('button', { name: 'Voltar ao pagamento' }).click();
  await pay.click();
  await expect(page.getByText('Você tem 48h para fazer a vistoria')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Fechar' }).click();
  await expect(page.getByRole('tab', { name: 'Serviços' })).toHaveAttribute('aria-selected', 'true');
});
