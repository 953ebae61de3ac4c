import { members } from '@/utils/members';

export const VehicleTypesFormatted = members(
  'REBOQUE',
  'ONIBUS',
  'AUTOMOVEL',
  'CAMINHAO',
  'TRATOR',
  'MOTOCICLETA',
  'UTILITARIO',
);

/** One restriction on a vehicle. */
export type VehicleBlock = { type: string; title: string; description: string; help?: string };

/** A vehicle as the vehicle service answers it. */
export type VehicleAnswer = {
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
  ownerCpf?: string;
  hasDocumentInconsistency: boolean;
  blocks?: VehicleBlock[];
};

/** The vehicle as the app holds it. */
export type VehicleRecord = VehicleAnswer & { year: number; stateEnabled: boolean; blocks: VehicleBlock[] };

/** The states whose vehicles the app serves. */
export const AllowedStates = ['SC', 'PR', 'SP', 'MG', 'RJ', 'RS', 'DF'];

/** Stands wherever no vehicle is known; screens tell by the empty plate. */
export const emptyVehicle: VehicleRecord = {
  id: 0,
  licensePlate: '',
  renavam: '',
  brand: '',
  model: '',
  color: '',
  manufacturerYear: 0,
  modelYear: 0,
  year: 0,
  power: 0,
  fuel: '',
  uf: '',
  tipo: '',
  stateEnabled: true,
  hasDocumentInconsistency: false,
  blocks: [],
};

export const toVehicleRecord = (answer: VehicleAnswer): VehicleRecord => ({
  ...answer,
  year: answer.modelYear,
  stateEnabled: AllowedStates.includes(answer.uf),
  blocks: answer.blocks ?? [],
});
