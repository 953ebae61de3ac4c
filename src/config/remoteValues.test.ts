import { backend } from '@test/backend';
import { setRemoteValues } from '@test/remoteValues';

import { remoteConfig } from '@/platform/remoteConfig';

import { getConditionalConfig, getCnhConditionalRemoteConfig } from './cnhHelp';
import { getIPVAExperienceConfig, getIPVAExperienceRemoteConfig } from './ipvaExperience';
import { getAllRemoteConfigs, getConfig } from './remoteValues';
import { getAllTestABConfig } from './testAB';

jest.spyOn(console, 'error').mockImplementation(() => undefined);

it('keeps the record of the start, but never a failed read', async () => {
  expect(getConfig('orderUrl')).toBeNull();

  remoteConfig.values = { remote_config: '{' };
  await expect(getAllRemoteConfigs()).resolves.toEqual({});
  expect(getConfig('orderUrl')).toBeNull();

  remoteConfig.values = { remote_config: { orderUrl: 'https://a.exemplo' } };
  await getAllRemoteConfigs();
  remoteConfig.values = { remote_config: '{"orderUrl":"https://b.exemplo"}' };
  await getAllRemoteConfigs();
  expect(getConfig('orderUrl')).toBe('https://a.exemplo');
  expect(getConfig('assistUrl')).toBeUndefined();
});

it('reads the help switch of the licence until it is on', async () => {
  const read = async (value: string | boolean) => {
    remoteConfig.values = { cnh_button_enabled: value };
    await getCnhConditionalRemoteConfig();
    return getConditionalConfig();
  };

  expect([await read('?'), await read('false'), await read(true), await read('false')]).toEqual([
    null,
    false,
    true,
    true,
  ]);
});

it('has the built-in IPVA experience where the remote one can not be read', async () => {
  remoteConfig.values = { remote_config_ipva_experience: '{' };
  await getIPVAExperienceRemoteConfig();

  expect(getIPVAExperienceConfig()).toMatchObject({
    isDefault: true,
    ipvaYear: 2023,
    statesEnabled: ['SP', 'PR', 'SC', 'RJ'],
    statesOptions: { SC: { uniqueQuotaOverdueDrawerEnabled: true, overdueDrawerEnabled: false } },
  });
  expect(getIPVAExperienceConfig()?.statesOptions?.MG?.carouselMoreInformationDrawer).toEqual({
    mainTitle: 'Informações IPVA 2023',
    uniqueQuota: { title: 'Cota única', text: expect.stringMatching(/IPVA 2023 com um desconto de 3%/) },
    installmentQuota: {
      title: 'Cota parcelada',
      text: expect.stringMatching(/em 3 parcelas .*\.\n\nSe atente .*\.\n\nObservação: .* R\$ 150,00\.$/),
    },
  });
});

it('is set by key in the local back end, in texts or plain values, a field at a time, and back to the default', async () => {
  await setRemoteValues({ remote_config: { is_renavam_validation_on: true }, cnh_button_enabled: 'false' });
  expect([getConfig('is_renavam_validation_on'), getConfig('number_of_users_in_million')]).toEqual([true, 10]);
  expect(getConfig('orderUrl')).toMatch(/^http.*\/outside\/Conversa/);

  await setRemoteValues({ remote_config: null, cnh_button_enabled: null });
  expect([getConfig('is_renavam_validation_on'), getConditionalConfig()]).toEqual([false, true]);
  expect(Object.values(backend.db.remoteConfig)).not.toContain(null);

  await getAllTestABConfig();
  expect(Object.values(remoteConfig.values).every((value) => typeof value === 'string')).toBe(true);
});
