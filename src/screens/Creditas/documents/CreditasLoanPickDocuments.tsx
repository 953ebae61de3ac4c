import { type ReactNode, useEffect, useState } from 'react';

import {
  amplitudeEventRefiAnexouDocumento,
  amplitudeEventRefiClicouEnviarDocumentos,
  amplitudeEventRefiVisualizouTelaDeEnvioDeDocumentos,
} from '@/analytics/funnels/creditas';
import { creditasClient, type CreditasDocumentType, type CreditasLoan } from '@/api/loans/creditasClient';
import { renew } from '@/api/queryClient';
import { InlineError } from '@/components/feedback/InlineError';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { Loader } from '@/components/loaders/Loader';
import { ProposalScreen } from '@/components/loans/ProposalScreen';
import { PickerBanner } from '@/components/uploads/PickerBanner';
import { DrawerType1, DrawerType2, PickerDrawer } from '@/components/uploads/PickerDrawer';
import { useDocuments } from '@/components/uploads/useDocuments';
import { Box, type IconName } from '@/design-system';

import { useCreditasNavigation } from '../routes';

const HEADER = 'Envio de documentos';

export const CreditasLoanPickDocuments = () => (
  <ProposalScreen partner="CREDITAS" headerTitle={HEADER} Content={PickDocuments} />
);

/** The documents that Creditas waits for, once it has approved a loan. Each goes out by itself. */
const PickDocuments = ({ proposal }: { proposal: CreditasLoan }) => {
  const navigation = useCreditasNavigation();
  const { documents, isSending, isComplete, attach, sendEach } = useDocuments(ORDER);
  const [openSlot, setOpenSlot] = useState<CreditasDocumentType>();
  const hasFailed = !isSending && ORDER.some((name) => documents[name]?.status === 'failed');
  useEffect(() => amplitudeEventRefiVisualizouTelaDeEnvioDeDocumentos(), []);

  const send = () => {
    amplitudeEventRefiClicouEnviarDocumentos();
    const { externalId = '' } = proposal;
    void sendEach(
      (documentType, { base64: file, name: fileName }) =>
        creditasClient.sendDocumentsCreditas({ documentType, file, externalId, fileName }),
      async () => {
        await renew(['creditas']);
        navigation.popTo('RefiLoanTimelineScreen');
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
              types={FILE_TYPES}
              setDocument={(file) => {
                attach(name, file);
                amplitudeEventRefiAnexouDocumento(name);
              }}
            >
              {drawerContent}
            </PickerDrawer>
          </Box>
        ))}
        {hasFailed && <InlineError text="Nem todos os documentos foram enviados. Tente de novo: só o que falta vai." />}
      </Box>
      <Loader visible={isSending} />
    </ServicesLayout>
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

/** The order that they go out in. */
const ORDER: CreditasDocumentType[] = ['INCOME_STATEMENT', 'PROOF_IDENTITY', 'PROOF_RESIDENCE'];

type Slot = { name: CreditasDocumentType; icon: IconName; title: string; subtitle: string; drawerContent: ReactNode };

const SLOTS: Slot[] = [
  {
    name: 'PROOF_IDENTITY',
    icon: 'CNH',
    title: 'Documento de identificação',
    subtitle: 'RG, CNH ou Documento de classe.',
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
    name: 'PROOF_RESIDENCE',
    icon: 'Endereco',
    title: 'Comprovante de residência',
    subtitle: 'Comprovante de luz, água, gás ou telefone.',
    drawerContent: (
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
    drawerContent: (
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
