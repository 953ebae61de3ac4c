import type { InsuranceEligibility, InsurancePartner, InsuranceVehicleType } from '@/api/insurance/insurance';
import { queryClient } from '@/api/queryClient';

const INSURERS = { MOTO: 'SUHAI', CARRO: 'SUHAICAR', CAMINHAO: 'SUHAITRUCK' } as const satisfies Record<
  InsuranceVehicleType,
  InsurancePartner
>;

/** Keeps what the person said that their vehicle is: of the insurers that tell vehicles apart, the one for that is left. */
export const stateVehicleType = (phone: string, vehicleId: number, type: InsuranceVehicleType) =>
  queryClient.setQueryData<InsuranceEligibility | null>(
    ['EligibilityInsurance', phone, vehicleId],
    (eligibility) => eligibility && withVehicleType(eligibility, type),
  );

const withVehicleType = (eligibility: InsuranceEligibility, type: InsuranceVehicleType): InsuranceEligibility => {
  const partners = { ...eligibility.partners };
  for (const [its, partner] of Object.entries(INSURERS)) {
    const isIt = its === type;
    partners[partner] = { ...partners[partner], eligible: isIt, visible: isIt };
  }
  return { ...eligibility, partners, statedType: type };
};
