import type { VehicleAssistControl } from '../../src/api/assistance/vehicleAssistApi.ts';
import { ASSISTANCE_PRICES } from './cards.ts';
import { inDaysShown } from './dates.ts';

/** All plans for sale, those with the cheapest coverage first. */
export const assistPlans = ASSISTANCE_PRICES.map((price, index) => {
  const distance = index < 4 ? 100 : 300;
  const months = [1, 3, 6, 12][index % 4]!;
  const level = `SOON ${distance}KM`;
  return { id: index + 1, level, planType: months > 1 ? `${level} ${months}M` : level, distance, months, price };
});

const DAYS_A_MONTH = 30;

const paidFor = (daysLeft: number): VehicleAssistControl => ({
  active: daysLeft >= 0,
  daysLeft,
  nextPayment: inDaysShown(daysLeft),
  status: daysLeft >= 0 ? 'Em dia' : 'Atrasado',
  shouldRenew: daysLeft <= 5,
});

/** The plan of a person who paid that price. Only a person without a plan has a waiting period. */
export const paidPlan = (vehicleId: number, price: number, former?: VehicleAssistControl): VehicleAssistControl => {
  const { planType, distance, months } = assistPlans.find((plan) => plan.price === price) ?? assistPlans[0]!;
  const left = former?.active ? (former.daysLeft ?? 0) : 0;
  const waits = !former?.active || former.isGracePeriod;
  return {
    ...paidFor(left + months * DAYS_A_MONTH),
    vehicleId,
    planType,
    currentPlan: `Plano ${distance}km`,
    formattedStatus: waits ? 'Carência' : 'Em dia',
    isGracePeriod: waits,
    partner: { phoneNumber: '08005550124', whastappNumber: '5511955550124' },
  };
};

/** The ways in which a plan can change, in sequence or as alternatives. */
const MOVES: Record<string, VehicleAssistControl> = {
  /** The plan's waiting period ends. */
  serve: { ...paidFor(DAYS_A_MONTH), formattedStatus: 'Em dia' },
  remind: { ...paidFor(3), formattedStatus: 'Próximo do vencimento' },
  lapse: { ...paidFor(-3), formattedStatus: 'Atrasado' },
  /** It expired so long ago that the app no longer mentions it. */
  expire: { ...paidFor(-16), formattedStatus: 'Vencido' },
  cancel: { active: false, shouldRenew: false, status: 'Cancelado', formattedStatus: 'Cancelado', nextPayment: '' },
};

export const planMoves = Object.keys(MOVES);

export const movedPlan = (plan: VehicleAssistControl, move: string): VehicleAssistControl => ({
  ...plan,
  isGracePeriod: false,
  ...MOVES[move],
});
