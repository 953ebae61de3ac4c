import type { InsuranceVehicleType } from '@/api/insurance/insurance';

import { useEligibilityInsurance, useShouldShowInsurance } from './useShouldShowInsurance';

/** What the insurance that is offered would insure. What the person said of their vehicle comes first. */
export const useInsuranceVehicleType = (): InsuranceVehicleType => {
  const { statedType } = useEligibilityInsurance().data ?? {};
  const offer = useShouldShowInsurance().currentInsurance?.metaProperty;
  if (statedType) return statedType;
  return offer === 'Suhai' ? 'MOTO' : offer === 'SuhaiTruck' ? 'CAMINHAO' : 'CARRO';
};

/** Texts are written for a car: this gives the words for what is insured. */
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

/** As the analysts' reports have it: a truck is no car. */
export const convertInsuranceTypeToAmplitudeType = (type: InsuranceVehicleType) =>
  type === 'CARRO' ? 'carro' : 'motocicleta';
