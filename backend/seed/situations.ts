import type { CrlvRecord } from '../../src/api/crlv/crlvClient.ts';
import type { Debit } from '../../src/api/debits/debits.ts';
import type { InsuranceEligibility, InsurancePartner } from '../../src/api/insurance/insurance.ts';
import type { RefiDTO, RefiEligibility } from '../../src/api/loans/refi.ts';
import type { Order } from '../../src/api/orders/order.ts';
import { lastLicensed } from './dates.ts';
import { FEES, fine, installment, ipvaChoice, licensing, renainfFine } from './debits.ts';
import type { FipeVersions } from './fipe.ts';
import { type InsuranceSeed, insurersOf, movedInsurance, newInsurance } from './insurance.ts';
import { lenders, newLoan } from './loans.ts';
import { orderExamples } from './orderExamples.ts';
import { type Refusal, refusals } from './refusals.ts';
import type { VehicleSeed } from './vehicles.ts';

type Situation = {
  plate: string;
  /** Without it, the services don't know the vehicle. */
  vehicle?: Partial<VehicleSeed>;
  debits?: Debit[];
  orders?: Omit<Order, 'vehicle_id' | 'license_plate'>[];
  documents?: Omit<CrlvRecord, 'plate'>[];
  /** The document is sold only after a check of the owner's face. */
  faceCheck?: boolean;
  /** Without it, there is one version, and its year is known. */
  fipe?: FipeVersions;
  /** Fines that are so far only in the national register. */
  newRenainf?: Debit[];
  refusal?: Refusal;
  /** The reminder of the licensing that the app opens by itself. */
  licensingReminder?: 'dialog' | 'drawer';
  /** The service that always fails for this vehicle. */
  outage?: 'vehicle' | 'debits';
  /** Its debits take this many seconds if the app doesn't wait for them. */
  lateDebits?: { seconds: number; isAnnounced: boolean };
  /** The same for its look-up. Without `seconds` it never ends. */
  lateLookup?: { seconds?: number };
  /** What lenders and insurers say about it. */
  lenders?: RefiEligibility['partners'];
  insurers?: InsuranceEligibility['partners'];
  /** This insurer has already made a quotation. It reads the model from the chassis: the last version of the vehicle. */
  quotedBy?: InsurancePartner;
  /** The person who registers the vehicle gets these. */
  loan?: RefiDTO;
  insurance?: InsuranceSeed;
  /** The price of its plan of the 24-hour assistance, if it has one. */
  planPrice?: number;
};

/**
 * One plate for each situation. This is everything that the seed knows about vehicles. A new one comes last: its place gives
 * the vehicle its id, and tests know some of them.
 */
