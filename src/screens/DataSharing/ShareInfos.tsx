import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEvent } from '@/analytics/analytics';
import { consentFailureText, useSaveConsent } from '@/components/driversLicense/useSaveConsent';
import { InlineError } from '@/components/feedback/InlineError';
import { Loader } from '@/components/loaders/Loader';
import { RemotePicture } from '@/components/media/RemotePicture';
import { ModalProfile, type ModalProfileTitle } from '@/components/profile/ModalProfile';
import { Box, Button, colors, Icons, RadioButton, Row, Typography } from '@/design-system';
import { useFittingBreaks } from '@/design-system/useFittingBreaks';
import { useOpenHome } from '@/hooks/home/useOpenHome';
import { useParams } from '@/hooks/navigation/useParams';

type Choice = 'ACCEPTED' | 'DECLINED';

const CHOICES: [Choice, string][] = [
  ['ACCEPTED', 'Concordo'],
  ['DECLINED', 'Não concordo'],
];

/** Asks whether the app may read the person's licence from public registers. */
export const ShareInfos = () => {
  const insets = useSafeAreaInsets();
  const fit = useFittingBreaks();
  const { userCameFromHome } = useParams<'ShareInfos'>();
  const openHome = useOpenHome();
  const saveConsent = useSaveConsent();
  const [choice, setChoice] = useState<Choice>();
  const [document, setDocument] = useState<ModalProfileTitle>();
  const [isWaiting, setWaiting] = useState(false);
  const [failure, setFailure] = useState('');

  useEffect(() => sendEvent('VISUALIZOU_A_TELA_DE_CONSENTIMENTO'), []);

  const confirm = async () => {
    if (!choice || isWaiting) return;
    setWaiting(true);
    setFailure('');
    sendEvent('MUDOU_CONSENTIMENTO_DE_DRIVERS_LICENSE', { STATUS: choice, SOURCE: 'Tela de consentimento' });
    try {
      await saveConsent(choice, {
        reloadUseCase: userCameFromHome === undefined ? undefined : userCameFromHome ? 'FIRST_CNH' : 'ONBOARDING_V2',
      });
      openHome({ cameFromOnboard: true });
    } catch (error) {
      setFailure(consentFailureText(error));
    }
    setWaiting(false);
  };

  const linkTo = (title: ModalProfileTitle, text: string) => (
    <Typography type="body2" color="brand_primary_darkest" weight={700} role="link" onPress={() => setDocument(title)}>
      {text}
    </Typography>
  );

  return (
    <Box flex={1} bg={colors.neutral_white}>
      <ScrollView
        contentContainerStyle={[styles.page, { paddingTop: insets.top + 32, paddingBottom: insets.bottom + 24 }]}
      >
        <RemotePicture path="img/FallbackCinzaCnh.png" width={105} height={127} />
        <Typography type="subtitle1" align="center" role="heading" mt="16px">
          {fit('Concorda em compartilhar\nseus dados com o Tarvio?')}
        </Typography>
        <Typography type="body2" align="center" my="16px">
          {fit(
            'Precisamos do seu consentimento para acessar\ninformações sobre a sua CNH em bases de\ndados de órgãos públicos.',
          )}
        </Typography>
        <Typography type="body2" align="center">
          {'Nós seguimos a '}
          {linkTo('POLÍTICA DE PRIVACIDADE', 'Política de Privacidade')}
          {', os '}
          {linkTo('TERMOS E CONDIÇÕES', 'Termos e condições de uso ')}
          e os
          {linkTo('TERMO DE CONSENTIMENTO', ' Termos de consentimento.')}
        </Typography>
        <Box role="radiogroup" aria-label="Compartilhar meus dados" my="24px" w="100%">
          {CHOICES.map(([value, label]) => (
            <Row key={value} alignItems="center" minHeight={48}>
              <RadioButton aria-label={label} isChecked={choice === value} onPress={() => setChoice(value)} />
              <Typography ml="12px" onPress={() => setChoice(value)} aria-hidden>
                {label}
              </Typography>
            </Row>
          ))}
        </Box>
        {failure ? <InlineError text={failure} /> : null}
        <Button contained w="100%" text="Confirmar" disabled={!choice || isWaiting} onPress={confirm} />
        <Row alignItems="center" mt="24px">
          <Icons icon="Info" width={20} height={20} />
          <Typography type="caption" color="neutral_dark" ml="8px" flexShrink={1}>
            {fit('Você poderá revogar o consentimento a\nqualquer momento em seu Perfil.')}
          </Typography>
        </Row>
      </ScrollView>
      {document && <ModalProfile modalTitle={document} onClose={() => setDocument(undefined)} />}
      <Loader visible={isWaiting} />
    </Box>
  );
};

const styles = StyleSheet.create({ page: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 24 } });
