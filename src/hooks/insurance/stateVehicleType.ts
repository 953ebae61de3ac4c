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

/** Keeps what the person said that their vehicle is: nobody else knows it. */
export const stateVehicleType = (phone: string, vehicleId: number, type: InsuranceVehicleType) => {
  getMMKVInstance().set(KEY, JSON.stringify({ vehicleId, type } satisfies Stated));
  queryClient.setQueryData<InsuranceEligibility | null>(
    ['EligibilityInsurance', phone, vehicleId],
    (eligibility) => eligibility && withStatedType(eligibility, vehicleId),
  );
};

/** Of the insurers that tell vehicles apart, the one for what the person said is left, unless none takes the vehicle. */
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
