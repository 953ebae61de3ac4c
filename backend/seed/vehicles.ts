export type VehicleSeed = {
  id: number;
  licensePlate: string;
  renavam: string;
  brand: string;
  model: string;
  color: string;
  manufacturerYear: number;
  modelYear: number;
  power: number;
  fuel: string;
  uf: string;
  tipo: string;
  hasDocumentInconsistency: boolean;
  blocks: { type: string; title: string; description: string; help?: string }[];
};

const car = (id: number, licensePlate: string, differences: Partial<VehicleSeed> = {}): VehicleSeed => ({
  id,
  licensePlate,
  renavam: String(10_000_000_000 + id * 7919).slice(0, 11),
  brand: 'FIAT',
  model: 'UNO WAY 1.0',
  color: 'PRATA',
  manufacturerYear: 2018,
  modelYear: 2019,
  power: 75,
  fuel: 'ALCOOL/GASOLINA',
  uf: 'SP',
  tipo: 'AUTOMOVEL',
  hasDocumentInconsistency: false,
  blocks: [],
  ...differences,
});

export const seedVehicles = () => [
  car(101, 'ABC1D23'),
  car(102, 'LIV1A00', { brand: 'VW', model: 'GOL 1.6', color: 'BRANCA' }),
  car(103, 'MUL4T04', { brand: 'HONDA', model: 'CG 160', tipo: 'MOTOCICLETA', uf: 'PR', color: 'VERMELHA' }),
  car(104, 'BLQ2B02', {
    brand: 'GM',
    model: 'ONIX LT',
    blocks: [
      {
        type: 'JUDICIAL',
        title: 'Restrição judicial',
        description: 'Há uma restrição judicial sobre este veículo. Procure o cartório que a registrou.',
      },
    ],
  }),
  car(105, 'ERR5D00', { brand: 'FORD', model: 'KA SE' }),
];
