import { useEffect } from 'react';

import {
  amplitudeEventRefiAnexouDocumento,
  amplitudeEventRefiClicouEnviarDocumentos,
  amplitudeEventRefiVisualizouTelaDeEnvioDeDocumentos,
} from '@/analytics/funnels/creditas';
import { creditasClient, type CreditasDocumentType, type CreditasLoan } from '@/api/loans/creditasClient';
import { renew } from '@/api/queryClient';
import {
  DOCUMENTS_HEADER,
  type DocumentSlot,
  DocumentsToSend,
  IdentityGuide,
} from '@/components/loans/DocumentsToSend';
import { ProposalScreen } from '@/components/loans/ProposalScreen';
import { DrawerType1, DrawerType2 } from '@/components/uploads/PickerDrawer';

import { useCreditasNavigation } from '../routes';

export const CreditasLoanPickDocuments = () => (
  <ProposalScreen partner="CREDITAS" headerTitle={DOCUMENTS_HEADER} Content={PickDocuments} needs={['externalId']} />
);

/** The documents that Creditas needs after it has approved a loan. */
const PickDocuments = ({ proposal }: { proposal: CreditasLoan }) => {
  const navigation = useCreditasNavigation();
  const { externalId = '' } = proposal;
  useEffect(() => amplitudeEventRefiVisualizouTelaDeEnvioDeDocumentos(), []);

  return (
    <DocumentsToSend
      proposal={proposal}
      slots={SLOTS}
      order={ORDER}
      types={FILE_TYPES}
      onAttach={amplitudeEventRefiAnexouDocumento}
      onPressSend={amplitudeEventRefiClicouEnviarDocumentos}
      sendOne={(documentType, { base64: file, name: fileName }, signal) =>
        creditasClient.sendDocumentsCreditas({ documentType, file, externalId, fileName }, signal)
      }
      onSent={() => {
        void renew(['creditas']);
        // The timeline before this screen has two possible route names, so this goes back instead of opening it by name.
        if (navigation.isFocused()) navigation.goBack();
      }}
    />
  );
};

const FILE_TYPES = [
  'image/jpeg',
  'image/png',
  'image/x-portable-pixmap',
  'image/tiff',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'application/pdf',
];

/** The order in which the documents are sent. */
const ORDER: CreditasDocumentType[] = ['INCOME_STATEMENT', 'PROOF_IDENTITY', 'PROOF_RESIDENCE'];

const SLOTS: DocumentSlot<CreditasDocumentType>[] = [
  {
    name: 'PROOF_IDENTITY',
    icon: 'CNH',
    title: 'Documento de identificação',
    subtitle: 'RG, CNH ou Documento de classe.',
    guide: <IdentityGuide />,
  },
  {
    name: 'PROOF_RESIDENCE',
    icon: 'Endereco',
    title: 'Comprovante de residência',
    subtitle: 'Comprovante de luz, água, gás ou telefone.',
    guide: (
      <DrawerType1
        texts={[
          'Você pode usar uma conta de luz, água, gás ou telefone <b>emitida nos últimos 90 dias.</b>',
          'O comprovante precisa estar <b>no seu nome, ou de algum parente de primeiro grau</b> (mãe/pai, irmã/irmão ou cônjuge).',
          'Envie uma foto ou arquivo do comprovante inteiro.',
        ]}
      />
    ),
  },
  {
    name: 'INCOME_STATEMENT',
    icon: 'Dinheiro2',
    title: 'Comprovante de renda',
    subtitle: 'Extrato bancário ou holerite.',
    guide: (
      <DrawerType2
        texts={[
          {
            title: 'Autônomos e empresários',
            subtitle: '<b>Extrato bancário dos últimos 3 meses</b>, com seu nome e agência em todas as páginas.',
          },
          {
            title: 'Registrados ou funcionários públicos',
            subtitle: '<b>Contracheque ou holerite do último mês</b>, com seu nome em todas as páginas.',
          },
          { title: 'Aposentados ou pensionistas', subtitle: '<b>Extrato do último benefício recebido.</b>' },
        ]}
      />
    ),
  },
];
