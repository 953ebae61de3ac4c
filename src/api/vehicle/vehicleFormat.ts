import { capitalize } from '@/utils/names';

/** Adds a space for reading aloud: "ABC1D23" becomes "ABC 1D23". */
export const formatLicensePlate = (plate: string) => `${plate.slice(0, 3)} ${plate.slice(3)}`;

export const formatModelAndBrand = ({ model, brand }: { model?: string; brand?: string }) =>
  [brand === '-' ? '' : brand, model].filter(Boolean).join(' - ');

/** Some states put a code before the word: "1 - PRATA" becomes "Prata". */
export const normalizeVehicleColorOrFuel = (text?: string) => {
  if (!text) return '-';
  const [first = '', second] = text.split('-');
  return capitalize(second === undefined ? first : second.trim());
};
