import type { ComponentProps } from 'react';

import type { Partner } from '@/api/loans/refi';
import type { OrderKind } from '@/api/orders/orderKind';
import type { UnifiedOrder } from '@/api/orders/unifiedOrder';
import type { ShapeIconTitle } from '@/design-system';
import { capitalize } from '@/utils/names';

type ShapeIconLook = Pick<
  ComponentProps<typeof ShapeIconTitle>,
  'icon' | 'iconColor' | 'bgColor' | 'title' | 'iconWidth' | 'iconHeight' | 'iconSize'
>;

/** The icon and the title of a purchase. */
export const matchUnifiedOrderWithShapeIconTitle = (entry: UnifiedOrder): ShapeIconLook => {
  if (entry.source === 'Refi') {
    const { partner } = entry.actualPayload;
    const logo = Object.hasOwn(LENDERS, partner) ? LENDERS[partner] : ({ ...ON_DARK, icon: 'Dinheiro' } as const);
    return { ...logo, title: 'Empréstimo com garantia' };
  }
  if (entry.source === 'Insurance') return SUHAI;
  const { mainService, isRenainfWithFee } = entry;
  if (mainService === 'MULTA' && isRenainfWithFee) return { ...ON_DARK, icon: 'Multa', title: 'Multas Renainf' };
  if (!isKnown(mainService)) return { ...ON_DARK, icon: 'Documento', title: capitalize(mainService) || 'Pedido' };
  const { receipt: _, ...look } = KINDS[mainService];
  return look;
};

/** The icon and the title of an order's receipt. If the order's kind is unknown, it has neither. */
export const receiptLook = (kind: string) => {
  if (!isKnown(kind)) return undefined;
  const { icon, title, receipt } = KINDS[kind];
  return { icon, title, ...receipt };
};

const ON_DARK = { iconColor: 'neutral_white', bgColor: 'brand_primary_darkest' } as const;

/** Some receipts have an icon or a title of their own. */
const KINDS: Record<OrderKind, ShapeIconLook & { receipt?: Partial<Pick<ShapeIconLook, 'icon' | 'title'>> }> = {
  ASSISTENCIA: {
    icon: 'Guincho',
    iconColor: 'neutral_darkest',
    bgColor: 'brand_primary_light',
    title: 'Assistência',
    receipt: { icon: 'Multa' },
  },
  LICENCIAMENTO_SEM_ECRLV: { ...ON_DARK, icon: 'Documento', title: 'Licenciamento' },
  LICENCIAMENTO: { ...ON_DARK, icon: 'Documento', title: 'Licenciamento' },
  DPVAT: { ...ON_DARK, icon: 'Documento', title: 'DPVAT', receipt: { icon: 'Multa' } },
  ECRLV: { ...ON_DARK, icon: 'CRLV', title: 'ECRLV', receipt: { title: 'CRLV' } },
  DÉBITOS: { ...ON_DARK, icon: 'Dinheiro', title: 'Débitos', receipt: { icon: 'Multa' } },
  MULTA_RENAINF: { ...ON_DARK, icon: 'Multa', title: 'Multas Renainf' },
  MULTA: { ...ON_DARK, icon: 'Multa', title: 'Multa', receipt: { title: 'Multas' } },
  IPVA: { ...ON_DARK, icon: 'IPVA', title: 'IPVA', receipt: { icon: 'Multa' } },
};

const isKnown = (kind: string): kind is OrderKind => Object.hasOwn(KINDS, kind);

const SUHAI: ShapeIconLook = {
  icon: 'SuhaiIcon',
  iconColor: 'neutral_white',
  bgColor: 'partner_suhai',
  title: 'Seguro Suhai',
  iconWidth: 40,
  iconHeight: 40,
};

const LENDERS: Record<Partner, Omit<ShapeIconLook, 'title'>> = {
  CREDITAS: { icon: 'Creditas', iconColor: 'brand_primary', bgColor: 'partner_creditas' },
  BV: { icon: 'BvBank', iconColor: 'brand_primary', bgColor: 'partner_bvbank', iconWidth: 24, iconHeight: 24 },
  SIM: { icon: 'EmprestimoSimLogo', iconSize: 40 },
};
