import type { QuotationData } from '@/api/insurance/quotations';

/** The answers of a saved quotation, in the form's format. The account's e-mail may be newer. */
export const answersOf = ({ user, vehicle, ...rest }: QuotationData, accountEmail?: string): QuotationData => {
  const { street = '', number = '', complement = '', neighborhood = '', city = '', state = null } = user.address ?? {};
  const cep = toPostalCode(vehicle.cep);
  return {
    ...rest,
    user: {
      ...user,
      email: accountEmail || user.email,
      address: { cep, street, number, complement, neighborhood, city, state },
    },
    vehicle: { ...vehicle, cep },
  };
};

/** The service stores the code as a number, so a zero at its start is lost. */
export const toPostalCode = (cep: string | number) => String(cep).padStart(8, '0');
