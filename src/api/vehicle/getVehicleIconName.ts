import type { IconName } from '@/design-system';

const ICONS: Partial<Record<string, IconName>> = {
  CAMINHAO: 'Caminhao',
  MOTOCICLETA: 'Moto',
  ONIBUS: 'Onibus',
  REBOQUE: 'Van',
  TRATOR: 'Van',
  UTILITARIO: 'Van',
};

/** The icon for a vehicle's type, as the vehicle service writes it. */
export const getVehicleIconName = (type: string): IconName => ICONS[type] ?? 'Automovel';