export const situations = (): Record<string, Situation> => ({
  'Licenciamento vencido e parcelas do IPVA': {
    plate: 'ABC1D23',
    vehicle: { brand: 'FIAT', model: 'UNO WAY 1.0' },
    debits: [
      licensing(1, -12, { dependencies: ['2', '3', '4'] }),
      installment(2, 3, 20),
      installment(3, 4, 50, { dependencies: ['2'] }),
      fine(4, 0, 8),
    ],
    fipe: {
      names: [
        'UNO WAY 1.0 EVO Fire Flex 8V 5p',
        'UNO WAY 1.4 EVO Fire Flex 8V 5p',
        'UNO WAY Celeb. 1.0 EVO F.Flex 8V 5p',
      ],
    },
  },
  'Nada a pagar': { plate: 'LIV1A00', vehicle: { brand: 'VW', model: 'GOL 1.6', color: 'BRANCA' } },
  'Quatro multas': {
    plate: 'MUL4T04',
    vehicle: { brand: 'HONDA', model: 'CG 160 TITAN', tipo: 'MOTOCICLETA', uf: 'PR', color: 'VERMELHA', power: 15 },
    fipe: { isYearKnown: false },
    debits: [fine(11, 1, 15), fine(12, 2, 21), fine(13, 3, -3), fine(14, 4, 34)],
  },
  Bloqueado: {
    plate: 'BLQ2B02',
    vehicle: {
      brand: 'GM',
      model: 'ONIX LT',
      blocks: [
        {
          type: 'JUDICIAL',
          title: 'Restrição judicial',
          description: 'Há uma restrição judicial sobre este veículo. Procure o cartório que a registrou.',
        },
      ],
    },
    debits: [licensing(21, 30), fine(22, 0, 12)],
  },
  'Débitos que falham': { plate: 'ERR5D00', vehicle: { brand: 'FORD', model: 'KA SE' }, outage: 'debits' },
  'Consulta que pede o RENAVAM': {
    plate: 'RNV3F03',
    vehicle: { brand: 'VW', model: 'FOX 1.0', uf: 'MG' },
    refusal: refusals.renavamNeeded,
  },
  'Débitos que chegam depois, com aviso': {
    plate: 'PSH7D07',
    vehicle: { brand: 'RENAULT', model: 'SANDERO 1.0' },
    debits: [fine(71, 0, 12)],
    lateDebits: { seconds: 10, isAnnounced: true },
  },
  'Débitos que chegam depois, sem aviso': {
    plate: 'POL8D08',
    vehicle: { brand: 'TOYOTA', model: 'ETIOS 1.5' },
    debits: [fine(81, 2, 9)],
    lateDebits: { seconds: 10, isAnnounced: false },
  },
  'Veículo que falha': { plate: 'FAL9F09', vehicle: { brand: 'PEUGEOT', model: '208 ACTIVE' }, outage: 'vehicle' },
  'Placa trocada: antes ABC1234': { plate: 'ABC1C34', vehicle: { brand: 'FIAT', model: 'PALIO FIRE' } },
  'Veículo que chega depois, com aviso': {
    plate: 'DEM1A11',
    vehicle: { brand: 'HYUNDAI', model: 'HB20 1.0' },
    debits: [fine(111, 5, 18)],
    lateLookup: { seconds: 8 },
  },
  'Veículo que nunca chega': { plate: 'NUN2C12', vehicle: { brand: 'NISSAN', model: 'MARCH 1.0' }, lateLookup: {} },
  'Multas Renainf': {
    plate: 'RNF3F13',
    vehicle: { brand: 'JEEP', model: 'RENEGADE SPORT', color: 'PRETA' },
    debits: [renainfFine(131, 1, -20), renainfFine(132, 2, -5), fine(133, 0, 25)],
    orders: [
      {
        id: 7131,
        main_service: 'LICENCIAMENTO',
        status: 'EM_ANDAMENTO',
        payment_status: 'PAID',
        service_fee: FEES.licensing,
      },
    ],
  },
  'Duzentos débitos': {
    plate: 'DUZ2E14',
    vehicle: { brand: 'VW', model: 'SAVEIRO CS' },
    debits: [
      licensing(1400, 25, { dependencies: ['1401', '1402'] }),
      ...Array.from({ length: 199 }, (_, index) => fine(1401 + index, index, index - 20)),
    ],
  },
  'Consulta que pede o estado': {
    plate: 'EST4A15',
    vehicle: { brand: 'CHEVROLET', model: 'PRISMA LT' },
    refusal: refusals.stateNeeded,
  },
  'IPVA à vista ou em cinco parcelas': {
    plate: 'IPV5A16',
    vehicle: { brand: 'TOYOTA', model: 'COROLLA XEI', color: 'CINZA' },
    debits: [licensing(160, 120, { dependencies: ['161', '167'] }), ...ipvaChoice(161, 6), fine(167, 1, 40)],
  },
  'Multa em processamento': {
    plate: 'PRC6C17',
    vehicle: { brand: 'FIAT', model: 'ARGO DRIVE' },
    debits: [fine(171, 2, 10, { inProcess: true }), fine(172, 0, 14)],
  },
  'Documento do dono desatualizado': {
    plate: 'DOC7C18',
    vehicle: { brand: 'GM', model: 'CELTA LIFE', hasDocumentInconsistency: true },
  },
  'Registrado em estado não atendido': {
    plate: 'GOI8A19',
    vehicle: { brand: 'FORD', model: 'RANGER XLS', uf: 'GO' },
    fipe: { names: [] },
  },
  'Multa Renainf que aparece ao licenciar': {
    plate: 'NOV9R20',
    vehicle: { brand: 'VW', model: 'POLO 1.0', color: 'AZUL' },
    debits: [licensing(200, 15)],
    newRenainf: [renainfFine(201, 0, -30)],
  },
  'Pedidos em cada situação': {
    plate: 'PED1D21',
    vehicle: { brand: 'RENAULT', model: 'KWID ZEN', color: 'LARANJA' },
    debits: [renainfFine(211, 0, -8)],
    orders: orderExamples(),
  },
  'Consulta de estado não atendido': { plate: 'BAH1A10', refusal: refusals.stateNotServed },
  'Limite de consultas': { plate: 'LIM4F03', refusal: refusals.limitReached },
  'Consulta que falha': { plate: 'SRV5R00', refusal: refusals.failure },
  'Documento em dia e outro vencido': {
    plate: 'CRV2D24',
    vehicle: { brand: 'VW', model: 'NIVUS HIGHLINE', color: 'AZUL' },
    documents: [
      { year: lastLicensed(), status: 'UP_TO_DATE' },
      { year: lastLicensed() - 1, status: 'HAS_OVERDUE' },
    ],
  },
  'Documento que pode ser atualizado': {
    plate: 'ATU3E25',
    vehicle: { brand: 'RENAULT', model: 'KWID ZEN', color: 'BRANCA' },
    documents: [{ year: lastLicensed() - 1, status: 'HAS_OVERDUE' }],
    fipe: { names: ['KWID Zen 1.0 Flex 12V 5p', 'KWID Zen 1.0 Flex 12V 5p (2ª série)'], isYearKnown: false },
  },
  'Documento que pede uma selfie': {
    plate: 'SEL4F26',
    vehicle: { brand: 'HYUNDAI', model: 'CRETA 1.6', color: 'PRATA' },
    faceCheck: true,
  },
  'Licenciamento perto de vencer, lembrado em tela cheia': {
    plate: 'LCD5G27',
    vehicle: { brand: 'TOYOTA', model: 'YARIS XL', color: 'PRATA' },
    debits: [licensing(270, 12, { dependencies: ['271'] }), fine(271, 0, 5)],
    licensingReminder: 'dialog',
  },
  'Licenciamento vencido, lembrado em uma gaveta': {
    plate: 'LCG6H28',
    vehicle: { brand: 'FIAT', model: 'MOBI LIKE', color: 'VERMELHA' },
    debits: [licensing(280, -20, { dependencies: ['281', '282'] }), fine(281, 3, -9), fine(282, 4, 12)],
    licensingReminder: 'drawer',
  },
  'Empréstimo dos três credores': {
    plate: 'EMP1A29',
    vehicle: { brand: 'TOYOTA', model: 'HILUX SRV', color: 'PRETA' },
    lenders: lenders.all,
  },
  'Empréstimo só da Creditas': {
    plate: 'EMP2B30',
    vehicle: { brand: 'HONDA', model: 'FIT EX', color: 'CINZA' },
    fipe: { names: [] },
    lenders: lenders.creditasOnly,
  },
  'Nenhum empréstimo': {
    plate: 'EMP3C31',
    vehicle: { brand: 'VW', model: 'FUSCA 1600', modelYear: 1995, manufacturerYear: 1995, color: 'BEGE' },
    lenders: lenders.none,
  },
  'Empréstimo em andamento': {
    plate: 'EMP4D32',
    vehicle: { brand: 'FIAT', model: 'TORO FREEDOM', color: 'VERMELHA' },
    loan: newLoan({ id: 321, externalId: 'creditas-321', partner: 'CREDITAS', amount: 30_000, installment: 36 }),
  },
  'Seguro de carro': {
    plate: 'SEG5E33',
    vehicle: { brand: 'CHEVROLET', model: 'TRACKER LT', color: 'BRANCA' },
    insurers: insurersOf('SUHAICAR'),
  },
  'Seguro de moto': {
    plate: 'SEG6F34',
    vehicle: { brand: 'YAMAHA', model: 'FAZER 250', tipo: 'MOTOCICLETA', color: 'AZUL', power: 21 },
    insurers: insurersOf('SUHAI'),
  },
  'Seguro por assinatura': {
    plate: 'JUS7G35',
    vehicle: { brand: 'RENAULT', model: 'DUSTER ICONIC', color: 'VERDE' },
    insurers: insurersOf('JUSTOS'),
  },
  'Veículo com apólice': {
    plate: 'APO8H36',
    // They make offers after its insurance has ended or was refused.
    insurers: insurersOf('SUHAICAR'),
    vehicle: { brand: 'FORD', model: 'ECOSPORT SE', color: 'PRATA' },
    insurance: movedInsurance(
      newInsurance({
        id: 8361,
        partner: 'SUHAICAR',
        planName: 'Roubo e furto',
        paymentMethod: 'BOLETO',
        installments: 12,
        installmentsValue: 149.9,
        userEmail: 'maria@exemplo.com.br',
      }),
      'pay',
    ),
  },
  'Seguro de carro já cotado': {
    plate: 'COT9I37',
    vehicle: { brand: 'HONDA', model: 'CITY EX', color: 'PRATA' },
    insurers: insurersOf('SUHAICAR'),
    quotedBy: 'SUHAICAR',
  },
  'Seguro cotado com o modelo errado': {
    plate: 'COT0J38',
    vehicle: { brand: 'VW', model: 'VOYAGE 1.6', color: 'BRANCA' },
    fipe: { names: ['VOYAGE 1.0 Flex 12V 4p', 'VOYAGE 1.6 MSI Flex 8V 4p'] },
    insurers: insurersOf('SUHAICAR'),
    quotedBy: 'SUHAICAR',
  },
  'Assistência 24 horas ativa': {
    plate: 'GUI9J37',
    vehicle: { brand: 'VW', model: 'UP TAKE 1.0', color: 'PRATA' },
    planPrice: 2390,
  },
  'Seguro por assinatura já cotado': {
    plate: 'JUS1K39',
    vehicle: { brand: 'HYUNDAI', model: 'CRETA PLATINUM', color: 'PRATA' },
    insurers: insurersOf('JUSTOS'),
    quotedBy: 'JUSTOS',
  },
});
