import { type AvailableService, toVehicleServicesInfo } from './vehicleServices';

const service = (type: AvailableService['type'], isAvailable = true, value = 990): AvailableService => ({
  type,
  status: isAvailable ? 'AVAILABLE' : 'NOT AVAILABLE',
  fee: { label: type, value },
});

it.each<[string, AvailableService[], AvailableService | undefined]>([
  [
    'the last one',
    [service('LICENCIAMENTO', true, 1), service('LICENCIAMENTO', true, 2)],
    service('LICENCIAMENTO', true, 2),
  ],
  [
    'the one without the document where only that is there',
    [service('LICENCIAMENTO_SEM_ECRLV'), service('LICENCIAMENTO', false)],
    service('LICENCIAMENTO_SEM_ECRLV'),
  ],
  ['one that says it is not available', [service('LICENCIAMENTO', false)], service('LICENCIAMENTO', false)],
  ['none', [service('LICENCIAMENTO_SEM_ECRLV', false)], undefined],
])('takes for the licensing %s', (_, services, expected) => {
  expect(toVehicleServicesInfo(services).licenseService).toEqual(expected);
});

it('has no price for a document that can’t be issued, and no service that is not available', () => {
  const services = [service('ECRLV'), service('ECRLV', false), service('RENAINF', false), service('CNH')];
  expect(toVehicleServicesInfo(services)).toMatchObject({
    isCrlvAvailable: false,
    ecrlvService: { status: 'NOT AVAILABLE', fee: { label: '', value: 0 } },
    renainfService: undefined,
    cnhService: service('CNH'),
  });
});
