import type { QuotationData } from '@/api/insurance/quotations';

/**
 * The answers of a saved quotation, in the form's format. The person's phone and e-mail come from `known`, because that is
 * newer.
 */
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

/** The service stores the code as a number, so a zero at its start is lost. */
export const toPostalCode = (cep: string | number) => String(cep).padStart(8, '0');
