import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import type { Debit } from '@/api/debits/debits';
import { openRoute } from '@/hooks/navigation/openRoute';

import { getClickEventTitle } from './IpvaOffer';

beforeEach(() => setRemoteValues({}));

it('offers the unique quota and the next instalment, with what is saved and how long there is left', async () => {
  await signIn({ plate: 'IPV5A16' });
  await mount('IpvaScreen');

  const [uniqueQuota, installment, ...others] = await screen.findAllByRole('button', { name: /R\$/ });
  expect(uniqueQuota).toHaveTextContent(/R\$ 2061,85.*R\$ 2\.001,80.*3% de desconto.*Pagamento vence em.*6 dias/);
  expect(installment).toHaveTextContent(/R\$ 412,37.*Primeira parcela vence em.*6 dias/);
  expect(others).toHaveLength(0);
  for (const method of ['Cartão de crédito', 'Pix', 'Boleto']) expect(screen.getByText(method)).toBeOnTheScreen();
});

it.each([
  ['RefactoredCheckout', []],
  ['CheckoutStack', ['NewCheckout']],
])('closes for the checkout of this person (%s), and tells which option was pressed', async (checkout, featureTags) => {
  await signIn({ plate: 'IPV5A16', featureTags });
  await mount('TabOutlet');
  await act(() => openRoute('IpvaScreen'));
  await screen.findByText('Cota única');
  await press(/R\$ 412,37/);

  await waitFor(() => expect(screen.queryByText('Pague no Tarvio', { includeHiddenElements: true })).toBeNull());
  await expectEvent('uxcam', { screen: checkout });
  const properties = { estado: 'SP', versaoFullDialog: 'Versão Full Dialog Original' };
  for (const service of ['amplitude', 'braze']) {
    await expectEvent(service, { event: 'Full Dialog_Visualizou_Tela_de_Pagar_no_Tarvio', properties }); // oxlint-disable-line no-await-in-loop
    const pressed = { event: 'Full Dialog_Clicou_Card_de_IPVA', properties: { ...properties, titulo: '1ª Parcela' } };
    await expectEvent(service, pressed); // oxlint-disable-line no-await-in-loop
  }
});

it('shows only the payment methods it is given, and leads on to the checkout who has signed up to pay', async () => {
  await signIn({ plate: 'IPV5A16' });
  await mount('IpvaScreen', { customEnabledPaymentOptions: ['PIX'], useCase: 'DEBITOS' });
  expect(await screen.findByText('Pix')).toBeOnTheScreen();
  expect(screen.queryByText('Boleto')).toBeNull();

  await press('Valeu, Tarvio!');
  await expectEvent('uxcam', { screen: 'RefactoredCheckout' });
});

it('says so where nothing is owed, and tries again where the debits failed', async () => {
  await signIn({ plate: 'LIV1A00' });
  backend.faults.push({ method: 'GET', path: '/v2/car/license-plate/*', status: 500, times: 1 });
  await mount('IpvaScreen');
  const nothingOwed = /^Nenhum IPVA de \d{4} em aberto/;

  const retry = await screen.findByRole('button', { name: 'Tentar de novo' });
  expect(screen.queryByText(nothingOwed)).toBeNull();
  await fireEvent.press(retry);
  expect(await screen.findByText(nothingOwed)).toBeOnTheScreen();
});

it('has nothing to say in a state without the offer', async () => {
  await setRemoteValues({ remote_config_ipva_experience: { statesEnabled: ['PR'] } });
  await signIn({ plate: 'IPV5A16' });
  await mount('IpvaScreen');
  await waitFor(() => expect(screen.queryByLabelText('Carregando o IPVA')).toBeNull());
  expect(screen.getByRole('button', { name: 'Fechar' })).toBeOnTheScreen();
  expect(screen.queryByText('Valeu, Tarvio!')).toBeNull();
});

it('names the options for the analytics', () => {
  const offer = { discountCustomExtraTextEnabled: true, discountCustomExtraText: 'sem desconto' };
  const debit = { quota: 0, description: 'Cota única', descriptionDetail: '3% de desconto' } as Debit;
  expect(getClickEventTitle(debit, 0, offer)).toBe('Cota única 3% de desconto');
  expect(getClickEventTitle(debit, 1, offer)).toBe('Cota única sem desconto');
  expect(getClickEventTitle({ ...debit, descriptionDetail: undefined }, 0, offer)).toBe('Cota única');
  expect(getClickEventTitle({ ...debit, quota: undefined }, 0, offer)).toBeUndefined();
});
