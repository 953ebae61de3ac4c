import type { Insurance } from '@/api/insurance/insurance';
import type { ListedProposal, Terms } from '@/api/openProposals';

/** Nobody gets a second order for a vehicle from the same insurer while the first goes on. */
export const insuranceOf = (vehicleId: number) => `insurance ${vehicleId}`;

type Ordered = Pick<Insurance, 'planName' | 'paymentMethod' | 'installments'>;

export const insuranceTerms = ({ planName, paymentMethod, installments }: Ordered): Terms => ({
  planName,
  paymentMethod,
  installments,
});

/** By these an order is over, and the vehicle may get another. */
const ENDED = ['NEGADO', 'CONCLUIDO'];

/** What the insurer has refused, or called off, it doesn't insure either. */
const CALLED_OFF = /_(RECUSADA|CANCELADA)$/;

/** The insurer has a name for each kind of vehicle. */
export const SUHAI = ['SUHAI', 'SUHAICAR', 'SUHAITRUCK'];

/** Suhai's orders for the vehicle of that scope, as they are told from each other. */
export const listInsurances = (orders: Insurance[], scope: string): ListedProposal[] =>
  orders
    .filter(({ vehicleId = 0, partner }) => insuranceOf(vehicleId) === scope && SUHAI.includes(partner))
    .map((order) => ({
      id: String(order.id),
      hasEnded: ENDED.includes(order.status) || CALLED_OFF.test(order.pendency ?? ''),
      terms: insuranceTerms(order),
    }));
