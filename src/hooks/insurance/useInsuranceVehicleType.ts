import type { InsuranceVehicleType } from '@/api/insurance/insurance';

import { useEligibilityInsurance, useShouldShowInsurance } from './useShouldShowInsurance';

/** The vehicle's type for the offered insurance. The type that the person has chosen comes first. */
export const useInsuranceVehicleType = (): InsuranceVehicleType => {
  const { statedType } = useEligibilityInsurance().data ?? {};
  const offer = useShouldShowInsurance().currentInsurance?.metaProperty;
  if (statedType) return statedType;
  return offer === 'Suhai' ? 'MOTO' : offer === 'SuhaiTruck' ? 'CAMINHAO' : 'CARRO';
};

/** The texts are written for a car. This returns the words for the insured vehicle. */
export const useStrFromSuhaiVehicleType = (text: keyof typeof WORDS) => {
  const type = useInsuranceVehicleType();
  return type === 'CARRO' ? text : WORDS[text][type];
};

const WORDS = {
  'o carro': { MOTO: 'a moto', CAMINHAO: 'o caminhão' },
  'do carro': { MOTO: 'da moto', CAMINHAO: 'do caminhão' },
  'seu carro': { MOTO: 'sua moto', CAMINHAO: 'seu caminhão' },
  'Seu carro': { MOTO: 'Sua moto', CAMINHAO: 'Seu caminhão' },
};

/** The type's name in the analytics. There, a truck isn't a car. */
export const convertInsuranceTypeToAmplitudeType = (type: InsuranceVehicleType) =>
  type === 'CARRO' ? 'carro' : 'motocicleta';
