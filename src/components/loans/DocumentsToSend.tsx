import { type ReactNode, useState } from 'react';

import { type LoanOf, type Partner, refiClient, type RefiDTO } from '@/api/loans/refi';
import { Box, type IconName } from '@/design-system';
import { setUseRefi } from '@/hooks/loans/useRefi';
import { useUser } from '@/hooks/user/useUser';
import type { PickedFile } from '@/platform/pickFile';

import { InlineError } from '../feedback/InlineError';
import { ServicesLayout } from '../layout/ServicesLayout';
import { PickerBanner } from '../uploads/PickerBanner';
import { DrawerType1, PickerDrawer } from '../uploads/PickerDrawer';
import { UploadLoader } from '../uploads/UploadLoader';
import { type ReadDocument, useDocuments } from '../uploads/useDocuments';

export const DOCUMENTS_HEADER = 'Envio de documentos';

export type DocumentSlot<Name extends string> = {
  name: Name;
  icon: IconName;
  title: string;
  subtitle: string;
  /** Explains what the document should look like. */
  guide: ReactNode;
};

type DocumentsToSendProps<Name extends string, Lender extends Partner> = {
  proposal: LoanOf<Lender>;
  slots: DocumentSlot<Name>[];
  /** The order in which the documents are sent. */
  order: readonly Name[];
  /** The file types that the lender accepts, as MIME types. */
  types: string[];
  onAttach: (name: Name) => void;
  onPressSend: () => void;
  sendOne: (name: Name, document: ReadDocument, signal: AbortSignal) => Promise<unknown>;
  /** Called once all documents have arrived. It gets the loan as it stands then. */
  onSent: (loan: LoanOf<Lender>) => unknown;
};

const BEFORE_DOCUMENTS: RefiDTO['status'][] = ['NOVO', 'PENDENTE', 'CREDITO_APROVADO'];

/**
 * The documents that a lender waits for. Each one is sent separately. If some didn't arrive, the person can send only those
 * again.
 */
export const DocumentsToSend = <Name extends string, Lender extends Partner>({
  proposal,
  slots,
  order,
  types,
  onAttach,
  onPressSend,
  sendOne,
  onSent,
}: DocumentsToSendProps<Name, Lender>) => {
  const { phone = '' } = useUser().data.user;
  const { documents, isSending, isComplete, attach, sendEach, cancel } = useDocuments(order);
  const [openSlot, setOpenSlot] = useState<Name>();
  const missing = slots.filter(({ name }) => documents[name]?.status === 'failed').map(({ title }) => title);

  const setDocument = (name: Name, file: PickedFile) => {
    attach(name, file);
    onAttach(name);
  };

  /** The loan, if it no longer waits for documents. */
  const findMoved = async () => {
    const now = await refiClient.getProposalByPhone(phone);
    return now?.partner === proposal.partner && !BEFORE_DOCUMENTS.includes(now.status)
      ? (now as LoanOf<Lender>)
      : undefined;
  };

  const noteSent = (moved?: LoanOf<Lender>) => {
    // The lender may report the documents late. The person must not be asked for them again meanwhile.
    const loan = moved ?? { ...proposal, status: 'DOCUMENTOS_ENVIADOS' };
    setUseRefi(phone, loan);
    return onSent(loan);
  };

  const send = () => {
    onPressSend();
    void sendEach(sendOne, noteSent, findMoved);
  };

  return (
    <ServicesLayout
      headerTitle={DOCUMENTS_HEADER}
      title="Escolha os documentos para enviar"
      buttonTitle="Confirmar e enviar"
      isButtonDisabled={!isComplete || isSending}
      onPressFixedButton={send}
    >
      <Box style={{ gap: 16 }}>
        {slots.map(({ name, guide, ...looks }) => (
          <Box key={name}>
            <PickerBanner
              {...looks}
              document={documents[name]}
              onPress={() => setOpenSlot(name)}
              disabled={isSending}
            />
            <PickerDrawer
              isVisible={openSlot === name}
              handleCloseDrawer={() => setOpenSlot(undefined)}
              icon={looks.icon}
              title={looks.title}
              types={types}
              setDocument={(file) => setDocument(name, file)}
            >
              {guide}
            </PickerDrawer>
          </Box>
        ))}
        {missing.length > 0 && !isSending && (
          <InlineError text={`Não foi enviado: ${missing.join(', ')}. Tente de novo: só o que falta vai.`} />
        )}
      </Box>
      <UploadLoader visible={isSending} onCancel={cancel} />
    </ServicesLayout>
  );
};

/** Asks for one photo of an opened identity document. */
export const IdentityGuide = () => (
  <DrawerType1
    texts={[
      'Abra o documento para tirar <b>uma única foto mostrando as duas faces.</b>',
      'Confira se você consegue <b>ler todas as informações</b> na foto.',
      'Veja se a foto <b>não está cortando nenhuma parte</b> do documento.',
    ]}
  />
);
