import { backend } from '@test/backend';
import { waitFor } from '@testing-library/react-native';

it('tells the maker of the product analytics in its own form, where the build names a key', async () => {
  process.env.EXPO_PUBLIC_AMPLITUDE_KEY = 'chave';
  const { productAnalytics } = require('./analyticsServices') as typeof import('./analyticsServices');
  const time = new Date(1_700_000_000_000);
  await productAnalytics.logEvent('Abriu o app', { Tela: 'Home' }, time);
  productAnalytics.setUserId('11987654321');
  productAnalytics.setUserProperties({ Placa: 'ABC1D23' });

  await waitFor(() =>
    expect(backend.events.amplitude).toMatchObject([
      { event_type: 'Abriu o app', event_properties: { Tela: 'Home' }, time: time.getTime() },
      { event_type: '$identify', user_id: '11987654321', user_properties: { $set: { Placa: 'ABC1D23' } } },
    ]),
  );
});
