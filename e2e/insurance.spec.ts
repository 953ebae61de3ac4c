import { moveInsurance } from '../backend/insurance.ts';
import { expect, expectAccessible, journey, PHONE, signIn } from './journey.ts';

journey('a saved quotation leads to its plans, and by card to the proposal', async ({ page, backend }) => {
  await signIn(page, backend, 'COT9I37');
  await page.getByRole('tab', { name: 'Início' }).waitFor();
  await page.goto(new URL('/MultiInsuranceStackScreen', page.url()).href);
  const press = (name: string | RegExp) => page.getByRole('button', { name }).click();

  await press('Cotar seguro');
  const drawer = page.getByRole('dialog');
  await drawer.getByText('529.982.247-25').waitFor();
  await expectAccessible(page);
  await drawer.getByRole('button', { name: 'Cotar seguro' }).click();
  await page.getByText('Plano Completo').waitFor();
  await expectAccessible(page);
  await press(/^Plano Completo/);
  await page.getByText('Ver condições gerais do seguro').waitFor();
  await expectAccessible(page);
  await press('Ir para contratação');
  await page.getByLabel('Qual é seu e-mail?').fill('maria@exemplo.com.br');
  await expectAccessible(page);
  await press('Avançar');
  await page.getByText('Escolha a forma de pagamento').waitFor();
  await expectAccessible(page);
  await press(/^Cartão de crédito/);
  await page.getByRole('radio', { name: /^3x/ }).click();
  await expectAccessible(page);
  await press('Continuar');
  await page.getByLabel('Número do cartão*').fill('4556360000000222');
  await page.getByLabel('Nome do titular do cartão*').fill('MARIA SOUZA');
  await page.getByLabel('Validade*').fill('1231');
  await page.getByRole('textbox', { name: 'Cód. Segurança*' }).fill('123');
  await press('Continuar');
  await page.getByText('Resumo dos valores').waitFor();
  await expectAccessible(page);
  await press('Confirmar');

  // The card is refused, and the insurers have no new offer at once. Nothing was ordered, so there is no order to follow.
  const quotation = { method: 'POST', path: '/vehicle-insurance-service/v1/quotation', status: 503 };
  backend.faults.push({ ...quotation, times: 1 });
  await press('Valeu, Tarvio!');
  const isFailed = page.getByRole('heading', { name: 'No momento não conseguimos te atender!' });
  await isFailed.waitFor();
  await page.goBack();
  await page.waitForURL((url) => !url.pathname.endsWith('MultiInsuranceError'));
  await isFailed.waitFor();
  await press('Tentar de novo');
  await press(/^Plano Completo/);
  await press('Ir para contratação');
  await press('Avançar');
  await page.getByText('Escolha a forma de pagamento').waitFor();
  // The steps of the first try lead to this choice, too.
  await page.evaluate(() => history.go(-4));
  await page.waitForURL(/SelectInstallment/);
  await press(/^Boleto/);
  await page.getByRole('radio', { name: /^3x/ }).click();
  await press('Continuar');
  await press('Confirmar');
  await page.getByText('Seu pedido foi enviado para análise da seguradora').waitFor();
  await expectAccessible(page);

  // Whatever page the browser goes back to, the person can't send it again.
  await page.goBack();
  const isOver = page.getByRole('heading', { name: 'Esta contratação já terminou' });
  await isOver.waitFor();
  await page.evaluate(() => history.go(-3));
  await page.waitForURL(/MultiInsuranceQuotationDetailScreen/);
  await isOver.waitFor();
  await press('Ir para Serviços');
  await expect(page.getByRole('tab', { name: 'Serviços', selected: true })).toBeVisible();
});

