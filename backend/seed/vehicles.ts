import type { VehicleAnswer } from '../../src/api/vehicle/vehicleRecord.ts';
import { movedPlan, paidPlan } from './assistance.ts';
import { debitsResponse } from './debits.ts';
import { fipeOf } from './fipe.ts';
import { justosQuotationOf } from './justos.ts';
import { quotationExample } from './quotations.ts';
import type { Database } from './seed.ts';
import { situations } from './situations.ts';

export type VehicleSeed = VehicleAnswer & { blocks: NonNullable<VehicleAnswer['blocks']> };

const FIRST_VEHICLE = 101;
const FIRST_BATCH = 5001;

type VehicleTables = Pick<
  Database,
  | 'vehicles'
  | 'debits'
  | 'orders'
  | 'crlvs'
  | 'faceChecks'
  | 'fipe'
  | 'newRenainf'
  | 'lateDebits'
  | 'lateLookups'
  | 'licensingReminders'
  | 'outages'
  | 'refusedPlates'
  | 'lenders'
  | 'insurers'
  | 'loanExamples'
  | 'insuranceExamples'
  | 'savedQuotations'
  | 'quotations'
  | 'justosRequests'
  | 'chassisModels'
  | 'assistance'
>;

export const seedVehicles = () => {
  const seed: VehicleTables = {
    vehicles: {},
    debits: {},
    orders: {},
    crlvs: [],
    faceChecks: {},
    fipe: {},
    newRenainf: {},
    lateDebits: {},
    lateLookups: {},
    licensingReminders: {},
    outages: {},
    refusedPlates: {},
    lenders: {},
    insurers: {},
    loanExamples: {},
    insuranceExamples: {},
    savedQuotations: {},
    quotations: {},
    justosRequests: {},
    chassisModels: {},
    assistance: {},
  };
  Object.values(situations()).forEach(
    ({ plate, vehicle, debits = [], orders = [], documents = [], ...service }, index) => {
      if (vehicle) {
        const id = FIRST_VEHICLE + index;
        seed.vehicles[id] = { ...usualVehicle(), id, licensePlate: plate, renavam: renavamOf(index), ...vehicle };
        seed.debits[plate] = debitsResponse(FIRST_BATCH + index, debits);
        const { brand, model } = seed.vehicles[id];
        seed.orders[plate] = orders.map((order) => ({ ...order, vehicle_id: id, license_plate: plate, brand, model }));
        seed.crlvs.push(...documents.map((document) => ({ ...document, plate })));
        if (service.lenders) seed.lenders[id] = service.lenders;
        if (service.insurers) seed.insurers[id] = service.insurers;
        if (service.loan) seed.loanExamples[id] = service.loan;
        if (service.insurance) seed.insuranceExamples[id] = service.insurance;
        const { versions } = (seed.fipe[plate] = fipeOf(seed.vehicles[id], service.fipe));
        if (service.quotedBy === 'JUSTOS') {
          const token = `${plate}-cotado`;
          seed.quotations[id] = { ...justosQuotationOf(versions[0]!.price), token };
          seed.justosRequests[token] = { vehicleId: id };
        } else if (service.quotedBy) {
          seed.savedQuotations[id] = quotationExample(seed.vehicles[id], versions, service.quotedBy);
          seed.chassisModels[id] = versions.at(-1)!.value;
        }
        if (service.planPrice) seed.assistance[id] = movedPlan(paidPlan(id, service.planPrice), 'serve');
      }
      if (service.faceCheck) seed.faceChecks[plate] = true;
      if (service.newRenainf) seed.newRenainf[plate] = service.newRenainf;
      if (service.refusal) seed.refusedPlates[plate] = service.refusal;
      if (service.licensingReminder) seed.licensingReminders[plate] = service.licensingReminder;
      if (service.outage) seed.outages[plate] = service.outage;
      if (service.lateDebits) seed.lateDebits[plate] = service.lateDebits;
      if (service.lateLookup) seed.lateLookups[plate] = service.lateLookup;
    },
  );
  return seed;
};

const usualVehicle = () => ({
  brand: 'FIAT',
  model: 'UNO WAY 1.0',
  color: 'PRATA',
  manufacturerYear: 2018,
  modelYear: 2019,
  power: 75,
  fuel: 'ALCOOL/GASOLINA',
  uf: 'SP',
  tipo: 'AUTOMOVEL',
  ownerCpf: '52998224725',
  hasDocumentInconsistency: false,
  blocks: [],
});

const WEIGHTS = [3, 2, 9, 8, 7, 6, 5, 4, 3, 2];

/** The last digit checks the others. */
const renavamOf = (index: number) => {
  const digits = String(1_012_345_678 + index * 7919);
  const weighted = WEIGHTS.reduce((total, weight, place) => total + weight * Number(digits[place]), 0);
  return `${digits}${((weighted * 10) % 11) % 10}`;
};
