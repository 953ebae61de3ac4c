import { getCurrentIPVAFromDebits } from '@/api/debits/ipva';

import { useDebits } from './useDebits';

const THIS_YEAR = new Date().getFullYear();

/** The current vehicle's IPVA for one year. */
export const useIpvaFromDebits = (year = THIS_YEAR) => getCurrentIPVAFromDebits(useDebits().data, year);
