import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { logEvent, sendEventAndBraze } from '@/analytics/analytics';
import { Loading } from '@/components/feedback/Loading';
import { HomeLicensing } from '@/components/licensing/HomeLicensing';
import { RemotePicture } from '@/components/media/RemotePicture';
import { HighlightedText } from '@/components/texts/HighlightedText';
import { Box, Button, colors, type IconName, Icons, Row, SubpageHeader, Typography } from '@/design-system';
import { useGoBack } from '@/design-system/useGoBack';
import { useOpenCheckout } from '@/hooks/checkout/useOpenCheckout';
import { useLicensingDebits } from '@/hooks/licensing/useLicensingDebits';
import { useAppDispatch } from '@/store/hooks';
import { noteShown } from '@/store/user/addToUser';

/** A full screen that reminds the person of the licensing. */
export const LicensingScreen = () => {
  const insets = useSafeAreaInsets();
  const { data, isLoading } = useLicensingDebits();
  const openCheckout = useOpenCheckout();
  const close = useGoBack();
  useNoteSight(data.debits.licensing.isOverdue ?? false);

  const pay = () => {
    sendEventAndBraze('CLICOU_BOTAO_FULL_DIALOG');
    openCheckout();
  };
  const accept = () => {
    sendEventAndBraze('CLICOU_FECHAR_FULL_DIALOG');
    close();
  };

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Box px="16px" pt={insets.top} pb={insets.bottom + 24} flex={1} style={styles.page}>
        <SubpageHeader leftIcon="Fechar" title="Pague no Tarvio" />
        {/* The buttons come last, too. Otherwise the reminder would push them away from the finger. */}
        {isLoading ? (
          <Loading />
        ) : (
          <>
            <Reminder />
            <Box flex={1} justifyContent="flex-end" style={styles.buttons}>
              <Button outlined text="Ver meus débitos!" onPress={pay} />
              <Button contained text="Ok, entendi!" onPress={accept} />
            </Box>
          </>
        )}
      </Box>
    </ScrollView>
  );
};

const Reminder = () => {
  const { fullDialog, availablePaymentMethods } = useLicensingDebits().data;
  return (
    <>
      <Picture text={fullDialog.imageText} />
      <HighlightedText
        type="subtitle1"
        role="heading"
        text={fullDialog.label}
        marker="{{highlight}}"
        highlight={fullDialog.labelHighlight}
        highlightColor="brand_primary_dark"
        mt="24px"
        mb="8px"
      />
      {fullDialog.description ? <Typography mb="16px">{fullDialog.description}</Typography> : null}
      {fullDialog.shouldShowWarning && (
        <Row alignItems="center" mb="16px">
          <Icons icon="Info" fill={colors.status_attention} />
          <Typography type="caption" ml="8px" flexShrink={1}>
            {'O Documento para esse veículo não é emitido\n pelo Tarvio no momento'}
          </Typography>
        </Row>
      )}
      <HomeLicensing removeFooter />
      <Row flexWrap="wrap" justifyContent="space-around" mb="24px" style={{ rowGap: 8 }}>
        {METHODS.filter(({ name }) => availablePaymentMethods.includes(name)).map(({ name, icon, label }) => (
          <Row key={name} alignItems="center">
            <Icons icon={icon} width={20} height={20} fill={colors.neutral_darkest} />
            <Typography type="caption" ml="8px">
              {label}
            </Typography>
          </Row>
        ))}
      </Row>
    </>
  );
};

const METHODS: { name: string; icon: IconName; label: string }[] = [
  { name: 'CARTAO', icon: 'Cartao', label: 'Cartão' },
  { name: 'PIX', icon: 'Pix', label: 'Pix' },
  { name: 'BOLETO', icon: 'Boleto', label: 'Boleto' },
];

/** It has one line for each sentence, or else for each part of a sentence. */
const Picture = ({ text = '' }: { text?: string }) => (
  <Box
    minHeight={200}
    py="16px"
    borderRadius="8px"
    justifyContent="center"
    bg={colors.brand_secondary}
    style={styles.picture}
  >
    <RemotePicture path="img/licensing.png" width="100%" height="100%" style={styles.drawing} />
    <Typography type="button" weight={700} width="55%" ml="16px">
      {text.includes('! ') ? text.replaceAll('! ', '! \n') : text.replaceAll(', ', ', \n')}
    </Typography>
  </Box>
);

/** Saves each time that the person sees this screen. Then it doesn't open by itself again for a while. */
const useNoteSight = (isOverdue: boolean) => {
  const isFocused = useIsFocused();
  const dispatch = useAppDispatch();

  const note = useEffectEvent((STATUS: boolean) => {
    logEvent('VISUALIZOU_FULL_DIALOG', { STATUS });
    void dispatch(noteShown('licensingFullDialog'));
  });
  useEffect(() => {
    if (isFocused) note(isOverdue);
  }, [isFocused, isOverdue]);
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutral_white },
  content: { flexGrow: 1 },
  page: { width: '100%', maxWidth: 480, alignSelf: 'center' },
  picture: { overflow: 'hidden' },
  drawing: { position: 'absolute' },
  buttons: { gap: 8 },
});
