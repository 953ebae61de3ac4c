import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { RemotePicture } from '@/components/media/RemotePicture';
import { RemoteSvg } from '@/components/media/RemoteSvg';
import { getConfig } from '@/config/remoteValues';
import { Box, Button, colors, Row, Typography } from '@/design-system';
import { useAppDispatch } from '@/store/hooks';
import { setCompletedOnboarding } from '@/store/onboarding/onboarding';

export const ValueProposition = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();

  const start = () => {
    dispatch(setCompletedOnboarding());
    navigation.navigate('LoginPhone');
  };

  return (
    <Box flex={1} bg={colors.brand_primary}>
      <RemotePicture
        path="onboarding/valuePropositionBackground.png"
        width="100%"
        height="100%"
        style={styles.background}
      />
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: insets.top + 32 }]}>
        <Box>
          <RemoteSvg path="svgs/TarvioLogoValueProposition.svg" width={132} height={48} label="Tarvio" />
          <Typography size="56px" type="h1" mt="24px" style={styles.slogan} role="heading">
            Veículo em dia, sem fila.
          </Typography>
        </Box>
        <Box mt="24px">
          <Row alignItems="center" justifyContent="space-between" mb="24px">
            <Customers />
            <RemoteSvg path="svgs/StoreScoreValueProposition.svg" width={136} height={56} label="Nota 4,8 nas lojas" />
          </Row>
          <Row alignItems="center" justifyContent="space-between">
            <RemoteSvg
              path="svgs/ReclameAquiValueProposition.svg"
              width={136}
              height={56}
              label="Atendimento bem avaliado"
            />
            <RemotePicture
              path="onboarding/value-proposition-ssl.png"
              width={117}
              height={56}
              label="Ambiente seguro"
            />
          </Row>
        </Box>
      </ScrollView>
      <Box position="absolute" left={8} right={8} bottom={insets.bottom + 16}>
        <Button type="tertiary" contained text="Começar" onPress={start} />
      </Box>
    </Box>
  );
};

const Customers = () => (
  <Box>
    <Typography type="h1" size="64px" style={styles.customers}>
      {`+${getConfig('number_of_users_in_million') || 10}`}
    </Typography>
    <Typography weight={700} style={styles.customersUnit}>
      {'milhões de \nclientes'}
    </Typography>
  </Box>
);

const styles = StyleSheet.create({
  background: { position: 'absolute', top: 0, left: 0, resizeMode: 'stretch' },
  content: { flexGrow: 1, justifyContent: 'space-between', paddingHorizontal: 24, paddingBottom: 112 },
  slogan: { lineHeight: 60 },
  customers: { lineHeight: 64 },
  customersUnit: { lineHeight: 20, letterSpacing: 0 },
});
