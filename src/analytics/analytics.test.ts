import { backend } from '@test/backend';
import { setRemoteValues } from '@test/remoteValues';
import { waitFor } from '@testing-library/react-native';

import { asyncStore } from '@/platform/asyncStore';
import { forgetLeftData } from '@/platform/personState';

import {
  logEvent,
  sendEvent,
  sendEventBraze,
  sendWaitingEvents,
  setEventProvidersUserId,
  setEventProvidersUserPhone,
  setUserProperties,
  setUserPropertiesBraze,
  setUxcamUserProperties,
  updateEventsMapRemoteConfig,
} from './analytics';
import { tarvioEvents } from './batch/tarvioEvents';
import { adjustEventsMap } from './eventsMap/eventsMap';

const reports = jest.spyOn(console, 'error').mockImplementation();

const expectSent = async (events: Record<string, object[]>) => {
  await sendWaitingEvents();
  await tarvioEvents.flush();
  // The app doesn't wait for the outside services, so the last records may still be on their way.
  await waitFor(() => expect(backend.events).toMatchObject(events));
};

it('sends what was called before the senders came, in order and by the names of the catalogues', async () => {
  const calledAt = new Date(Date.now() - 60_000);
  jest.useFakeTimers({ now: calledAt });
  sendEvent('ADICIONOU_UM_VEICULO', { PLACA: 'ABC1D23', cardTitle: 'Débitos' });
  jest.useRealTimers();
  sendEventBraze('ADICIONOU_UM_VEICULO', { TELA: 'Home' });
  setUserProperties({ CELULAR: '11987654321' });
  setUserPropertiesBraze('VENCIMENTO_PROXIMA_PARCELA', new Date(1_700_000_000_999));
  setUserPropertiesBraze('PLACA', undefined);
  setUxcamUserProperties('NOME', 'Maria');

  await expectSent({
    amplitude: [
      {
        event: 'Adicionou um veículo',
        properties: { Placa: 'ABC1D23', cardTitle: 'Débitos' },
        time: calledAt.toISOString(),
      },
      { userProperties: { Celular: '11987654321' } },
    ],
    braze: [
      { event: 'Adicionou um veículo', properties: { Tela: 'Home' } },
      { userProperties: { 'Vencimento próxima parcela': 1_700_000_000 } },
    ],
    uxcam: [{ userProperties: { Nome: 'Maria' } }],
  });
});

it('sends an event where the events map says, under who was signed in when it was made', async () => {
  logEvent('VISUALIZOU_A_TELA_DE_ERRO_DA_FIPE');
  await asyncStore.set('USER_ID', 'ana');
  setEventProvidersUserId('11987654321');
  setEventProvidersUserPhone('11987654321');
  logEvent('PURCHASE', { method: 'PIX', orderId: 7, revenue: 12345 });

  await expectSent({
    amplitude: [
      { event: 'Visualizou a Tela de Erro da Fipe' },
      { userProperties: { Celular: '11987654321' }, userId: '11987654321' },
    ],
    braze: [
      { profile: { phoneNumber: '+5511987654321' }, userId: '11987654321' },
      { userProperties: { Celular: '11987654321' } },
    ],
    adjust: [
      {
        token: adjustEventsMap.PURCHASE.adjustKey,
        revenue: 123.45,
        currency: 'BRL',
        parameters: { userId: 'ana', method: 'PIX', orderId: '7', revenue: '12345' },
      },
    ],
    tarvio: [
      { name: 'Visualizou a Tela de Erro da Fipe', user: { id: null } },
      {
        name: 'Purchase',
        props: { providers: ['tarvio', 'adjust'], method: 'PIX', orderId: 7, revenue: 12345 },
        user: { id: 'ana', phone: '11987654321' },
      },
    ],
  });
});

it('takes nobody’s first steps for those of the person who was here before', async () => {
  setEventProvidersUserPhone('11987654321');
  sendEventBraze('ADICIONOU_UM_VEICULO');
  await forgetLeftData();
  sendEventBraze('ABRIU_A_PRIMEIRA_TELA_DO_APP');
  logEvent('FIRST_OPEN');

  await expectSent({
    braze: expect.arrayContaining([expect.objectContaining({ userId: '11987654321' })]),
    tarvio: [{ name: 'First_open', user: { id: null } }],
  });
  expect(backend.events.braze!.at(-1)).not.toHaveProperty('userId');
});

it('takes the remote events map whole, and reports what it does not allow', async () => {
  await setRemoteValues({ events_map: '{ "FIRST_OPEN": { "label": "Abertura", "providers": ["braze"] } }' });
  updateEventsMapRemoteConfig();
  logEvent('FIRST_OPEN');
  reports.mockClear();
  logEvent('PURCHASE');
  await expectSent({ braze: [{ event: 'Abertura' }] });
  expect(reports.mock.calls).toEqual([['Tentativa de envio de evento não autorizada pelo mapeamento. KEY: PURCHASE']]);

  await setRemoteValues({ events_map: '["PURCHASE"]' });
  updateEventsMapRemoteConfig();
  logEvent('VISUALIZOU_A_HOME');
  await expectSent({ amplitude: [{ event: 'Visualizou a home' }] });
});
