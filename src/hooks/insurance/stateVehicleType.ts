import type { InsuranceEligibility, InsurancePartner, InsuranceVehicleType } from '@/api/insurance/insurance';
import { queryClient } from '@/api/queryClient';
import { getMMKVInstance } from '@/platform/fastStore';
import { maybeJSONParse } from '@/utils/json';

const INSURERS = { MOTO: 'SUHAI', CARRO: 'SUHAICAR', CAMINHAO: 'SUHAITRUCK' } as const satisfies Record<
  InsuranceVehicleType,
  InsurancePartner
>;

const KEY = 'insurance.vehicleType';

type Stated = { vehicleId?: number; type?: InsuranceVehicleType };

/** Stores the vehicle's type that the person has chosen, because no service knows it. */
export const stateVehicleType = (phone: string, vehicleId: number, type: InsuranceVehicleType) => {
  getMMKVInstance().set(KEY, JSON.stringify({ vehicleId, type } satisfies Stated));
  queryClient.setQueryData<InsuranceEligibility | null>(
    ['EligibilityInsurance', phone, vehicleId],
    (eligibility) => eligibility && withStatedType(eligibility, vehicleId),
  );
};

/**
 * Some insurers are for one type of vehicle only. Of these, only the insurer for the person's chosen type stays. If no
 * insurer accepts the vehicle, nothing changes.
 */
export const withStatedType = (eligibility: InsuranceEligibility, vehicleId: number): InsuranceEligibility => {
  const stated = (maybeJSONParse(getMMKVInstance().getString(KEY)) ?? {}) as Stated;
  const partners = { ...eligibility.partners };
  const isOffered = Object.values(partners).some((insurer) => insurer?.eligible);
  if (stated.vehicleId !== vehicleId || !isOffered) return eligibility;
  for (const [type, partner] of Object.entries(INSURERS)) {
    const isIt = type === stated.type;
    partners[partner] = { ...partners[partner], eligible: isIt, visible: isIt };
  }
  return { ...eligibility, partners, statedType: stated.type };
};
