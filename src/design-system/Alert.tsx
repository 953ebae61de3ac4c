import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Box } from './Box';
import { type IconName, Icons } from './Icons';
import { Row } from './Row';
import { ShapeIcon } from './ShapeIcon';
import { colors, theme } from './theme';
import { tipColors, type TipType } from './tipColors';
import { TouchArea } from './TouchArea';
import { Typography } from './Typography';

type AlertProps = {
  isOpen: boolean;
  onClose?: () => void;
  title: string;
  message: string;
  type?: TipType;
  children?: ReactNode;
  customIcon?: IconName;
};

export const Alert = ({ isOpen, onClose, title, message, type = 'NEUTRAL', children, customIcon }: AlertProps) => {
  if (!isOpen) return null;
  const { background, icon, alertIcon } = tipColors[type] ?? tipColors.NEUTRAL;
  return (
    <Box role="status" style={styles.card}>
      <Box mt="8px">
        <ShapeIcon
          width={32}
          height={32}
          icon={customIcon ?? alertIcon}
          background={colors[background]}
          iconColor={colors[icon]}
        />
      </Box>
      <Box flex={1} ml="8px">
        <Row minHeight={32} alignItems="center" justifyContent="space-between">
          <Typography type="button" flexShrink={1}>
            {title}
          </Typography>
          {onClose && (
            <TouchArea aria-label="Fechar" testID="close" onPress={onClose} reach={10}>
              <Icons icon="Fechar" fill={colors.neutral_darkest} />
            </TouchArea>
          )}
        </Row>
        <Typography type="caption" mt="4px">
          {message}
        </Typography>
        {children}
      </Box>
    </Box>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    padding: 16,
    borderRadius: 8,
    backgroundColor: colors.neutral_white,
    boxShadow: theme.shadows.card_shadow_4dp,
  },
});
