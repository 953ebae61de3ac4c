/** "ABC1D23" as it is read aloud: "ABC 1D23". */
export const formatLicensePlate = (plate: string) => `${plate.slice(0, 3)} ${plate.slice(3)}`;

export const formatModelAndBrand = ({ model, brand }: { model?: string; brand?: string }) =>
  [brand === '-' ? '' : brand, model].filter(Boolean).join(' - ');
