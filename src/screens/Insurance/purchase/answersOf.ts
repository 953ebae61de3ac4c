import type { QuotationData } from '@/api/insurance/quotations';

/** Those of a saved quotation, as the form has them. How to reach the person is known better by now. */
export const answersOf = ({ user, vehicle, ...rest }: QuotationData, known: QuotationData['user']): QuotationData => {
  const { street = '', number = '', complement = '', neighborhood = '', city = '', state = null } = user.address ?? {};
  const cep = toPostalCode(vehicle.cep);
  return {
    ...rest,
    user: {
      ...user,
      phone: known.phone,
      email: known.email || user.email,
      address: { cep, street, number, complement, neighborhood, city, state },
    },
    vehicle: { ...vehicle, cep },
  };
};

/** The service keeps a number, which has lost the zero that it began with. */
export const toPostalCode = (cep: string | number) => String(cep).padStart(8, '0');
