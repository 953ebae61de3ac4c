import { Fragment, type ReactNode, useEffect, useEffectEvent, useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { InlineError } from '@/components/feedback/InlineError';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { FilePickerCard } from '@/components/uploads/FilePickerCard';
import { PhotoDrawer } from '@/components/uploads/PhotoDrawer';
import { DrawerType1, PickerDrawer } from '@/components/uploads/PickerDrawer';
import { UploadLoader } from '@/components/uploads/UploadLoader';
import { useDocuments } from '@/components/uploads/useDocuments';
import { Box, type IconName, Typography } from '@/design-system';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';
import { BETWEEN_LOOKS } from '@/hooks/orders/useOpenProposals';
import type { CameraSide } from '@/platform/PhotoCamera';

import { hasLeft, useMoveOn } from '../followUp/useMoveOn';
import { useSimNavigation } from '../routes';
import type { SimFileType, SimLoan } from '../simClient';
import { useSendSimFiles } from './useSendSimFiles';

export type SimSlot = {
  type: SimFileType;
  /** A heading for this file and those after it. */
  heading?: string;
  title: string;
  /** A path on the asset host. */
  placeholder: string;
  drawer: { icon: IconName; title: string; texts: string[] };
  /** Set for a photo that is taken in the app. Without it, the person chooses a file. */
  photo?: { side: CameraSide; fileName: string; name: string; event: string };
};

type SimUploadProps = {
  proposal: SimLoan;
  headerTitle: string;
  /** The proposal's status for this step. */
  tipo: 'DOCUMENTOS' | 'VISTORIA' | 'ASSINATURA_CONTRATO';
  slots: readonly SimSlot[];
  /** Other things that the person has to do on this page. */
  children?: ReactNode;
  isReady?: boolean;
  /** Checks right before the sending whether the files may still be sent. */
  confirm?: () => Promise<boolean>;
  /** Explains what may happen to files that were cancelled while they were being sent. */
  lateCancel?: string;
};

/** The identifiers that SIM needs for a proposal. */
export const SIM_NAMES = ['externalId', 'cpf'] as const;

const FILE_TYPES = ['image/jpeg', 'image/png', 'application/pdf'];

/** The files for a step of the proposal. They are sent together. After that, the proposal opens again. */
export const SimUpload = ({
  proposal,
  headerTitle,
  tipo,
  slots,
  children,
  isReady = true,
  confirm,
  lateCancel,
}: SimUploadProps) => {
  const navigation = useSimNavigation();
  const { documents, isSending, isComplete, attach, remove, sendTogether, cancel } = useDocuments(
    slots.map(({ type }) => type),
  );
  const { send, problem } = useSendSimFiles({ ...proposal, status: tipo }, slots, confirm);
  const [openSlot, setOpenSlot] = useState<SimFileType>();
  const [isCancelled, setCancelled] = useState(false);
  const { lookAfterwards } = useMoveOn({ ...proposal, status: tipo });

  // Cancelled files may have arrived anyway. Then the proposal continues by itself.
  const look = useEffectEvent(lookAfterwards);
  useEffect(() => {
    if (!isCancelled) return undefined;
    const timer = setInterval(() => look(), BETWEEN_LOOKS);
    return () => clearInterval(timer);
  }, [isCancelled]);

  useEffect(() => sendEvent('EMPRESTIMO_VISUALIZOU_TELA_DE_ENVIO_DE_DOCUMENTOS_CONTRATACAO_SIM', { tipo }), [tipo]);

  const openTimeline = () => navigation.popTo('SimPosPedido');
  useLeadOn(!isSending && hasLeft(tipo, proposal), openTimeline);

  const sendAll = async () => {
    sendEvent('EMPRESTIMO_CLICOU_ENVIAR_DOCUMENTOS_SIM', { tipo });
    setCancelled(false);
    if (await send(sendTogether)) openTimeline();
  };

  const cancelAll = () => {
    cancel();
    setCancelled(true);
  };

  return (
    <ServicesLayout
      headerTitle={headerTitle}
      buttonTitle="Confirmar e enviar"
      isButtonDisabled={!isComplete || !isReady || isSending}
      onPressFixedButton={() => void sendAll()}
      callToActionContainerProps={{ pt: '32px' }}
    >
      <UploadLoader visible={isSending} onCancel={cancelAll} warning={lateCancel} />
      <Box style={{ gap: 16 }}>
        {slots.map(({ type, heading, title, placeholder, drawer, photo }) => {
          const guide = {
            isVisible: openSlot === type,
            handleCloseDrawer: () => setOpenSlot(undefined),
            icon: drawer.icon,
            title: drawer.title,
            children:
              drawer.texts.length > 1 ? <DrawerType1 texts={drawer.texts} /> : <Typography>{drawer.texts}</Typography>,
          };
          const take = (file: Parameters<typeof attach>[1]) => {
            attach(type, photo ? { ...file, name: 'Foto anexada' } : file);
            sendEvent('EMPRESTIMO_STATUS_DOCUMENTOS_ANEXADOS_SIM', { fotos: photo?.event ?? type });
          };
          return (
            <Fragment key={type}>
              {heading ? (
                <Typography type="button" color="neutral_dark" role="heading" mt="8px">
                  {heading}
                </Typography>
              ) : null}
              <FilePickerCard
                title={title}
                placeholder={placeholder}
                document={documents[type]?.file}
                buttonText={photo && 'Enviar foto'}
                onPick={() => setOpenSlot(type)}
                onDelete={() => remove(type)}
              />
              {photo ? (
                <PhotoDrawer {...guide} side={photo.side} setPhoto={take} />
              ) : (
                <PickerDrawer {...guide} types={FILE_TYPES} setDocument={take} />
              )}
            </Fragment>
          );
        })}
        {children}
        {problem && !isSending ? <InlineError text={problem} /> : null}
        {lateCancel && isCancelled ? (
          <InlineError text={`${lateCancel} Estamos confirmando: se for o caso, seu pedido avança sozinho.`} />
        ) : null}
      </Box>
    </ServicesLayout>
  );
};
