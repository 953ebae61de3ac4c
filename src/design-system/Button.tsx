import { buttonColors } from './buttonColors';
import { iconLabel } from './iconLabel';
import { type IconName, Icons } from './Icons';
import { PlainButton, type PlainButtonProps } from './PlainButton';
import { colors } from './theme';

export const Button = ({ icon, ...button }: Omit<PlainButtonProps, 'icon'> & { icon?: IconName }) => (
  <PlainButton
    aria-label={icon && !button.text ? iconLabel(icon) : undefined}
    {...button}
    icon={icon && <Icons icon={icon} fill={colors[buttonColors(button, button.isLoading).icon]} />}
  />
);
