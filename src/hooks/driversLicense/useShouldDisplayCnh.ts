import { useTarvioServices } from '../services/useTarvioServices';
import { useLastAnswer } from '../user/useLastAnswer';
import { useUser } from '../user/useUser';
import { useDriverLicense } from './useDriverLicense';

/** Whether this person's driver's licence has a place in the app. */
export const useShouldDisplayCnh = () => {
  const { hasVehicle, data } = useUser();
  const license = useDriverLicense();
  const services = useTarvioServices();
  const { mocked, permission } = license.data;
  // Who has no vehicle is here for the licence: also to prove later that it is theirs, or to add what the service lacks.
  const isOwn = hasVehicle ? mocked === false && permission?.status === 'GRANTED' : Boolean(data.user.cpf);
  const isUnknown = license.isLoading || (license.isMissing && !license.refusal) || (hasVehicle && !services.isSuccess);

  const hasPlace = isOwn || Boolean(services.data.cnhService);
  // Nearly everybody has one.
  return useLastAnswer('driversLicense.hasPlace', hasPlace || !isUnknown ? hasPlace : undefined, true);
};
