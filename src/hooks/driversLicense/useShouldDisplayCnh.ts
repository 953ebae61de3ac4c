import { useTarvioServices } from '../services/useTarvioServices';
import { useLastAnswer } from '../user/useLastAnswer';
import { useUser } from '../user/useUser';
import { useDriverLicense } from './useDriverLicense';

/** Whether the app shows the driver's licence to this person. */
export const useShouldDisplayCnh = () => {
  const { hasVehicle, data } = useUser();
  const license = useDriverLicense();
  const services = useTarvioServices();
  const { mocked, permission } = license.data;
  // People without a vehicle use the app only for the licence. They may still have to prove that it is theirs, or add
  // missing data.
  const isOwn = hasVehicle ? mocked === false && permission?.status === 'GRANTED' : Boolean(data.user.cpf);
  const isUnknown = license.isLoading || (license.isMissing && !license.refusal) || (hasVehicle && !services.isSuccess);

  const hasPlace = isOwn || Boolean(services.data.cnhService);
  // Nearly all people see it, so the first answer is true.
  return useLastAnswer('driversLicense.hasPlace', hasPlace || !isUnknown ? hasPlace : undefined, true);
};
