import { useFormValue } from '@/components/forms/useFormValue';

/** What is known of the vehicle so far, from moment to moment: BV's lists hang on it. */
export const useBvVehicle = () => ({
  plate: useFormValue<string>('vehicle.plate'),
  modelYear: useFormValue<number>('vehicle.modelYear'),
  state: useFormValue<string>('vehicle.state'),
  brand: useFormValue<string>('vehicle.brand'),
  model: useFormValue<string>('vehicle.model'),
  type: useFormValue<string>('vehicle.type'),
});
