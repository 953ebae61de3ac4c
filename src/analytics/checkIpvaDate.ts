import { setUserPropertiesBraze } from './analytics';

type IpvaVehicle = { licensePlate?: string | null; uf?: string | null };

/**
 * Tells the CRM when the vehicle's IPVA is due. For a state without a calendar it clears an earlier date. The message may
 * wait on the device, so it holds only the date, and nothing about the vehicle or its owner.
 */
export const checkIpvaDate = (vehicle?: IpvaVehicle) => {
  if (vehicle?.licensePlate) setUserPropertiesBraze('VENCIMENTO_IPVA_COTA_UNICA_2023', ipvaDueDate(vehicle));
};

const SOUTH = ['25/01', '19/01', '19/01', '20/01', '20/01', '23/01', '23/01', '24/01', '24/01', '25/01'];

/** The days when the single quota of 2023 was due in each state, by the last digit of the plate from 0 to 9. */
const DUE_DAYS: Record<string, string[]> = {
  SP: ['24/01', '11/01', '12/01', '13/01', '16/01', '17/01', '18/01', '19/01', '20/01', '23/01'],
  RJ: ['23/01', '24/01', '25/01', '26/01', '27/01', '30/01', '31/01', '01/02', '02/02', '03/02'],
  PR: SOUTH,
  SC: SOUTH,
  RS: ['28/04', '24/04', '24/04', '25/04', '25/04', '26/04', '26/04', '27/04', '27/04', '28/04'],
  DF: ['17/02', '13/02', '13/02', '14/02', '14/02', '15/02', '15/02', '16/02', '16/02', '17/02'],
};

const ipvaDueDate = ({ licensePlate, uf }: IpvaVehicle) => {
  const day = DUE_DAYS[uf ?? '']?.[Number(licensePlate?.at(-1))];
  return day ? `${day}/2023` : '';
};
