import { signIn } from '@test/mount';

import { getMMKVInstance } from '@/platform/fastStore';
import { store } from '@/store/store';
import { setDeepLink } from '@/store/ui/ui';

import { linking } from './linking';
import { openingRoutes } from './openingRoutes';

const HOME = { name: 'TabOutlet', params: { screen: 'Home' } } as const;
const NEW = { name: 'ValueProposition' } as const;

const namesOf = (routes: { name: string; params?: { screen?: string } | object }[]) =>
  routes.map(({ name, params }) => (params && 'screen' in params && params.screen ? `${name}/${params.screen}` : name));

it.each([
  ['/', ['TabOutlet/Home']],
  ['/Vehicle', ['TabOutlet/Vehicle']],
  ['/FipeHome?utm_source=aviso', ['TabOutlet', 'FipeHome']],
  ['/payment-crlv', ['TabOutlet', 'CheckoutStack']],
  ['/CheckoutStack/CheckoutPayment', ['TabOutlet', 'CheckoutStack/CheckoutPayment']],
  ['/CheckoutStack/CheckoutConfirmSummary', ['TabOutlet', 'CheckoutStack']],
  ['/OrderDetail', ['TabOutlet', 'OrdersList']],
  ['/Orders/NewOrdersList', ['TabOutlet/Orders']],
  ['/FipeYearSelection', ['TabOutlet', 'FipeModelSelection']],
  ['/LoginSMSCode', ['TabOutlet/Home']],
  ['/toString', ['TabOutlet/Home']],
])('opens %s for somebody in the app on %j', (address, names) => {
  expect(namesOf(openingRoutes(HOME, address))).toEqual(names);
});

it.each<[string, { name: string; params?: object }[], string[]]>([
  ['debits', [{ name: 'RefactoredCheckout' }], ['TabOutlet', 'RefactoredCheckout']],
  [
    'the instalments',
    [{ name: 'RefactoredCheckout' }, { name: 'NewSelectInstallments' }],
    ['TabOutlet', 'RefactoredCheckout'],
  ],
  [
    'a loan whose form searches a list',
    [{ name: 'MultiRefiStack' }, { name: 'SearchableSelectStack' }],
    ['TabOutlet', 'MultiRefiStack'],
  ],
  [
    'insurance whose form shows a page about postal codes',
    [{ name: 'MultiInsuranceStackScreen' }, { name: 'WebView' }],
    ['TabOutlet', 'MultiInsuranceStackScreen'],
  ],
  [
    'the document',
    [{ name: 'CheckoutStack', params: { digitalDocument: true, screen: 'CheckoutPayment' } }],
    ['TabOutlet/Vehicle'],
  ],
  ['a service', [{ name: 'RefactoredCheckout', params: { servicesPayload: {} } }], ['TabOutlet/ServicesScreen']],
  ['a service in steps', [{ name: 'CheckoutStack', params: { servicesPayload: {} } }], ['TabOutlet/ServicesScreen']],
  [
    'a plan',
    [{ name: 'AssistPlansScreens', params: { PLAN_TYPE: 'PLAN100KM' } }],
    ['TabOutlet', 'AssistServiceStackScreen/AssistPlanChoiceScreen'],
  ],
])('never loads the sale of %s anew as that of something else', (_, routes, names) => {
  const address = linking.getPathFromState!({ routes }, undefined);
  expect(namesOf(openingRoutes(HOME, address))).toEqual(names);
});

it('takes somebody who is signing up back to the nearest step that can stand alone', async () => {
  expect(namesOf(openingRoutes(NEW, '/LoginSMSCode'))).toEqual(['ValueProposition', 'LoginPhone']);
  getMMKVInstance().set('session.awaitedCode', '11987654321');
  expect(namesOf(openingRoutes(NEW, '/LoginSMSCode'))).toEqual(['ValueProposition', 'LoginPhone', 'LoginSMSCode']);
  expect(namesOf(openingRoutes(NEW, '/NameSubscription'))).toEqual(['ValueProposition']);

  await signIn({ completedOnboarding: false });
  expect(namesOf(openingRoutes(NEW, '/EmailSubscription'))).toEqual(['NameSubscription']);
  expect(namesOf(openingRoutes(NEW, '/RefactoredOnboarding/RequestVehicleUf'))).toEqual([
    'RefactoredOnboarding/LoginPhoneAndPlate',
  ]);
});

it('keeps what only a signed-in person sees until they are', () => {
  expect(namesOf(openingRoutes(NEW, '/FipeHome'))).toEqual(['ValueProposition']);
  expect(store.getState().ui.deepLink).toBe('FipeHome');
});

it.each([
  ['FipeHome', { id: 'a' }, 'FipeHome'],
  ['RefactoredCheckout', null, 'RefactoredCheckout'],
  // The selection is gone.
  ['RefactoredCheckout', { id: 'a' }, null],
])('whoever has to sign in anew at %s, with the entry %j, is then led to %s', (path, state, followed) => {
  store.dispatch(setDeepLink(null));
  Object.assign(globalThis, { history: { state } });
  openingRoutes(NEW, `/${path}`);
  expect(store.getState().ui.deepLink).toBe(followed);
});
