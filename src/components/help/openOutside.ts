import { showToast } from '@/components/toast/showToast';
import { openAddress } from '@/platform/openAddress';

/** Opens a boleto, a receipt or a partner's page. Without an address it does nothing. */
export const openOutside = (address?: string) => {
  if (!address) return;
  openAddress(address).catch(() => showToast('error', 'Não conseguimos abrir esta página. Tente de novo.'));
};
