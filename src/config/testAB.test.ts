import { backend } from '@test/backend';
import { setRemoteValues } from '@test/remoteValues';

import { remoteConfig } from '@/platform/remoteConfig';

import { getAllTestABConfig, getTestABConfig } from './testAB';
import { getVehicleAssistConfig } from './vehicleAssist';

const reports = jest.spyOn(console, 'error').mockImplementation(() => undefined);

beforeEach(() => reports.mockClear());

it('runs on the built-in values until a fetch succeeds, and keeps the last ones when one fails', async () => {
  backend.faults.push({ method: 'GET', path: '/remote-config', status: 0, times: 1 });
  await getAllTestABConfig();

  expect(getTestABConfig()).toMatchObject({
    isFromDefault: true,
    feature_flag_multi_refi: true,
    disableCnhQrcodeSetup: true,
    testABTwoCreditCards: 'default',
    tourDrawerDebits: 'NONE',
    homeDebitsPaymentButtonText: { test: false, value: 'Ir para pagamento' },
  });
  expect(reports).toHaveBeenCalledWith(expect.stringMatching(/^Error fetching remote config: /));

  await setRemoteValues({ test_ab_two_credit_cards: 'test', async_debits: 'true', test_ab_boleto_flex: true });
  remoteConfig.fetchedAt = -Infinity;
  backend.faults.push({ method: 'GET', path: '/remote-config', status: 500, times: 1 });
  await getAllTestABConfig();

  expect(getTestABConfig()).toMatchObject({
    isFromDefault: false,
    testABTwoCreditCards: 'test',
    asyncDebits: true,
    boletoFlex: true,
  });
});

it('takes the value for a failed read where one can not be read, and tells the key but not the value', async () => {
  await setRemoteValues({
    knowledge_pill_config: '{ segredo',
    test_ab_fipe_button: 'null',
    sla_day_confirmation_order: 'talvez',
    async_debits: '',
    test_ab_tour_drawer_debits: '',
    credit_comparison_screen: 'null',
    test_ab_drawer_licenciamento: 'A',
    vehicle_assist_remote_config: '[]',
  });

  expect(getTestABConfig()).toMatchObject({
    knowledgePillConfig: null,
    fipeButton: {},
    testeABSlaDayConfirmationOrder: null,
    asyncDebits: false,
    tourDrawerDebits: 'NONE',
    credit_comparison_screen: 'NONE',
    testABLicensingDrawer: 'A',
    vehicleAssistRemoteConfig: { id: 'vehicle-assist-remote-config-default' },
  });
  expect(reports).toHaveBeenCalledWith('Error getting config knowledge_pill_config - SyntaxError');
  expect(reports.mock.calls.flat().join()).not.toMatch(/segredo|talvez/);
});

it('reads everything the service serves by default without a complaint', async () => {
  await setRemoteValues({});

  expect(reports).not.toHaveBeenCalled();
  expect(Object.keys(getTestABConfig())).toHaveLength(89);
});

it('asks the service at most once a minute', async () => {
  await getAllTestABConfig();
  await getAllTestABConfig();

  expect(backend.requests.filter(({ path }) => path === '/remote-config')).toHaveLength(1);
});

it('lays the remote texts and plans of the assistance over the built-in ones', async () => {
  expect(getVehicleAssistConfig().PlanTypes.PLAN100KM_12M).toMatchObject({
    header: 'Plano 100km',
    formattedPrice: 'R$ 200,00',
  });

  const dearer = { ...getVehicleAssistConfig().PlanTypes.PLAN100KM, priceInCents: 1990 };
  await setRemoteValues({ vehicle_assist_remote_config: { id: 'outubro', PlanTypes: { PLAN100KM: dearer } } });

  const { id, PlanTypes, screens } = getVehicleAssistConfig();
  expect([id, PlanTypes.PLAN100KM.priceInCents, PlanTypes.PLAN300KM.priceInCents]).toEqual(['outubro', 1990, 2390]);
  expect(screens.VehicleAssistScreen.buttonHelpTitle).toBe('Preciso de um guincho');
});
