import { useTarvioServices } from '../services/useTarvioServices';
import { useDriverLicense } from './useDriverLicense';

/** Whether this person's driver's licence has a place in the app. `whileLoading` is the answer until that is known. */
export const useShouldDisplayCnh = (whileLoading = false) => {
  const license = useDriverLicense();
  const services = useTarvioServices();
  const { mocked, permission } = license.data;

  if ((mocked === false && permission?.status === 'GRANTED') || services.data.cnhService) return true;
  return whileLoading && (license.isLoading || services.isLoading);
};
