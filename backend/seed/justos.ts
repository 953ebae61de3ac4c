import { randomUUID } from 'node:crypto';

import type { JustosFipeVehicle, JustosPlan, JustosQuotation } from '../../src/api/insurance/justos.ts';
import type { FipeSeed } from './fipe.ts';
import type { VehicleSeed } from './vehicles.ts';

/**
 * A person's request for a price, by its token. A request that came with a vehicle belongs to the person who registers the
 * vehicle.
 */
export type JustosRequest = { phone?: string; vehicleId?: number; fipeCode?: string; isAnswered?: boolean };

/** The insurance that a person has proposed to buy, and whether it is paid. */
export type JustosPolicy = { phone: string; vehicleId: number; plan: string; price: number; paid: boolean };

const PLANS: (Omit<JustosPlan, 'price'> & { share: number })[] = [
  {
    title: 'Essencial',
    subtitle: 'Roubo e furto',
    coveragesItems: ['Roubo e furto', 'Assistência 24h'],
    coveragesSelected: { assistance24: true, theft: true, fire: false, collision: false },
    share: 0.0021,
  },
  {
    title: 'Completo',
    subtitle: 'O carro todo coberto',
    coveragesItems: ['Roubo e furto', 'Assistência 24h', 'Incêndio', 'Colisões e desastres naturais'],
    coveragesSelected: { assistance24: true, theft: true, fire: true, collision: true },
    deductible: 3200,
    share: 0.0036,
  },
  {
    title: 'Total',
    subtitle: 'Você e os outros cobertos',
    coveragesItems: ['Tudo do Completo', 'Danos corporais a terceiros', 'Danos materiais a terceiros'],
    coveragesSelected: {
      assistance24: true,
      theft: true,
      fire: true,
      collision: true,
      corporalDamage: true,
      materialDamage: true,
    },
    deductible: 2400,
    share: 0.0044,
  },
];

export const justosQuotationOf = (price: number): JustosQuotation & { createdAt: string } => ({
  quoteId: randomUUID(),
  createdAt: new Date().toISOString(),
  fipePricePercentageCovered: 100,
  plans: PLANS.map(({ share, ...plan }) => Object.assign(plan, { price: Number((price * share).toFixed(2)) })),
});

/** The possible versions of a vehicle. The first one is sold with two fuels. */
export const justosVersionsOf = ({ brand, modelYear }: VehicleSeed, { versions }: FipeSeed): JustosFipeVehicle[] =>
  versions.flatMap(({ label, value }, index) =>
    (index === 0 ? ['Flex', 'Gasolina'] : ['Flex']).map((fuel) => ({
      brand,
      model: label,
      fuel,
      year: modelYear,
      fipeCode: value,
    })),
  );
