/*
 * Explains how to photograph the licence's QR code, then runs the whole attempt: camera, store
 * action under the loader, next screen. Errors split into two paths. One raised before a code
 * exists is wrapped as ReadingFailed and leads at most to an inline message, while an error from
 * the store action is kept in state and shown in a drawer once the loader is idle. The loader's
 * close handler opens the selfie instructions only if no such error is held. QrReader is mounted
 * here all the time and draws nothing until a reading is open.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEvent } from '@/analytics/analytics';
import { isAppOutOfDate, readLicenseError } from '@/api/driversLicense/driverLicenseRecord';
import { getTransactionId } from '@/api/tracing/tracing';
import { LicenseLoader, useLicenseLoader } from '@/components/driversLicense/LicenseLoader';
import { InlineError } from '@/components/feedback/InlineError';
import { PictureHeading } from '@/components/media/PictureHeading';
import { RemoteSvg } from '@/components/media/RemoteSvg';
import { Box, Button, colors, Disclaimer, Row, ShapeIcon, SubpageHeader, Typography } from '@/design-system';
import { useOpenHome } from '@/hooks/home/useOpenHome';
import { useParams } from '@/hooks/navigation/useParams';
import { devicePermissions } from '@/platform/devicePermissions';
import { QrCodeReaderModule, ReadingCancelled } from '@/platform/qrCodeReader';
import { setupDriverLicenseQRCode } from '@/store/driverLicense/actions';
import { useAppDispatch } from '@/store/hooks';

import { describeFailure, DriverLicenseErrorDrawer } from './DriverLicenseErrorDrawer';
import { QrReader } from './QrReader';

/**
 * Goes into both the click event and the error drawer. A retry from the drawer replaces it in the
 * event with its own text.
 */
const SOURCE = 'Tela de instrução de QRCode';

