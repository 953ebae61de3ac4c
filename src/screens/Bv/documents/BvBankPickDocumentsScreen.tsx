import { type ReactNode, useEffect, useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { renew } from '@/api/queryClient';
import { InlineError } from '@/components/feedback/InlineError';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { Loader } from '@/components/loaders/Loader';
import { ProposalScreen } from '@/components/loans/ProposalScreen';
import { PickerBanner } from '@/components/uploads/PickerBanner';
import { DrawerType1, DrawerType2, PickerDrawer } from '@/components/uploads/PickerDrawer';
import { useDocuments } from '@/components/uploads/useDocuments';
import { Box, type IconName } from '@/design-system';
import { setUseRefi } from '@/hooks/loans/useRefi';
import { useUser } from '@/hooks/user/useUser';

import { bvClient, type BvDocumentType, type BvLoan } from '../bvClient';
import { useEndBv } from '../routes';

const HEADER = 'Envio de documentos';

export const BvBankPickDocumentsScreen = () => (
  <ProposalScreen partner="BV" headerTitle={HEADER} Content={PickDocuments} />
);

/** The documents that BV wants to see before it pays. Each goes out by itself; what hasn't arrived can be sent again. */
const PickDocuments = ({ proposal }: { proposal: BvLoan }) => {
  const { phone = '' } = useUser().data.user;
  const end = useEndBv();
  const { documents, isSending, isComplete, attach, sendEach } = useDocuments(ORDER);
  const [openSlot, setOpenSlot] = useState<BvDocumentType>();
  const missing = SLOTS.filter(({ name }) => documents[name]?.status === 'failed').map(({ title }) => title);
  useEffect(() => sendEvent('BV_VISUALIZOU_TELA_DE_ENVIO_DE_DOCUMENTOS'), []);

  const send = () => {
    sendEvent('BV_CLICOU_ENVIAR_DOCUMENTOS');
    const { id: refiId = 0, status } = proposal;
    void sendEach(
      (documentType, { base64: file, type: fileType = '' }) =>
        bvClient.uploadDocumentsBv({ documentType, file, fileType, refiId, status }),
      () => {
        setUseRefi(phone, { ...proposal, status: 'DOCUMENTOS_ENVIADOS' });
        void renew(['creditas']);
        end('BvBankProposalStatusEmAndamento');
      },
    );
  };

  return (
    <ServicesLayout
      headerTitle={HEADER}
      title="Escolha os documentos para enviar"
      buttonTitle="Confirmar e enviar"
      isButtonDisabled={!isComplete || isSending}
      onPressFixedButton={send}
    >
      <Box style={{ gap: 16 }}>
        {SLOTS.map(({ name, icon, title, subtitle, drawerContent }) => (
          <Box key={name}>
            <PickerBanner
              {...{ icon, title, subtitle }}
              document={documents[name]}
              onPress={() => setOpenSlot(name)}
              disabled={isSending}
            />
            <PickerDrawer
              isVisible={openSlot === name}
              handleCloseDrawer={() => setOpenSlot(undefined)}
              icon={icon}
              title={title}
              types={['image/jpeg', 'application/pdf']}
              setDocument={(file) => {
                attach(name, file);
                sendEvent('BV_STATUS_DOCUMENTOS_ANEXADOS', { CRLV: name === 'CRLV', IDENTIDADE: name === 'RG_CPF' });
              }}
            >
              {drawerContent}
            </PickerDrawer>
          </Box>
        ))}
        {missing.length > 0 && !isSending && (
          <InlineError text={`Não foi enviado: ${missing.join(' e ')}. Tente de novo: só o que falta vai.`} />
        )}
      </Box>
      <Loader visible={isSending} />
    </ServicesLayout>
  );
};

/** The order that they go out in. */
const ORDER: BvDocumentType[] = ['CRLV', 'RG_CPF'];

type Slot = { name: BvDocumentType; icon: IconName; title: string; subtitle: string; drawerContent: ReactNode };

const SLOTS: Slot[] = [
  {
    name: 'RG_CPF',
    icon: 'CNH',
    title: 'Documento de identificação',
    subtitle: 'Envie seu RG ou CPF.',
    drawerContent: (
      <DrawerType1
        texts={[
          'Abra o documento para tirar <b>uma única foto mostrando as duas faces.</b>',
          'Confira se você consegue <b>ler todas as informações</b> na foto.',
          'Veja se a foto <b>não está cortando nenhuma parte</b> do documento.',
        ]}
      />
    ),
  },
  {
    name: 'CRLV',
    icon: 'CRLV',
    title: 'Documento do Veículo',
    subtitle: 'Envie o CRLV do veículo.',
    drawerContent: (
      <DrawerType2
        texts={[
          { subtitle: 'Envie o CRLV do veículo. Você pode baixar o documento direto pelo aplicativo do Tarvio.' },
        ]}
      />
    ),
  },
];
