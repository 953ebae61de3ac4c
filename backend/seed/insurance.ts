import type {
  Insurance,
  InsuranceEligibility,
  InsuranceInstallment,
  InsurancePartner,
  LastPolicy,
} from '../../src/api/insurance/insurance.ts';
import { HERE } from '../here.ts';
import { inDays, inDaysShown } from './dates.ts';

/** An order, with the insurer's own data about it. */
export type InsuranceSeed = Insurance & { lastPolicy?: LastPolicy };

const STEPS = [
  ['PROPOSAL', 'Pedido recebido'],
  ['INSPECTION', 'Vistoria do veículo'],
  ['PAYMENT', 'Pagamento'],
  ['POLICY', 'Emissão da apólice'],
] as const;

/** `reached` is the first step that isn't finished. If it failed, `errorMessage` says why. */
const timeline = (reached: number, errorMessage?: string) => ({
  steps: STEPS.map(([name, description], index) => ({
    name,
    description,
    started: index <= reached,
    finished: index < reached,
    error: Boolean(errorMessage) && index === reached,
    errorMessage: index === reached ? errorMessage : undefined,
  })),
});

const inspection = (pendency: Insurance['pendency'], rest: Partial<Insurance> = {}) => ({
  status: 'VISTORIA' as const,
  pendency,
  inspectionDueDate: `${inDays(3)}T23:59:59.000Z`,
  timeline: timeline(1),
  ...rest,
});

const photoLink = { collateralInspectionLink: `${HERE}/outside/Vistoria%20Suhai` };
const trackerLink = { trackerScheduleLink: `${HERE}/outside/Rastreador%20Suhai` };

const BOLETO = `${HERE}/outside/Boleto%20Suhai`;

const policy = (status: LastPolicy['status'], rest?: Partial<LastPolicy>) => (order: InsuranceSeed) => ({
  lastPolicy: { id: (order.id ?? 0) + 500, status, ...rest },
});

/** The ways in which an order can change, in sequence or as alternatives. */
const MOVES: Record<string, (order: InsuranceSeed) => Partial<InsuranceSeed>> = {
  inspect: () => inspection('SUHAI_VISTORIA'),
  sendPhotoLink: () => inspection('SUHAI_VISTORIA', photoLink),
  askMorePhotos: () => inspection('SUHAI_VISTORIA_MAIS_FOTOS', photoLink),
  analysePhotos: () => inspection('SUHAI_VISTORIA_EM_ANDAMENTO', photoLink),
  askTracker: () => inspection('SUHAI_RASTREADOR_AGENDAMENTO', trackerLink),
  scheduleTracker: () => inspection('SUHAI_RASTREADOR', trackerLink),
  missTracker: () => inspection('SUHAI_RASTREADOR_REAGENDAMENTO', trackerLink),
  offerOtherTerms: () => inspection('SUHAI_RECUSA_REAVALIAVEL', { percentageCoverage: 80 }),
  accept: ({ paymentMethod }) => ({
    status: 'PAGAMENTO',
    pendency: undefined,
    paymentDueDate: inDays(5),
    timeline: timeline(2),
    ...(paymentMethod === 'BOLETO' && {
      barcodeNumber: '34191.79001 01043.510047 91020.150008 8 99990000018990',
      paymentLink: BOLETO,
    }),
  }),
  pay: (order) => ({
    status: 'CONCLUIDO',
    pendency: undefined,
    timeline: timeline(STEPS.length),
    policy: {
      link: `${HERE}/insurer/policy/${order.id}`,
      contacts: {
        robberyAndTheftChannel: '08003278424',
        assistanceChannel: '08007701000',
        accidentChannel: `${HERE}/outside/Sinistro%20Suhai`,
        ombudsmanChannel: '08007721214',
      },
    },
    ...policy('VIGENTE')(order),
  }),
  deny: () => ({
    status: 'NEGADO',
    pendency: undefined,
    timeline: timeline(1, 'A seguradora não aceitou o veículo na vistoria.'),
  }),
  refuse: () => ({
    status: 'NEGADO',
    pendency: undefined,
    timeline: timeline(1, 'Você recusou as novas condições da seguradora.'),
  }),
  suspend: policy('SUSPENSA', { limitPaymentInCaseSuspension: inDaysShown(10) }),
  cancelPolicy: policy('CANCELADA'),
  expirePolicy: policy('EXPIRADA'),
};

const MONTH = 30;

/** The boletos of a policy. The first one is paid. The state of the next one depends on the policy. */
export const installmentsOf = ({ installments = 12, lastPolicy }: InsuranceSeed): InsuranceInstallment[] => {
  const next = { SUSPENSA: 'Atrasado', CANCELADA: 'Cancelado', EXPIRADA: 'Pago' } as const;
  const open = (lastPolicy && next[lastPolicy.status as keyof typeof next]) ?? 'Em aberto';
  return Array.from({ length: installments }, (_, index) => {
    const status = index === 0 && lastPolicy ? 'Pago' : index === 1 || open !== 'Atrasado' ? open : 'Em aberto';
    return {
      id: index + 1,
      dueDate: inDaysShown((index - 1) * MONTH + (open === 'Atrasado' ? -2 : 10)),
      status,
      link: ['Em aberto', 'Atrasado'].includes(status) && index < 3 ? BOLETO : undefined,
    };
  });
};

export const insuranceMoves = Object.keys(MOVES);
export const isInsuranceMove = (move: string) => Object.hasOwn(MOVES, move);

export const movedInsurance = (order: InsuranceSeed, move: string): InsuranceSeed => ({
  ...order,
  ...MOVES[move]!(order),
  updatedAt: new Date().toISOString(),
});

/** An order at its start. */
export const newInsurance = (order: Pick<Insurance, 'id' | 'partner'> & Partial<Insurance>): InsuranceSeed => {
  const now = new Date().toISOString();
  return { status: 'NOVO', createdAt: now, updatedAt: now, timeline: timeline(0), ...order };
};

/** What the insurers say about a vehicle. Those in `partners` accept it. */
export const insurersOf = (...partners: InsurancePartner[]): InsuranceEligibility['partners'] => {
  const all: InsurancePartner[] = ['SUHAI', 'SUHAICAR', 'SUHAITRUCK', 'JUSTOS'];
  return Object.fromEntries(
    all.map((name) => [name, { eligible: partners.includes(name), visible: partners.includes(name) }]),
  );
};
