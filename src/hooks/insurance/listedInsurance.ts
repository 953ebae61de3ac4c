import type { Insurance } from '@/api/insurance/insurance';
import type { ListedProposal, Terms } from '@/api/openProposals';

/**
 * The scope of a vehicle's insurance proposals. While one order is active, the same insurer gets no second one for that
 * vehicle.
 */
export const insuranceOf = (vehicleId: number) => `insurance ${vehicleId}`;

type Ordered = Pick<Insurance, 'planName' | 'paymentMethod' | 'installments'>;

export const insuranceTerms = ({ planName, paymentMethod, installments }: Ordered): Terms => ({
  planName,
  paymentMethod,
  installments,
});

/** With these statuses, an order has ended, and the vehicle may get another. */
const ENDED = ['NEGADO', 'CONCLUIDO'];

/** If the insurer has refused or cancelled the order, that order has ended too. */
const CALLED_OFF = /_(RECUSADA|CANCELADA)$/;

/** The insurer has a different name for each kind of vehicle. */
export const SUHAI = ['SUHAI', 'SUHAICAR', 'SUHAITRUCK'];

/** Suhai's orders for the vehicle of this scope, with the data that distinguish them. */
export const listInsurances = (orders: Insurance[], scope: string): ListedProposal[] =>
  orders
    .filter(({ vehicleId = 0, partner }) => insuranceOf(vehicleId) === scope && SUHAI.includes(partner))
    .map((order) => ({
      id: String(order.id),
      hasEnded: ENDED.includes(order.status) || CALLED_OFF.test(order.pendency ?? ''),
      terms: insuranceTerms(order),
    }));
