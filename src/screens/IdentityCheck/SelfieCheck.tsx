import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEvent } from '@/analytics/analytics';
import { LicenseLoader, useLicenseLoader } from '@/components/driversLicense/LicenseLoader';
import { InlineError } from '@/components/feedback/InlineError';
import { KeyboardFrame } from '@/components/layout/KeyboardFrame';
import { PictureHeading } from '@/components/media/PictureHeading';
import { appConfig } from '@/config/appConfig';
import { Box, Button, colors, Drawer, Icons, SubpageHeader, Typography } from '@/design-system';
import { useFittingBreaks } from '@/design-system/useFittingBreaks';
import { useOpenHome } from '@/hooks/home/useOpenHome';
import { devicePermissions } from '@/platform/devicePermissions';
import { takeSelfie } from '@/platform/faceCheck';

type Event = Parameters<typeof sendEvent>[0];

/** The result of the check: the service's status, or the error if it is known. */
export type CheckResult = { hasFailed: boolean; status?: string; error?: unknown };

type SelfieCheckProps = {
  title: string;
  children: ReactNode;
  events: { opened: Event; pressed: Event; camera: Event; location: Event };
  buttonText: string;
  /** The text on the button that starts the camera. */
  startText: string;
  disabled?: boolean;
  /** The first text of the loader. */
  firstStep?: string;
  /** Shown below the button. */
  footer?: ReactNode;
  /** Sends the photo, and returns the service's status. */
  send: (encrypted: string) => Promise<string>;
  onEnd: (result: CheckResult) => void;
};

/** The app's width from which the title's own line breaks fit beside the picture. */
const TITLE_ROOM = 402;

/**
 * The steps of the check: instructions, the device's permissions, the camera and the answer. Each result opens the next
 * screen.
 */
export const SelfieCheck = ({ title, children, events, send, onEnd, ...look }: SelfieCheckProps) => {
  const insets = useSafeAreaInsets();
  const fit = useFittingBreaks(TITLE_ROOM);
  const openHome = useOpenHome();
  const [isOpen, setOpen] = useState(false);
  const [camera, setCamera] = useState<'unasked' | 'refused' | 'allowed' | 'open'>('unasked');
  const loader = useLicenseLoader();
  const [result, setResult] = useState<CheckResult>({ hasFailed: true });
  const isBusy = camera === 'open';

  useEffect(() => sendEvent(events.opened), [events]);

  const prepare = async () => {
    sendEvent(events.pressed);
    setCamera('unasked');
    setOpen(true);
    const isAllowed = await askForPermissions(events);
    setCamera(isAllowed ? 'allowed' : 'refused');
  };

  const take = async () => {
    sendEvent(events.pressed);
    setCamera('open');
    const picture = await takeSelfie(appConfig.env).then(
      (encrypted) => ({ encrypted }),
      (error: unknown) => ({ error }),
    );
    setOpen(false);
    const answer = loader.run(() => ('error' in picture ? failLate(picture.error) : accept(send(picture.encrypted))));
    setResult(
      await answer.then(
        (status) => ({ hasFailed: false, status }),
        (error: unknown) => ({
          hasFailed: true,
          error,
          status: error instanceof CheckRefused ? error.status : undefined,
        }),
      ),
    );
  };

  /** If the person comes back here later, they can start again. */
  const leadOn = () => {
    loader.rest();
    setCamera('unasked');
    onEnd(result);
  };

  return (
    <KeyboardFrame>
      <ScrollView contentContainerStyle={[styles.page, { paddingTop: insets.top }]} keyboardShouldPersistTaps="handled">
        <SubpageHeader title="" onLeftIconPress={() => openHome()} ml="-24px" />
        <PictureHeading path="img/hand-phone-face.png" width={102} height={108} mb="24px">
          {fit(title)}
        </PictureHeading>
        {children}
      </ScrollView>
      <Box px="24px" pt="8px" pb={insets.bottom + 24}>
        <Button
          contained
          text={isBusy ? WAIT : look.buttonText}
          disabled={look.disabled || isBusy}
          onPress={prepare}
          mb={look.footer ? '8px' : undefined}
        />
        {!isBusy && look.footer}
      </Box>

      <Drawer
        isVisible={isOpen}
        handleCloseDrawer={isBusy ? undefined : () => setOpen(false)}
        aria-label="Antes de tirar a foto"
      >
        <Box alignItems="center">
          <Icons icon="Foto" fill={colors.brand_primary} width={40} height={40} />
          <Typography type="subtitle2" role="heading" my="16px">
            Antes de tirar a foto
          </Typography>
        </Box>
        <Box borderWidth={1} borderColor={colors.neutral_light} borderRadius="8px" p="16px" mb="24px">
          {ADVICE.map((text, index) => (
            <Typography key={text} type="body2" my="4px">
              <Typography type="body2" weight={700}>{`${index + 1}. `}</Typography>
              {text}
            </Typography>
          ))}
        </Box>
        {camera === 'refused' && (
          <InlineError text="Confira nos ajustes do celular se o app pode usar a câmera e a localização precisa, e tente de novo." />
        )}
        <Button
          contained
          text={isBusy ? WAIT : camera === 'refused' ? 'Permissão não concedida' : look.startText}
          disabled={camera !== 'allowed'}
          onPress={take}
        />
      </Drawer>
      <LicenseLoader leadsOn progress={loader.progress} firstStep={look.firstStep} onRequestClose={leadOn} />
    </KeyboardFrame>
  );
};

const WAIT = 'Aguarde';

/** The camera has just closed. The loader shows for a moment first, so that the person sees that something is happening. */
const failLate = (error: unknown) => new Promise<string>((_, reject) => setTimeout(() => reject(error as Error), 2000));

/** The service has refused at once. */
class CheckRefused extends Error {
  constructor(readonly status: string) {
    super(status);
  }
}

const accept = async (answer: Promise<string>) => {
  const status = await answer;
  if (!ACCEPTED.includes(status)) throw new CheckRefused(status);
  return status;
};

/** The service is still deciding, or has accepted at once. */
const ACCEPTED = ['CREATED', 'GRANTED'];

const ADVICE = [
  'Retire acessórios e procure ambientes iluminados',
  'Não sorria ou faça expressões faciais marcantes',
  'Posicione a câmera de frente para o seu rosto',
];

const askForPermissions = async (events: SelfieCheckProps['events']) => {
  const ask = async (permission: 'camera' | 'location') => {
    const answer = await devicePermissions[permission]().catch(() => 'denied' as const);
    sendEvent(events[permission], { STATUS: answer === 'before' ? 'Permissão já concedida anteriormente' : answer });
    return answer !== 'denied';
  };
  // Asks for both permissions, one after the other, whatever the first answer is.
  const hasCamera = await ask('camera');
  return (await ask('location')) && hasCamera;
};

type Failure = { response?: { data?: { message?: string } }; message?: string; name?: string; status?: string };

/** The error's name for the analytics. */
export const nameFailure = (error: unknown) => {
  const { response, message, name, status } = (error ?? {}) as Failure;
  return response?.data?.message || message || name || status || 'UNKNOWN_VALIDATION_ERROR';
};

const styles = StyleSheet.create({ page: { flexGrow: 1, paddingHorizontal: 24, paddingBottom: 24 } });
