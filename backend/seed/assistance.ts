import type { VehicleAssistControl } from '../../src/api/assistance/vehicleAssistApi.ts';
import { ASSISTANCE_PRICES } from './cards.ts';
import { inDaysShown } from './dates.ts';

/** Every plan that is sold, cheapest coverage first. */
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

/** What somebody has who paid that price. Only who had no plan waits before it serves. */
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

/** What can become of a plan, one thing after another or instead of another. */
const MOVES: Record<string, VehicleAssistControl> = {
  /** Its waiting period ends. */
  serve: { ...paidFor(DAYS_A_MONTH), formattedStatus: 'Em dia' },
  remind: { ...paidFor(3), formattedStatus: 'Próximo do vencimento' },
  lapse: { ...paidFor(-3), formattedStatus: 'Atrasado' },
  /** So long ago that nobody speaks of it any more. */
  expire: { ...paidFor(-16), formattedStatus: 'Vencido' },
  cancel: { active: false, shouldRenew: false, status: 'Cancelado', formattedStatus: 'Cancelado', nextPayment: '' },
};

export const planMoves = Object.keys(MOVES);

export const movedPlan = (plan: VehicleAssistControl, move: string): VehicleAssistControl => ({
  ...plan,
  isGracePeriod: false,
  ...MOVES[move],
});
