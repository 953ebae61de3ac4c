import type { VehicleAssistControl } from '../../src/api/assistance/vehicleAssistApi.ts';
import type { DeeplinkInfos, TokenizedCard } from '../../src/api/checkout/checkoutRecords.ts';
import type { CrlvRecord } from '../../src/api/crlv/crlvClient.ts';
import type { Debit, DebitsResponse } from '../../src/api/debits/debits.ts';
import type { DriverLicenseRecord } from '../../src/api/driversLicense/driverLicenseRecord.ts';
import type { FipeCodes } from '../../src/api/fipe/fipeClient.ts';
import type { InsuranceEligibility } from '../../src/api/insurance/insurance.ts';
import type { RefiDTO, RefiEligibility } from '../../src/api/loans/refi.ts';
import type { SimulationEntity } from '../../src/api/loans/simulation.ts';
import type { Order, OrderSchedule } from '../../src/api/orders/order.ts';
import type { ConsentEntry, UserPermission } from '../../src/api/permissions/permissionsApi.ts';
import type { FipeSeed } from './fipe.ts';
import type { InsuranceSeed } from './insurance.ts';
import type { JustosPolicy, JustosRequest } from './justos.ts';
import type { OrderSeed } from './orders.ts';
import type { QuotationSeed } from './quotations.ts';
import type { Refusal } from './refusals.ts';
import { seedRemoteConfig } from './remoteConfig.ts';
import { seedVehicles, type VehicleSeed } from './vehicles.ts';

export type User = {
  id: string;
  phone: string;
  vehicleIds: number[];
  lastVehicleId?: number;
  completedOnboarding?: boolean;
  featureTags?: string[];
  /** The newest is last. */
  lastSearchedVehicles?: { licensePlate: string; brand: string; model: string }[];
  [field: string]: unknown;
};

/** The buyer, if a person bought the document. */
export type CrlvSeed = CrlvRecord & { userId?: string };

/** News for a person, in a list that they can read later. */
export type Notice = {
  id: string;
  status: string;
  title?: string;
  subtitle?: string;
  text?: string;
  theme?: string;
  themeStatus?: 'SUCCESS' | 'ATTENTION' | 'ALERT' | 'ERROR' | 'CRITICAL' | 'INFO';
  createdAt?: string;
  buttonText?: string;
  link?: string;
};

