import type { CheckoutItem } from '@/api/checkout/checkoutRecords';
import { isLicensing, isRenainf } from '@/store/checkout/debitSelection';
import { itemsByKind } from '@/store/checkout/itemsByKind';
import { subtotalOf } from '@/store/checkout/totals';

import { useTarvioServices } from '../services/useTarvioServices';
import { useCheckout } from './useCheckout';

const KINDS: { label: string; holds?: CheckoutItem['debitType'][] }[] = [
  { label: 'Licenciamento', holds: ['LICENCIAMENTO'] },
  { label: 'Emissão do CRLV ', holds: ['ECRLV'] },
  { label: 'IPVA ', holds: ['IPVA'] },
  { label: 'Multas ', holds: ['MULTA', 'MULTA_RENAINF'] },
  { label: 'Débitos ' },
];

const noFee = { label: '', value: 0 };

/** The price of the selected items for each kind of debit, and the fee. In centavos. */
export const useDebitsValueDetails = () => {
  const { debits } = useCheckout();
  const { licenseService, renainfService } = useTarvioServices().data;
  const licensing = debits.findLast(isLicensing);

  return {
    debitsValueDetails: itemsByKind(KINDS, debits).map(({ kind: { label, holds }, own }) => ({
      label:
        licensing?.ano_exercicio && holds?.includes('LICENCIAMENTO') ? `${label} ${licensing.ano_exercicio}` : label,
      value: subtotalOf(own),
    })),
    debitsTotalValue: subtotalOf(debits),
    debitsTaxInfos: (licensing && licenseService?.fee) || (debits.some(isRenainf) && renainfService?.fee) || noFee,
  };
};
