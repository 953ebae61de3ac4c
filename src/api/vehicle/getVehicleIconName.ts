import type { IconName } from '@/design-system';

const ICONS: Partial<Record<string, IconName>> = {
  CAMINHAO: 'Caminhao',
  MOTOCICLETA: 'Moto',
  ONIBUS: 'Onibus',
  REBOQUE: 'Van',
  TRATOR: 'Van',
  UTILITARIO: 'Van',
};

/** The icon for a vehicle's type. The type is written as in the vehicle service. */
export const getVehicleIconName = (type: string): IconName => ICONS[type] ?? 'Automovel';
