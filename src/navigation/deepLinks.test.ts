import { mount, mountOverTabs, openApp, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { runPayment } from '@/hooks/checkout/runningPayment';
import { openAddress } from '@/platform/openAddress';
import { store } from '@/store/store';

import { sanitizeDeepLink } from './deepLinks';

it.each([
  ['tarvio://home', 'Home'],
  ['tarvio://FipeHome', 'FipeHome'],
  ['tarvio://payment-crlv', 'CheckoutStack'],
  ['tarvio://CheckoutStack/CheckoutPayment', 'CheckoutStack/CheckoutPayment'],
  ['tarvio://orders/123', 'orders/123'],
  ['tarvio://home?adjust_t=abc', 'home?adjust_t=abc'],
  ['tarvio://constructor', 'constructor'],
])('reads %s as %s', (link, path) => {
  expect(sanitizeDeepLink(link)).toBe(path);
});

it('drops the campaign where the switch is on', async () => {
  await setRemoteValues({ test_ab_home_screen_adjust_deep_link: true });

  expect(sanitizeDeepLink('tarvio://home?adjust_t=abc')).toBe('Home');
});

/** Opens a link as the phone does: it calls every listener. */
const watchLinks = () => {
  const listen = jest.spyOn(Linking, 'addEventListener').mockClear();
  return (url: string) => act(async () => listen.mock.calls.forEach(([, hear]) => hear({ url })));
};

it('follows the link that opened the app, then those that come while it runs', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('tarvio://orders');
  const open = watchLinks();
  await signIn({ plate: 'ABC1D23' });
  await openApp();

  expect(await screen.findByRole('tab', { name: 'Pedidos', selected: true })).toBeOnTheScreen();
  expect(store.getState().ui.deepLink).toBeNull();

  await open('tarvio://home');
  expect(screen.getByRole('tab', { name: 'Início', selected: true })).toBeOnTheScreen();
  await open('tarvio://TooltipCrlv');
  expect(await screen.findByText('Como e quando usar o CRLV Digital?')).toBeOnTheScreen();
});

it.each([
  ['tarvio://NewOrdersScreen', 'Pedidos'],
  ['tarvio://LoginPhone', 'Início'],
  ['tarvio://nada', 'Início'],
])('follows %s, which can’t stand alone, to "%s"', async (url, tab) => {
  const open = watchLinks();
  await signIn({ plate: 'ABC1D23' });
  await mount('TabOutlet');
  await screen.findByText('Oi Maria, tudo certo?');
  await open(url);

  expect(screen.getByRole('tab', { name: tab, selected: true })).toBeOnTheScreen();
  expect(screen.queryByText(/^Esta página não existe/)).toBeNull();
});

it('says so where a button in the app leads to no page', async () => {
  const open = watchLinks();
  jest.spyOn(Linking, 'openURL').mockImplementation(open);
  await signIn({ plate: 'ABC1D23' });
  await mount('TabOutlet');
  await screen.findByText('Oi Maria, tudo certo?');
  await openAddress('tarvio://nada');
  expect(screen.getByText(/^Esta página não existe/)).toBeOnTheScreen();
});

it('has a checkout take the place of another, whose contents it would change', async () => {
  const open = watchLinks();
  await signIn({ plate: 'ABC1D23' });
  await mountOverTabs('RefactoredCheckout');
  await screen.findByText(/CNPJ/);
  await open('tarvio://checkout');
  await screen.findByText('Selecione o que deseja pagar');
  expect(screen.queryByText(/CNPJ/)).toBeNull();
});

it('leads nobody away from a payment', async () => {
  const open = watchLinks();
  await signIn({ plate: 'ABC1D23' });
  await mount('TabOutlet');
  await screen.findByText('Oi Maria, tudo certo?');
  let end = () => undefined as void;
  const payment = runPayment(() => new Promise((resolve) => void (end = resolve)));
  await open('tarvio://orders');
  expect(screen.getByRole('tab', { name: 'Início', selected: true })).toBeOnTheScreen();
  await act(() => {
    end();
    return payment;
  });
  await open('tarvio://orders');
  expect(screen.getByRole('tab', { name: 'Pedidos', selected: true })).toBeOnTheScreen();
});