/** Adds the licence with the QR code on its back. */
export const SetupDriversLicenseQRCodeInstructions = () => {
  const insets = useSafeAreaInsets();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const openHome = useOpenHome();
  const { stateSelected = '' } = useParams<'SetupDriversLicenseQRCodeInstructions'>();
  const loader = useLicenseLoader();
  const [failure, setFailure] = useState<unknown>();
  // Kept apart from failure because an unread code gets a message above the buttons, not a drawer.
  const [isUnread, setUnread] = useState(false);

  useEffect(() => sendEvent('VISUALIZOU_A_TELA_DE_SETUP_POR_QRCODE'), []);

  // Errors from reading and from sending end in state instead of a rejection, so the callers can
  // drop the promise with void.
  const read = async (source = SOURCE) => {
    // Both results of the previous attempt go first, so an old message or drawer can't stand
    // beside the new attempt.
    setFailure(undefined);
    setUnread(false);
    sendEvent('CLICOU_EM_TIRAR_FOTO_PARA_SETUP_VIA_QRCODE', { SOURCE: source });
    try {
      // Runs outside loader.run, so the loader covers only the request and not the time spent in
      // front of the camera.
      const code = await readCode();
      const tracing = { useCase: 'ONBOARDING_V2', transactionId: getTransactionId() } as const;
      await loader.run(() => dispatch(setupDriverLicenseQRCode(code, tracing)));
      sendEvent('RESULTADO_QRCODE_CNH', { STATUS: 'Sucesso' });
    } catch (error) {
      sendEvent('RESULTADO_QRCODE_CNH', { STATUS: 'Erro', DESC_DO_ERRO: describeFailure(error) });
      // Closing the camera gives isCancelled true, so nothing is shown. A denied permission gives
      // false, so the message about the camera settings appears. The return keeps both cases out
      // of failure and thus out of the drawer.
      if (error instanceof ReadingFailed) return setUnread(!error.isCancelled);
      setFailure(error);
    }
  };

  // Runs when the loader closes, after a success or a failure. The loader is put to rest before
  // the check because the drawer waits for loader.isIdle.
  const leadOn = () => {
    loader.rest();
    if (failure) return;
    sendEvent('CLICOU_EM_TIRAR_FOTO_PARA_SETUP_VIA_QRCODE');
    // The state goes into the feature in lower case: "SP" gives "drivers-license:sp". Without the
    // parameter, the default empty string keeps toLowerCase from throwing.
    navigation.navigate('SelfieAuthInstructionsV2', {
      resourceDomain: 'CNH',
      feature: `drivers-license:${stateSelected.toLowerCase()}`,
      level: 'MEDIO',
    });
  };

  const skip = () => openHome({ cameFromOnboard: true });

  const answerFailure = () => {
    setFailure(undefined);
    // failure still holds the error here, because setFailure only changes the value that the next
    // render sees.
    const refusal = readLicenseError(failure);
    // Another photo wouldn't help.
    if (isAppOutOfDate(refusal)) return;
    // Starts again at the camera, so a new code is read instead of the old one being sent twice.
    if (refusal?.data?.retryable) void read('Drawer de erro retentável');
    // If the error didn't come from the service, nothing is decided, and the person can try again here.
    else if (refusal) skip();
  };

  return (
    <Box flex={1} bg={colors.neutral_white} pt={insets.top}>
      <SubpageHeader title="" ml={0} />
      <ScrollView contentContainerStyle={styles.page}>
        <PictureHeading path="img/hand-phone-code.png" width={102} height={108}>
          Saiba como tirar foto do QR Code de sua CNH
        </PictureHeading>
        <Row alignItems="center" my="24px">
          <ShapeIcon icon="Foto" background={colors.brand_primary_lightest} iconColor={colors.brand_primary_darkest} />
          <Typography type="body2" flex={1} mx="16px">
            Aponte a câmera do seu celular para o QR code que fica no verso da sua carteira de habilitação
          </Typography>
          <RemoteSvg path="svgs/drivers-license/qr-cnh.svg" width={100} height={68} />
        </Row>
        <Disclaimer
          color="YELLOW"
          text="A autenticidade, confiabilidade e integridade das informações contidas no QR Code são validados através do parceiro SERPRO"
        />
      </ScrollView>
      <Box px="24px" pt="8px" pb={insets.bottom + 24}>
        {isUnread && (
          <InlineError text="Não conseguimos ler o QR Code. Confira nos ajustes do celular se o app pode usar a câmera e tente de novo." />
        )}
        <Button
          contained
          text="Tirar foto do QR code"
          disabled={loader.isRunning}
          onPress={() => void read()}
          mb="8px"
        />
        <Button text="Pular cadastro da CNH" onPress={skip} />
      </Box>
      <QrReader />
      <LicenseLoader leadsOn progress={loader.progress} onRequestClose={leadOn} />
      {failure && loader.isIdle ? (
        <DriverLicenseErrorDrawer
          error={failure}
          source={SOURCE}
          onButtonPress={answerFailure}
          onSecondButtonPress={skip}
        />
      ) : null}
    </Box>
  );
};

/** The code never reached the licence service. */
class ReadingFailed extends Error {
  readonly isCancelled: boolean;
  constructor(cause: unknown) {
    // Keeps the cause's message, since the error event describes this wrapper and not the cause. A
    // cause without a message leaves it empty.
    super((cause as Error | undefined)?.message);
    this.isCancelled = cause instanceof ReadingCancelled;
  }
}

/**
 * Turns whatever goes wrong before a code exists into ReadingFailed, which is how read() tells
 * these errors from those of the request.
 */
const readCode = async () => {
  try {
    // Thrown inside the try on purpose, so a refused permission is wrapped like the reader's own
    // errors. Only 'denied' stops here; other answers go on to the reader.
    if ((await devicePermissions.camera()) === 'denied') throw new Error('Sem permissão para usar a câmera');
    // The await matters: with a bare return, a rejected reading would leave the function without
    // passing through the catch and would reach read() unwrapped.
    return await QrCodeReaderModule.showQrReader();
  } catch (error) {
    throw new ReadingFailed(error);
  }
};

const styles = StyleSheet.create({ page: { flexGrow: 1, paddingHorizontal: 24, paddingBottom: 24 } });
