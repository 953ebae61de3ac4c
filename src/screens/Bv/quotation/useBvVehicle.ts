import { useFormValue } from '@/components/forms/useFormValue';

/** The current values of the form's vehicle fields. BV's lists depend on them. */
export const useBvVehicle = () => ({
  plate: useFormValue<string>('vehicle.plate'),
  modelYear: useFormValue<number>('vehicle.modelYear'),
  state: useFormValue<string>('vehicle.state'),
  brand: useFormValue<string>('vehicle.brand'),
  model: useFormValue<string>('vehicle.model'),
  type: useFormValue<string>('vehicle.type'),
});
