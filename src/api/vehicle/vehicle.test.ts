import { getVehicleIconName } from './getVehicleIconName';
import { formatLicensePlate, formatModelAndBrand, normalizeVehicleColorOrFuel } from './vehicleFormat';
import { toVehicleRecord, type VehicleAnswer } from './vehicleRecord';

it.each([
  [{ brand: 'FIAT', model: 'UNO' }, 'FIAT - UNO'],
  [{ brand: '-', model: 'UNO' }, 'UNO'],
  [{ brand: 'FIAT' }, 'FIAT'],
  [{ brand: '', model: '' }, ''],
])('names a vehicle: %j', (vehicle, expected) => expect(formatModelAndBrand(vehicle)).toBe(expected));

it.each([
  ['PRATA', 'Prata'],
  ['1 - PRATA', 'Prata'],
  ['16 - ALCOOL/GASOLINA - 2', 'Alcool/gasolina'],
  ['AZUL-', ''],
  ['', '-'],
  [undefined, '-'],
])('writes the colour or fuel %s', (text, expected) => expect(normalizeVehicleColorOrFuel(text)).toBe(expected));

it('writes a plate as it is read, and knows an icon for any type', () => {
  expect(formatLicensePlate('ABC1D23')).toBe('ABC 1D23');
  expect(['MOTOCICLETA', 'TRATOR', ''].map(getVehicleIconName)).toEqual(['Moto', 'Van', 'Automovel']);
});

it.each([
  ['DF', true],
  ['BA', false],
])('serves the vehicles of %s: %s', (uf, stateEnabled) => {
  expect(toVehicleRecord({ uf, modelYear: 2019 } as VehicleAnswer)).toMatchObject({
    stateEnabled,
    year: 2019,
    blocks: [],
  });
});
