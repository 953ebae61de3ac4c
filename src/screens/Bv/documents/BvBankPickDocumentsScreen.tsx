import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import {
  DOCUMENTS_HEADER,
  type DocumentSlot,
  DocumentsToSend,
  IdentityGuide,
} from '@/components/loans/DocumentsToSend';
import { ProposalScreen } from '@/components/loans/ProposalScreen';
import { getScreenNameAccordingBvBankProposalStatus } from '@/components/orders/openUnifiedOrder';
import { DrawerType2 } from '@/components/uploads/PickerDrawer';

import { bvClient, type BvDocumentType, type BvLoan } from '../bvClient';
import { useEndBv } from '../routes';

export const BvBankPickDocumentsScreen = () => (
  <ProposalScreen partner="BV" headerTitle={DOCUMENTS_HEADER} Content={PickDocuments} needs={['id']} />
);

/** The documents that BV needs before it pays. */
const PickDocuments = ({ proposal }: { proposal: BvLoan }) => {
  const end = useEndBv();
  const { id: refiId = 0, status } = proposal;
  useEffect(() => sendEvent('BV_VISUALIZOU_TELA_DE_ENVIO_DE_DOCUMENTOS'), []);

  return (
    <DocumentsToSend
      proposal={proposal}
      slots={SLOTS}
      order={ORDER}
      types={['image/jpeg', 'application/pdf']}
      onAttach={(name) =>
        sendEvent('BV_STATUS_DOCUMENTOS_ANEXADOS', { CRLV: name === 'CRLV', IDENTIDADE: name === 'RG_CPF' })
      }
      onPressSend={() => sendEvent('BV_CLICOU_ENVIAR_DOCUMENTOS')}
      sendOne={(documentType, { base64: file, type: fileType = '' }, signal) =>
        bvClient.uploadDocumentsBv({ documentType, file, fileType, refiId, status }, signal)
      }
      onSent={(loan) => end(getScreenNameAccordingBvBankProposalStatus(loan) ?? 'BvBankProposalStatusEmAndamento')}
    />
  );
};

const ORDER = ['CRLV', 'RG_CPF'] as const;

const SLOTS: DocumentSlot<BvDocumentType>[] = [
  {
    name: 'RG_CPF',
    icon: 'CNH',
    title: 'Documento de identificação',
    subtitle: 'Envie seu RG ou CPF.',
    guide: <IdentityGuide />,
  },
  {
    name: 'CRLV',
    icon: 'CRLV',
    title: 'Documento do Veículo',
    subtitle: 'Envie o CRLV do veículo.',
    guide: (
      <DrawerType2
        texts={[
          { subtitle: 'Envie o CRLV do veículo. Você pode baixar o documento direto pelo aplicativo do Tarvio.' },
        ]}
      />
    ),
  },
];