journey('the questions lead to the insurers’ plans, and by boleto to the proposal', async ({ page, backend }) => {
  await signIn(page, backend, 'SEG5E33');
  await page.getByRole('tab', { name: 'Serviços' }).click();
  const press = (name: string | RegExp) => page.getByRole('button', { name }).click();
  const answer = async (question: string | RegExp, option: string) => {
    await expect(page.getByRole('heading', { name: question })).toBeVisible();
    await page.getByRole('radio', { name: option }).click();
  };
  const choose = async (field: string, option: string) => {
    await press(field);
    await page.getByRole('dialog').getByRole('radio', { name: option, exact: true }).click();
  };

  await page.getByRole('link', { name: /^Tarvio Seguros/ }).click();
  await press('Cotar seguro');
  await choose('Qual é o modelo?', 'TRACKER LT');
  await page.getByRole('checkbox').click();
  await expectAccessible(page);
  await press('Avançar');

  await answer('Como você usa seu carro?', 'Outras utilizações');
  await page.getByRole('button', { name: 'Táxi' }).click();
  await expect(page.getByRole('heading', { name: /^Em casa/ })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('radio', { name: 'Outras utilizações' })).toBeChecked();
  await expectAccessible(page);
  await answer('Como você usa seu carro?', 'Só para passear');
  await answer(/^Em casa/, 'Sim, estacionamento');
  await answer(/^No trabalho/, 'Utiliza e guarda no local de trabalho');
  await answer(/^Na faculdade/, 'Não utiliza para ir à escola');
  await answer(/quando não está usando/, 'Não, deixo na rua');
  await answer('Seu carro tem alguma proteção?', 'Tem seguro');

  await press('Qual é a sua seguradora atual?');
  await press('Horizonte Seguros');
  await expect(page.getByRole('button', { name: /Horizonte Seguros/ })).toBeVisible();
  await expectAccessible(page);
  await press('Avançar');
  await choose('Qual é o mês de renovação?', 'Março');
  await choose('Qual é o ano do fim do seu seguro?', String(new Date().getFullYear() + 1));
  await expectAccessible(page);
  await press('Avançar');
  await choose('Qual é a sua classe de bônus?', '7');
  await expectAccessible(page);
  await press('Avançar');

  await page.getByLabel('Qual é o CEP?').fill('01310100');
  await page.getByText('São Paulo / SP').waitFor();
  await expectAccessible(page);
  await press('Avançar');
  await page.getByLabel('Qual seu nome completo?').fill('Maria Souza');
  await page.getByLabel('Qual é sua data de nascimento?').fill('18041988');
  await page.getByLabel('Qual é o seu CPF?').fill('52998224725');
  await choose('Qual é o estado civil?', 'Casado');
  await choose('Qual é seu sexo?', 'Feminino');
  await expectAccessible(page);
  await press('Avançar');
  await page.getByRole('heading', { name: 'Você é o principal condutor do carro?' }).waitFor();
  await expectAccessible(page);

  /** Goes back to the CPF, types another one, and comes back with the browser's button. */
  const typeAnotherCpf = async (steps: number) => {
    await page.evaluate((by) => history.go(-by), steps);
    await page.getByLabel('Qual é o seu CPF?').fill('11144477735');
    await page.evaluate((by) => history.go(by), steps);
  };
  backend.faults.push({ method: 'POST', path: '/vehicle-insurance-service/v1/quotation', status: 503, times: 1 });
  await press('Sim');
  await page.getByRole('button', { name: 'Tentar de novo' }).waitFor();
  await typeAnotherCpf(2);
  await press('Tentar de novo');
  await page.getByLabel('Qual é o seu CPF?').fill('52998224725');
  await press('Avançar');
  await press('Sim');

  const policy = page.getByLabel('Qual é o número da sua apólice?').filter({ visible: true });
  const choosePlan = async () => {
    await press(/^Plano Essencial/);
    await press('Ir para contratação');
    await policy.waitFor();
  };
  await choosePlan();
  await typeAnotherCpf(4);
  await choosePlan();
  await policy.fill('181881');
  await page.getByLabel('Qual é o número CI?').filter({ visible: true }).fill('1881');
  await expectAccessible(page);
  await press('Avançar');
  await page.getByLabel('Qual é o Número?').fill('156');
  await page.getByLabel('Qual é seu e-mail?').fill('maria@exemplo.com.br');
  await press('Avançar');
  await press(/^Boleto/);
  await page.getByRole('radio', { name: /^1x/ }).click();
  await press('Continuar');
  await press('Confirmar');
  await page.getByText('Seu pedido foi enviado para análise da seguradora').waitFor();
  expect(backend.db.insurances[PHONE]).toMatchObject([{ paymentMethod: 'BOLETO', userEmail: 'maria@exemplo.com.br' }]);
});

journey('an ordered insurance leads from the inspection to its policy', async ({ page, backend }) => {
  await signIn(page, backend, 'APO8H36');
  const move = (name: string) => {
    moveInsurance(backend, '8361', name);
    backend.settle();
  };
  const openOrder = async () => {
    await page.reload();
    await page.getByRole('button', { name: /^Seguro Suhai/ }).click();
  };
  move('sendPhotoLink');
  await page.getByRole('tab', { name: 'Serviços' }).click();
  await openOrder();
  await page.getByRole('button', { name: 'Enviar fotos' }).waitFor();
  await expectAccessible(page);

  move('accept');
  await page.getByRole('button', { name: 'Voltar' }).click();
  await openOrder();
  await page.getByText('Código de barras do boleto').waitFor();
  await expectAccessible(page);

  move('pay');
  await page.getByRole('button', { name: 'Voltar' }).click();
  await page.reload();
  await page.getByRole('link', { name: 'Meu seguro' }).click();
  await page.getByText('Telefones para atendimento 24h').waitFor();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Ver boletos' }).click();
  await page.getByText('Pago').waitFor();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'Voltar' }).click();
  await page.getByRole('button', { name: 'Ver minha apólice' }).click();
  await expect(page.locator('canvas').last()).toContainText('Pedido 8361');
});
