import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useRef } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEvent } from '@/analytics/analytics';
import { Loading } from '@/components/feedback/Loading';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { WhiteSigns } from '@/components/layout/DarkTop';
import { useStories } from '@/components/stories/useStories';
import { Button, colors, Icons, Row, Typography } from '@/design-system';
import { Picture } from '@/design-system/Picture';
import { TouchArea } from '@/design-system/TouchArea';
import { useGoBack } from '@/design-system/useGoBack';
import { useParams } from '@/hooks/navigation/useParams';
import type { MainStackParams } from '@/navigation/routes';

import { StoryBars } from './StoryBars';
import { useStoryPlayer } from './useStoryPlayer';

/**
 * A few pictures that follow each other automatically. With a finger, the person can stop them, change them or close them.
 */
export const StoriesScreen = () => {
  const goBack = useGoBack();
  const { type = 'debitos' } = useParams<'StoriesScreen'>();
  const { data, isLoading, refetch } = useStories(type);
  if (isLoading) return <Loading />;
  if (data?.stories.length) return <Viewer {...data} close={goBack} />;
  return (
    <ScreenMessage
      title="Não conseguimos abrir estas imagens"
      text="Confira sua conexão e tente de novo."
      action="Tentar de novo"
      onPress={() => void refetch()}
    />
  );
};

type ViewerProps = { stories: string[]; profileUrl: string; profileName: string; close: () => void };

const Viewer = ({ stories, profileUrl, profileName, close }: ViewerProps) => {
  const navigation = useNavigation<NativeStackNavigationProp<MainStackParams>>();
  const insets = useSafeAreaInsets();
  const { config } = useParams<'StoriesScreen'>();
  const player = useStoryPlayer(stories.length, close);
  // This is a ref, because it is read when the screen closes, and no state is updated then.
  const button = useRef('');
  const { index, seen } = player;
  const isLast = index === stories.length - 1;

  /** Reports how the person left. The phone's own back button counts too. */
  const tellEnd = useEffectEvent(() => {
    const hasLeft = Boolean(button.current) || !isLast;
    sendEvent('STORIES_VISUALIZOU_O_STORY', {
      STORIES_VISUALIZADOS: seen,
      STORY_TIPO_BOTAO_CLICADO: hasLeft ? button.current || 'Fechar' : '',
      STORY_ONDE_BOTAO_CLICADO: hasLeft ? `Tela - ${index + 1}` : '',
    });
  });
  useEffect(() => () => tellEnd(), []);

  const goOn = () => {
    button.current = config?.buttonText ?? '';
    navigation.replace('CheckoutStack');
  };

  return (
    <View style={styles.screen}>
      <WhiteSigns />
      <View
        style={StyleSheet.absoluteFill}
        onTouchStart={player.hold}
        onTouchEnd={player.release}
        onTouchCancel={player.resume}
      >
        <Picture
          key={index}
          source={{ uri: stories[index] }}
          fadeDuration={0}
          style={styles.story}
          onLoad={player.begin}
          onError={player.begin}
          aria-label={`Imagem ${index + 1} de ${stories.length}`}
        />
        <Zone place="left" label="Imagem anterior" onPress={player.press(-1)} />
        <Zone place="right" label="Próxima imagem" onPress={player.press(1)} />
      </View>
      <View style={[styles.top, { paddingTop: insets.top + 8 }]}>
        <StoryBars count={stories.length} index={index} progress={player.progress} />
        <Row alignItems="center" justifyContent="space-between" minHeight={50} mt="5px">
          <Row alignItems="center" flexShrink={1}>
            <Picture source={{ uri: profileUrl }} style={styles.profile} />
            <Typography type="body2" weight={700} color="neutral_white" ml="8px">
              {profileName}
            </Typography>
          </Row>
          <TouchArea aria-label="Fechar" onPress={close} style={styles.close}>
            <Icons icon="Fechar" fill={colors.neutral_white} />
          </TouchArea>
        </Row>
      </View>
      {config?.enableButton && (
        <View style={[styles.bottom, { paddingBottom: insets.bottom + 16 }]}>
          <Button contained text={config.buttonText} onPress={goOn} />
        </View>
      )}
    </View>
  );
};

type ZoneProps = { place: 'left' | 'right'; label: string; onPress: (event: GestureResponderEvent) => void };

/** A long press only stops the story. */
const Zone = ({ place, label, onPress }: ZoneProps) => (
  <Pressable
    role="button"
    aria-label={label}
    onPress={onPress}
    onLongPress={() => undefined}
    style={[styles.zone, { [place]: 0 }]}
  />
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.brand_primary_darkest },
  story: { width: '100%', height: '100%', resizeMode: 'cover' },
  zone: { position: 'absolute', top: 0, bottom: 0, width: '30%' },
  top: { position: 'absolute', top: 0, left: 0, right: 0, paddingHorizontal: 24, pointerEvents: 'box-none' },
  profile: { width: 36, height: 36, borderRadius: 18 },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  bottom: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    padding: 16,
    backgroundColor: 'rgba(19, 20, 22, 0.6)',
  },
});
