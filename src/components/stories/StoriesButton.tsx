import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { sendEvent } from '@/analytics/analytics';
import type { TypeStory } from '@/api/stories/storiesApi';
import { RemotePicture } from '@/components/media/RemotePicture';
import type { StoryEntry } from '@/config/experiments';
import { colors, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';

import { useStories } from './useStories';

export type StoriesButtonProps = { screen: 'HOME' | 'CHECKOUT'; config: StoryEntry };

export const StoriesButton = ({ screen, config }: StoriesButtonProps) => {
  const navigation = useNavigation();
  const type = config.type as TypeStory;
  const { data } = useStories(type);
  const { isHomeIpvaEnabled } = useIpvaExperience();
  const hasLittleRoom = useHasLittleRoom();
  const isOnHome = screen === 'HOME';
  // In the checkout, this is above the debits that the person selects. If it waited for the pictures, it would move them.
  if (isOnHome && !data?.stories.length) return null;

  // Home is also white while it is about the IPVA.
  const isOnBlue = isOnHome && !isHomeIpvaEnabled;
  const color = isOnBlue ? 'neutral_white' : 'brand_primary_darkest';
  const open = () => {
    sendEvent('PILULAS_DE_VALOR_CLICOU_PILULA', { TELA: screen, TIPO: type });
    navigation.navigate('StoriesScreen', { type, config });
  };
  return (
    <TouchArea onPress={open} style={[styles.row, !isOnHome && styles.inset, isOnBlue && hasLittleRoom && styles.tall]}>
      <View style={styles.ring}>
        <View
          style={[styles.disc, { backgroundColor: isOnBlue ? colors.brand_primary_darkest : colors.neutral_white }]}
        >
          <RemotePicture path={config.urlButtonImg} width={72} height={72} style={styles.picture} />
        </View>
      </View>
      <Typography color={color} flex={1} ml="16px">
        <Typography color={color} weight={700}>
          {config.description}
        </Typography>
        {` ${config.extraDescription ?? ''}`.trimEnd()}
      </Typography>
    </TouchArea>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 24 },
  inset: { marginHorizontal: 16 },
  /** Large texts reach below the header's blue, so that blue continues behind them. */
  tall: {
    marginHorizontal: -20,
    paddingHorizontal: 20,
    paddingBottom: 24,
    backgroundColor: colors.brand_primary_darkest,
  },
  ring: {
    width: 80,
    height: 80,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundImage: `linear-gradient(${colors.brand_primary_light}, ${colors.brand_primary_darkest})`,
  },
  disc: { width: 76, height: 76, borderRadius: 38, alignItems: 'center', justifyContent: 'center' },
  picture: { borderRadius: 36 },
});
