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

/** A vehicle as the vehicle service sends it. */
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
  /** The type that the services assume if no register has it. */
  inferredType?: string;
  ownerCpf?: string;
  hasDocumentInconsistency: boolean;
  blocks?: VehicleBlock[];
};

/** A vehicle in the app's form. */
export type VehicleRecord = VehicleAnswer & { year: number; stateEnabled: boolean; blocks: VehicleBlock[] };

/** The states whose vehicles the app serves. */
export const AllowedStates = ['SC', 'PR', 'SP', 'MG', 'RJ', 'RS', 'DF'];

/** Used while no vehicle is known. Screens recognise it by the empty plate. */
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

/** A converted plate's vehicle, as a look-up sends it. */
export type ConvertedVehicle = {
  id: number;
  placa: string;
  renavam: string;
  marca: string;
  modelo: string;
  info_webza?: { marca?: string; modelo?: string };
  cor: string;
  ano_fabricacao: number;
  ano_modelo: number;
  ano_fab: number;
  potencia: number;
  combustivel: string;
  uf: string;
  tipo: string;
  cpf?: string;
};

export const mapApiVehicleToAppVehicle = (answer: ConvertedVehicle): VehicleRecord => ({
  id: answer.id,
  licensePlate: answer.placa,
  renavam: answer.renavam,
  brand: answer.marca,
  model: answer.modelo,
  color: answer.cor,
  manufacturerYear: answer.ano_fabricacao,
  modelYear: answer.ano_modelo,
  year: answer.ano_fab,
  power: answer.potencia,
  fuel: answer.combustivel,
  uf: answer.uf,
  tipo: answer.tipo,
  ownerCpf: answer.cpf,
  stateEnabled: true,
  hasDocumentInconsistency: false,
  blocks: [],
});
