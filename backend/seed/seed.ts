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
  /** The newest last. */
  lastSearchedVehicles?: { licensePlate: string; brand: string; model: string }[];
  [field: string]: unknown;
};

/** Who bought it, if anybody did. */
export type CrlvSeed = CrlvRecord & { userId?: string };

/** Something that a person is told, in a list that waits for them. */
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
  /** By phone. */
  users: Record<string, User>;
  /** The code last sent to each phone. */
  codes: Record<string, string>;
  vehicles: Record<string, VehicleSeed>;
  /** By plate. */
  debits: Record<string, DebitsResponse>;
  /** By plate: fines that only the national register knows so far. */
  newRenainf: Record<string, Debit[]>;
  /** By plate. */
  orders: Record<string, OrderSeed[]>;
  /** By user id. */
  savedCards: Record<string, TokenizedCard[]>;
  /** What the card gateway says when a card is tried before its order. */
  preAuth: { resultCode: string; refusalReasonCode?: string };
  /** Checkouts that a link leads to, by the link's id. */
  deeplinkCheckouts: Record<string, DeeplinkInfos>;
  /** What was answered to each order that was made, by the id of the attempt. */
  placedOrders: Record<string, object>;
  /** Plates whose buyers know that blocks keep the document back. */
  toldOfBlocks: Record<string, true>;
  /** How the next IPVA instalments will be paid, by the id that the order names. */
  orderSchedules: Record<string, OrderSchedule>;
  /** Plates whose debits take a while where the app doesn't wait for them. */
  lateDebits: Record<string, { seconds: number; isAnnounced: boolean; isComputing?: boolean }>;
  /** Plates whose look-up takes a while where the app doesn't wait for it; without seconds it never ends. */
  lateLookups: Record<string, { seconds?: number }>;
  /** How the app reminds of a licensing by itself, by plate. */
  licensingReminders: Record<string, 'dialog' | 'drawer'>;
  /** Plates for which a service has nothing but failures. */
  outages: Record<string, 'vehicle' | 'debits'>;
  /** How the service answers to plates that it won't register. */
  refusedPlates: Record<string, Refusal>;
  /** By id. Each is shown once to everybody, unless it is a draft. */
  communications: Record<string, { isDraft?: boolean; readBy?: string[]; [field: string]: unknown }>;
  /** By user id. */
  notices: Record<string, Notice[]>;
  permissions: Record<string, UserPermission[]>;
  /** The decisions on the licence's data by user id, the newest first. */
  consents: Record<string, ConsentEntry[]>;
  /** What the check of the next face finds; "CAMERA" has the camera itself fail. */
  nextSelfie: 'GRANTED' | 'DENIED' | 'ERROR' | 'CAMERA';
  /** How long the check of a face takes. */
  secondsToCheckFace: number;
  /** By vehicle id. */
  assistance: Record<string, VehicleAssistControl>;
  /** The loan under way, the one that ran out, and the insurance orders, the newest first, by phone. */
  loans: Record<string, RefiDTO>;
  expiredLoans: Record<string, RefiDTO>;
  /** The kinds of documents that its lender has for the loan of each phone. */
  loanDocuments: Record<string, string[]>;
  /** The code that SIM last sent to each phone, and when. */
  simCodes: Record<string, { code: string; sentAt: string }>;
  /** The last simulation of a loan that each person made with each vehicle. */
  simulations: SimulationEntity[];
  insurances: Record<string, InsuranceSeed[]>;
  /** Those that come with a vehicle, by its id, until somebody registers it. */
  loanExamples: Record<string, RefiDTO>;
  insuranceExamples: Record<string, InsuranceSeed>;
  /** What each lender and insurer says of a vehicle, by its id. */
  lenders: Record<string, RefiEligibility['partners']>;
  insurers: Record<string, InsuranceEligibility['partners']>;
  /** What Justos has offered, by vehicle id; who asked it, by token, and what they have taken, by number. */
  quotations: Record<string, object>;
  justosRequests: Record<string, JustosRequest>;
  justosPolicies: Record<string, JustosPolicy>;
  /** What the other insurers have, by vehicle id. */
  savedQuotations: Record<string, QuotationSeed>;
  /** Vehicles whose model the insurer reads from the chassis: their code in the price table, by vehicle id. */
  chassisModels: Record<string, string>;
  /** The digital vehicle documents, the newest first. */
  crlvs: CrlvSeed[];
  /** Plates whose document is sold only after a check of the owner's face. */
  faceChecks: Record<string, true>;
  /** The orders whose document has been issued. */
  issuedOrders: Order['id'][];
  /** What the price table knows, by plate. */
  fipe: Record<string, FipeSeed>;
  /** The version that was last chosen for a vehicle, by its id. */
  fipeChoices: Record<string, FipeCodes>;
  /** By user id. */
  driversLicenses: Record<string, DriverLicenseRecord>;
  /** The phones that push messages reach, by their tokens. */
  devices: Record<string, object>;
  /** The experiments that somebody was last seen in, by user id. */
  activities: Record<string, object>;
  onboarding: object;
  appUpdate: object;
  remoteConfig: Record<string, unknown>;
};

export const seed = (): Database => ({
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
