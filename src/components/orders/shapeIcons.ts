import type { ComponentProps } from 'react';

import type { RefiDTO } from '@/api/loans/refi';
import type { UnifiedOrder } from '@/api/orders/unifiedOrder';
import type { ShapeIconTitle } from '@/design-system';
import { capitalize } from '@/utils/names';

type ShapeIconLook = Pick<
  ComponentProps<typeof ShapeIconTitle>,
  'icon' | 'iconColor' | 'bgColor' | 'title' | 'iconWidth' | 'iconHeight' | 'iconSize'
>;

/** The icon and the title of a purchase. */
export const matchUnifiedOrderWithShapeIconTitle = (entry: UnifiedOrder): ShapeIconLook => {
  if (entry.source === 'Refi') return matchPartnerRefiWithShapeIcon(entry.actualPayload.partner);
  if (entry.source === 'Insurance') return SUHAI;
  const { mainService, isRenainfWithFee } = entry;
  if (mainService === 'MULTA' && isRenainfWithFee) return { ...ON_DARK, icon: 'Multa', title: 'Multas Renainf' };
  return SERVICES[mainService] ?? { ...ON_DARK, icon: 'Documento', title: capitalize(mainService) || 'Pedido' };
};

const ON_DARK = { iconColor: 'neutral_white', bgColor: 'brand_primary_darkest' } as const;

const SERVICES: Record<string, ShapeIconLook | undefined> = {
  ASSISTENCIA: { icon: 'Guincho', iconColor: 'neutral_darkest', bgColor: 'brand_primary_light', title: 'Assistência' },
  LICENCIAMENTO_SEM_ECRLV: { ...ON_DARK, icon: 'Documento', title: 'Licenciamento' },
  LICENCIAMENTO: { ...ON_DARK, icon: 'Documento', title: 'Licenciamento' },
  DPVAT: { ...ON_DARK, icon: 'Documento', title: 'DPVAT' },
  ECRLV: { ...ON_DARK, icon: 'CRLV', title: 'ECRLV' },
  DÉBITOS: { ...ON_DARK, icon: 'Dinheiro', title: 'Débitos' },
  MULTA_RENAINF: { ...ON_DARK, icon: 'Multa', title: 'Multas Renainf' },
  MULTA: { ...ON_DARK, icon: 'Multa', title: 'Multa' },
  IPVA: { ...ON_DARK, icon: 'IPVA', title: 'IPVA' },
};

const SUHAI: ShapeIconLook = {
  icon: 'SuhaiIcon',
  iconColor: 'neutral_white',
  bgColor: 'partner_suhai',
  title: 'Seguro Suhai',
  iconWidth: 40,
  iconHeight: 40,
};

/** The lender's logo. */
export const matchPartnerRefiWithShapeIcon = (partner: RefiDTO['partner']): ShapeIconLook => {
  const title = 'Empréstimo com garantia';
  if (partner === 'CREDITAS')
    return { icon: 'Creditas', iconColor: 'brand_primary', bgColor: 'partner_creditas', title };
  if (partner !== 'BV') return { icon: 'EmprestimoSimLogo', iconSize: 40, title };
  return {
    icon: 'BvBank',
    iconColor: 'brand_primary',
    bgColor: 'partner_bvbank',
    iconWidth: 24,
    iconHeight: 24,
    title,
  };
};
