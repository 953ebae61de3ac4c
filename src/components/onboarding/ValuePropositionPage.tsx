import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { RemotePicture } from '@/components/media/RemotePicture';
import { RemoteSvg } from '@/components/media/RemoteSvg';
import { getTestABConfig } from '@/config/testAB';
import { Box } from '@/design-system/Box';
import { PlainButton } from '@/design-system/PlainButton';
import { PlainScroll } from '@/design-system/PlainScroll';
import { Row } from '@/design-system/Row';
import { colors } from '@/design-system/theme';
import { Typography } from '@/design-system/Typography';
import { useConfig } from '@/hooks/config/useRemoteConfig';
import { openRoute } from '@/hooks/navigation/openRoute';
import { getNameStep, getSignUpStage } from '@/hooks/signUp/getSignUpStage';

type ValuePropositionPageProps = {
  /** Keeps the start button at the bottom of the screen. Otherwise it is after the content and scrolls with it. */
  isButtonPinned?: boolean;
  onStart?: () => void;
  /** The person has pressed a button, and the next screen is loading. */
  isLeaving?: boolean;
  /** Opens the next step for a person who has signed in but not given their name. */
  askForName?: () => void;
};

/**
 * The first page that a new person sees. It imports each part from its own file, because the app's start waits for this
 * code.
 */
export const ValuePropositionPage = ({
  isButtonPinned,
  onStart,
  isLeaving,
  askForName = openName,
}: ValuePropositionPageProps) => {
  const insets = useSafeAreaInsets();

  const start = () => {
    onStart?.();
    const stage = getSignUpStage();
    const { cardDebitsOnboarding, onboardingLite } = getTestABConfig();
    if (stage === 'signedIn') askForName();
    else if (stage === 'named' || cardDebitsOnboarding || onboardingLite) openRoute('UseCaseSelector');
    else openRoute('LoginPhone');
  };

  const button = <PlainButton type="tertiary" contained text="Começar" onPress={start} isLoading={isLeaving} />;
  const bottom = insets.bottom + 16;

  return (
    <Box flex={1} bg={colors.brand_primary}>
      <RemotePicture
        path="onboarding/valuePropositionBackground.png"
        width="100%"
        height="100%"
        style={styles.background}
      />
      <PlainScroll
        contentContainerStyle={[
          styles.content,
          { paddingTop: insets.top + 32, paddingBottom: isButtonPinned ? bottom + PINNED_BUTTON : bottom },
        ]}
      >
        <Box>
          <RemoteSvg path="svgs/TarvioLogoValueProposition.svg" width={132} height={48} label="Tarvio" />
          <Typography size="56px" type="h1" mt="24px" style={styles.slogan} role="heading">
            Veículo em dia, sem fila.
          </Typography>
        </Box>
        <Badges />
        {!isButtonPinned && button}
      </PlainScroll>
      {isButtonPinned && (
        <Box position="absolute" left={8} right={8} bottom={bottom}>
          {button}
        </Box>
      )}
    </Box>
  );
};

const PINNED_BUTTON = 72;

const openName = () => openRoute(getNameStep());

const Badges = () => (
  <Box my="24px">
    <Row alignItems="center" justifyContent="space-between" flexWrap="wrap" mb="24px" style={{ rowGap: 16 }}>
      <Customers />
      <RemoteSvg path="svgs/StoreScoreValueProposition.svg" width={136} height={56} label="Nota 4,8 nas lojas" />
    </Row>
    <Row alignItems="center" justifyContent="space-between">
      <RemoteSvg path="svgs/ReclameAquiValueProposition.svg" width={136} height={56} label="Atendimento bem avaliado" />
      <RemotePicture path="onboarding/value-proposition-ssl.png" width={117} height={56} label="Ambiente seguro" />
    </Row>
  </Box>
);

const Customers = () => (
  <Box accessible>
    <Typography type="h1" size="64px" style={styles.customers}>
      {`+${useConfig('number_of_users_in_million') || 10}`}
    </Typography>
    <Typography weight={700} style={styles.customersUnit}>
      {'milhões de \nclientes'}
    </Typography>
  </Box>
);

const styles = StyleSheet.create({
  background: { position: 'absolute', top: 0, left: 0, objectFit: 'cover' },
  content: { flexGrow: 1, justifyContent: 'space-between', paddingHorizontal: 24 },
  slogan: { lineHeight: 60 },
  customers: { lineHeight: 64 },
  customersUnit: { lineHeight: 20, letterSpacing: 0 },
});
