import { type ColorName, colors, type IconName, Icons } from '@/design-system';

const ICONS = {
  Ajuda: ['Ajuda', 'status_attention'],
  Alerta: ['Warning', 'status_critical'],
  Check: ['Check', 'status_success'],
  Erro: ['Erro', 'status_error'],
  Favorito: ['Favorito', 'status_info'],
  Fechar: ['Fechar', 'status_error'],
  MultaNotificacao: ['MultaNotificacco', 'status_info'],
  Warning: ['Warning', 'status_critical'],
} as const satisfies Record<string, [IconName, ColorName]>;

export type TarvioIconName = keyof typeof ICONS;

type TarvioIconsProps = {
  icon: TarvioIconName;
  width?: number;
  height?: number;
  /** Another colour for "Erro". The other icons keep their colours. */
  fill?: string;
};

/** Small icons, each in the colour of its status. */
export const TarvioIcons = ({ icon, width = 16, height = 16, fill }: TarvioIconsProps) => {
  const [drawing, color] = ICONS[icon];
  return <Icons icon={drawing} width={width} height={height} fill={(icon === 'Erro' && fill) || colors[color]} />;
};