export type Database = {
  /** People read what was true so many milliseconds ago. */
  lag: number;
  /** How the services say "there is none": '404', '204' or 'null'. Without it, each of them has its own way. */
  none?: string;
  /** By phone. */
  users: Record<string, User>;
  /** The last code sent to each phone. */
  codes: Record<string, string>;
  vehicles: Record<string, VehicleSeed>;
  /** By plate. */
  debits: Record<string, DebitsResponse>;
  /** By plate: fines that are so far only in the national register. */
  newRenainf: Record<string, Debit[]>;
  /** By plate. */
  orders: Record<string, OrderSeed[]>;
  /** By user id. */
  savedCards: Record<string, TokenizedCard[]>;
  /** The card gateway's answer when a card is tried before its order. */
  preAuth: { resultCode: string; refusalReasonCode?: string };
  /** Checkouts that a link opens, by the link's id. */
  deeplinkCheckouts: Record<string, DeeplinkInfos>;
  /** The answer to each order, by the id of the attempt. */
  placedOrders: Record<string, object>;
  /** Plates whose buyers already know that blocks hold the document back. */
  toldOfBlocks: Record<string, true>;
  /** How the next IPVA instalments will be paid, by the id in the order. */
  orderSchedules: Record<string, OrderSchedule>;
  /** Plates whose debits take some time if the app doesn't wait for them. */
  lateDebits: Record<string, { seconds: number; isAnnounced: boolean; isComputing?: boolean }>;
  /** Plates whose look-up takes some time if the app doesn't wait for it. Without `seconds` it never ends. */
  lateLookups: Record<string, { seconds?: number }>;
  /** The reminder of the licensing that the app opens by itself, by plate. */
  licensingReminders: Record<string, 'dialog' | 'drawer'>;
  /** Plates for which one service always fails. */
  outages: Record<string, 'vehicle' | 'debits'>;
  /** The service's answers to plates that it refuses to register. */
  refusedPlates: Record<string, Refusal>;
  /** By id. Each is shown to everybody once, unless it is a draft. */
  communications: Record<string, { isDraft?: boolean; readBy?: string[]; [field: string]: unknown }>;
  /** By user id. */
  notices: Record<string, Notice[]>;
  permissions: Record<string, UserPermission[]>;
  /** The decisions about the licence's data by user id, the newest first. */
  consents: Record<string, ConsentEntry[]>;
  /** The result of the next face check. With "CAMERA", the camera itself fails. */
  nextSelfie: 'GRANTED' | 'DENIED' | 'ERROR' | 'CAMERA';
  /** The duration of a face check. */
  secondsToCheckFace: number;
  /** By vehicle id. */
  assistance: Record<string, VehicleAssistControl>;
  /** By phone: the current loan, the expired loan, and the insurance orders with the newest first. */
  loans: Record<string, RefiDTO>;
  expiredLoans: Record<string, RefiDTO>;
  /** The kinds of documents that the lender already has, by phone. */
  loanDocuments: Record<string, string[]>;
  /** The last code that SIM sent to each phone, and when. */
  simCodes: Record<string, { code: string; sentAt: string }>;
  /** The last loan simulation of each person with each vehicle. */
  simulations: SimulationEntity[];
  insurances: Record<string, InsuranceSeed[]>;
  /** Loans and insurance orders that come with a vehicle, by its id, until a person registers it. */
  loanExamples: Record<string, RefiDTO>;
  insuranceExamples: Record<string, InsuranceSeed>;
  /** What each lender and insurer says about a vehicle, by its id. */
  lenders: Record<string, RefiEligibility['partners']>;
  insurers: Record<string, InsuranceEligibility['partners']>;
  /** Justos's offers by vehicle id, the requests for them by token, and the policies by number. */
  quotations: Record<string, object>;
  justosRequests: Record<string, JustosRequest>;
  justosPolicies: Record<string, JustosPolicy>;
  /** The other insurers' quotations, by vehicle id. */
  savedQuotations: Record<string, QuotationSeed>;
  /** By vehicle id: the code in the price table, for vehicles whose model the insurer reads from the chassis. */
  chassisModels: Record<string, string>;
  /** The digital vehicle documents, the newest first. */
  crlvs: CrlvSeed[];
  /** Plates whose document is sold only after a check of the owner's face. */
  faceChecks: Record<string, true>;
  /** The orders whose document was issued. */
  issuedOrders: Order['id'][];
  /** The price table's data, by plate. */
  fipe: Record<string, FipeSeed>;
  /** The last version chosen for a vehicle, by its id. */
  fipeChoices: Record<string, FipeCodes>;
  /** By user id. */
  driversLicenses: Record<string, DriverLicenseRecord>;
  /** The phones that get push messages, by their tokens. */
  devices: Record<string, object>;
  /** The experiments in which each person was last seen, by user id. */
  activities: Record<string, object>;
  onboarding: object;
  appUpdate: object;
  remoteConfig: Record<string, unknown>;
};

export const seed = (): Database => ({
  lag: Number(process.env.LAG || 0),
  none: process.env.NONE || undefined,
  users: {},
  codes: {},
  ...seedVehicles(),
  orderSchedules: {},
  savedCards: {},
  preAuth: { resultCode: 'Authorised' },
  deeplinkCheckouts: {},
  placedOrders: {},
  toldOfBlocks: {},
  communications: {
    licenciamento: {
      isDraft: true,
      screens: ['Home'],
      title: 'Seu licenciamento em dia',
      description: 'Pague aqui no Tarvio em até HIGHLIGHT_TEXT no cartão e rode sem preocupação.',
      descriptionHighlight: ['12 vezes'],
      cardSubtitle: 'Evite a multa',
      cardDescription: 'Rodar sem licenciamento custa HIGHLIGHT_TEXT e 7 pontos na CNH.',
      cardDescriptionHighlight: ['R$ 293,47'],
      buttonText: 'Pagar agora',
      buttonLink: 'tarvio://checkout',
      viewEventProperty: 'Licenciamento',
      actionEventProperty: 'Licenciamento',
    },
  },
  notices: {},
  permissions: {},
  consents: {},
  nextSelfie: 'GRANTED',
  secondsToCheckFace: 8,
  loans: {},
  expiredLoans: {},
  loanDocuments: {},
  simCodes: {},
  simulations: [],
  insurances: {},
  justosPolicies: {},
  issuedOrders: [],
  fipeChoices: {},
  driversLicenses: {},
  devices: {},
  activities: {},
  onboarding: {
    valueProposition: [
      {
        title: 'O Tarvio resolve seus débitos',
        subtitle: 'Licenciamento, IPVA e multas em um só lugar, sem filas e em poucos cliques.',
      },
    ],
  },
  appUpdate: { action: '', text: '', newVersionAvailable: false },
  remoteConfig: seedRemoteConfig(),
});
