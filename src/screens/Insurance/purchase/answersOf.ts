import type { QuotationData } from '@/api/insurance/quotations';

/** Those of a saved quotation, as the form has them. */
export const answersOf = ({ user, vehicle, ...rest }: QuotationData): QuotationData => {
  const { street = '', number = '', complement = '', neighborhood = '', city = '', state = null } = user.address ?? {};
  const cep = toPostalCode(vehicle.cep);
  return {
    ...rest,
    user: { ...user, address: { cep, street, number, complement, neighborhood, city, state } },
    vehicle: { ...vehicle, cep },
  };
};

/** The service keeps a number, which has lost the zero that it began with. */
export const toPostalCode = (cep: string | number) => String(cep).padStart(8, '0');
