/*
 * Offers two cards, one leading to the typed form that begins with the CPF and one to the QR code
 * instructions. Each card's handler comes from choose, which reports the choice and then
 * navigates. The selected state travels on to both routes, while editFromHome goes only to the
 * typed one.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { OnboardingStep } from '@/components/onboarding/OnboardingStep';
import { Box, colors, type IconName, Icons, ProgressBar, ShapeIcon, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useParams } from '@/hooks/navigation/useParams';

/** The person chooses between typing their licence's data and photographing its QR code. */
export const SetupSelector = () => {
  const navigation = useNavigation();
  const { stateSelected = '', editFromHome } = useParams<'SetupSelector'>();
  useEffect(() => sendEvent('VISUALIZOU_A_TELA_DE_SELECAO_DE_SETUP'), []);

  // Called while rendering, it only builds the handler; the event and the navigation wait for the
  // press. The event goes out first, before another screen opens.
  const choose = (TIPO: string, open: () => void) => () => {
    sendEvent('SELECIONOU_UM_SETUP_DE_CNH', { TIPO });
    open();
  };

  return (
    <OnboardingStep
      progress={<ProgressBar step={2} totalSteps={3} aria-label="Progresso do cadastro da CNH" />}
      title="Como você deseja cadastrar os dados da sua CNH?"
      onBack={navigation.goBack}
      footer={null}
    >
      <WayCard
        icon="Editar"
        title="Preencher os dados"
        text="Vamos solicitar algumas informações como CPF, Estado da CNH, etc"
        onPress={choose('Input manual', () => navigation.navigate('UserInputCpf', { editFromHome, stateSelected }))}
      />
      <WayCard
        icon="QRCode"
        title="Tirar foto do QR Code da CNH"
        text="Basta apontar a câmera para o QR code no verso de sua CNH"
        onPress={choose('QRCode', () =>
          navigation.navigate('SetupDriversLicenseQRCodeInstructions', { stateSelected }),
        )}
      />
    </OnboardingStep>
  );
};

type WayCardProps = { icon: IconName; title: string; text: string; onPress: () => void };

/**
 * The whole card is one touch target with a single label, the title and text joined by a full
 * stop, so a screen reader announces one button-like item instead of loose pieces. The inner Box
 * takes no pointer events, which leaves the touches to TouchArea.
 */
const WayCard = ({ icon, title, text, onPress }: WayCardProps) => (
  <TouchArea withFeedback onPress={onPress} aria-label={`${title}. ${text}`}>
    <Box
      flexDirection="row"
      alignItems="center"
      p="16px"
      mb="16px"
      borderWidth={1}
      borderColor={colors.neutral_light}
      borderRadius="16px"
      style={{ pointerEvents: 'none' }}
    >
      <ShapeIcon icon={icon} background={colors.brand_primary_lightest} iconColor={colors.brand_primary_darkest} />
      <Box flex={1} mx="16px">
        <Typography weight={700}>{title}</Typography>
        <Typography type="body2" color="neutral_dark" mt="4px">
          {text}
        </Typography>
      </Box>
      <Icons icon="DirecaoDir" fill={colors.brand_primary_darkest} />
    </Box>
  </TouchArea>
);
