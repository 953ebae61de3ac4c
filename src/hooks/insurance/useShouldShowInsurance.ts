import { useQuery } from '@tanstack/react-query';

import { insuranceClient } from '@/api/insurance/insurance';

import { noneWhere } from '../query/noneWhere';
import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';
import { readStatedType, withStatedType } from './stateVehicleType';

/** The insurers that accept the current vehicle. It is null if the service says that there are none. */
export const useEligibilityInsurance = () => {
  const { phone = '' } = useUser().data.user;
  const vehicle = useVehicle();
  const { id, tipo, inferredType } = vehicle.data;
  const queryKey = ['EligibilityInsurance', phone, id] as const;
  const query = useQuery({
    queryKey,
    queryFn: async () => {
      const eligibility = await insuranceClient.insuranceEligibility(phone, id).catch(noneWhere(queryKey, [500, 503]));
      return eligibility && { ...eligibility, statedType: readStatedType(id) };
    },
    select: (eligibility) =>
      eligibility && (tipo || inferredType ? { ...eligibility, statedType: undefined } : withStatedType(eligibility)),
    enabled: Boolean(phone && id),
  });
  return { ...query, isLoading: query.isLoading || vehicle.isLoading };
};

/** The app offers the first of these insurers that accepts the vehicle. */
const OFFERS = [
  { partner: 'JUSTOS', property: 'Justos', metaProperty: 'Justos', destination: 'JustosStack' },
  { partner: 'SUHAI', property: 'ZivozEveduru', metaProperty: 'Suhai', destination: 'MultiInsuranceStackScreen' },
  { partner: 'SUHAICAR', property: 'ZivozEveduru', metaProperty: 'SuhaiCar', destination: 'MultiInsuranceStackScreen' },
  {
    partner: 'SUHAITRUCK',
    property: 'ZivozEveduru',
    metaProperty: 'SuhaiTruck',
    destination: 'MultiInsuranceStackScreen',
  },
] as const;

/** The insurance that the app offers for the current vehicle, if there is one. */
export const useShouldShowInsurance = () => {
  const { data, isLoading, isError, isFetched } = useEligibilityInsurance();
  const currentInsurance = OFFERS.find(({ partner }) => {
    const entry = data?.partners?.[partner];
    return entry?.eligible && entry.visible;
  });
  const alertCard = currentInsurance && data?.partners?.[currentInsurance.partner]?.alertCard;
  return {
    shouldShowInsuranceOffer: Boolean(currentInsurance),
    currentInsurance,
    alertCard,
    isLoading,
    isError,
    isFetched,
  };
};
