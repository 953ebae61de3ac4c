import { StyleSheet } from 'react-native';

import { Box, type ColorName, colors, type IconName, Icons, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useHasLittleRoom } from '@/design-system/useAppWidth';

export type UseCaseCardProps = {
  title: string;
  content: string;
  icon: IconName;
  bg: string;
  /** The colour of both texts. */
  color: ColorName;
  onPress: () => void;
};

export const UseCaseCard = ({ title, content, icon, bg, color, onPress }: UseCaseCardProps) => {
  const hasPictures = !useHasLittleRoom();
  return (
    <TouchArea
      withFeedback
      onPress={onPress}
      aria-label={`${title}. ${content}`}
      style={[styles.card, { backgroundColor: bg }]}
    >
      {hasPictures && (
        <Box w={56} h={56} borderRadius={8} alignItems="center" justifyContent="center" bg={colors.neutral_white}>
          <Icons icon={icon} width={28} height={28} fill={colors.brand_primary_darkest} />
        </Box>
      )}
      <Box flex={1}>
        <Typography type="subtitle1" weight={600} color={color}>
          {title}
        </Typography>
        <Typography type="body2" color={color} mt="4px">
          {content}
        </Typography>
      </Box>
      {hasPictures && (
        <Box p="4px" borderRadius={8} bg={colors.neutral_darkest}>
          <Icons icon="SetaDireita" fill={colors.neutral_white} />
        </Box>
      )}
    </TouchArea>
  );
};

const styles = StyleSheet.create({
  card: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, borderRadius: 16 },
});
