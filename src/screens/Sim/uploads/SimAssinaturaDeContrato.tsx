/*
 * Runs the signing step of a loan: the borrower opens the contract, ticks the agreement and adds a
 * selfie, which SimUpload then sends. The query supplies the contract as HTML, and opening it and
 * ticking the box each keep a copy of that HTML in state. Both copies are compared with the latest
 * contract on each render, so the button only becomes available while they still say the same.
 * Right before the sending, `confirm` fetches the contract again and compares it with the agreed
 * copy.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { InlineError } from '@/components/feedback/InlineError';
import { TryAgain } from '@/components/feedback/TryAgain';
import { ProposalScreen } from '@/components/loans/ProposalScreen';
import { CheckBox, Row, Typography } from '@/design-system';
import { reportError } from '@/platform/crashReporter';
import { httpStatus } from '@/platform/http';
import { openAddress } from '@/platform/openAddress';

import { simLinks } from '../links';
import { simClient, type SimLoan } from '../simClient';
import { SIM_NAMES, type SimSlot, SimUpload } from './SimUpload';
import { visibleText } from './visibleText';

const TITLE = 'Assinatura do contrato';

/** The contract. The borrower signs it with a photo of their face. */
export const SimAssinaturaDeContrato = () => (
  <ProposalScreen partner="SIM" headerTitle={TITLE} Content={Signature} needs={SIM_NAMES} />
);

const Signature = ({ proposal }: { proposal: SimLoan }) => {
  const navigation = useNavigation();
  const { data: contract, isFetching, refetch } = useGetContractSummary(proposal);
  // `read` and `agreed` hold the contract's HTML and not a flag. When a refetch brings other
  // wording, the comparisons below turn false by themselves, with no effect to reset them.
  const [read, setRead] = useState<string>();
  const [agreed, setAgreed] = useState<string>();
  // The person can only agree to a contract that they have seen and that hasn't changed since.
  const isRead = saysTheSame(read, contract);
  // Agreeing counts only on top of reading. If the instalments change from 24x to 36x after the
  // tick, both comparisons fail: the box unticks, becomes disabled, and the notice asks the person
  // to read again.
  const isChecked = isRead && saysTheSame(agreed, contract);

  // Passed to SimUpload, which has it run just before the files go out. False means the wording
  // changed: the refetch has then also updated `contract`, so this page shows the notice itself. A
  // thrown error means that the check failed, and its text is shown instead.
  const confirm = async () => {
    const { data: now, error } = await refetch();
    // `refetch` resolves even when the request fails, and the result may still carry the earlier
    // contract. Without this throw, that old copy would match `agreed` and pass as confirmed.
    if (error) throw error;
    return saysTheSame(agreed, now);
  };

  const openContract = () => {
    if (!contract) return;
    // Keeps the very HTML that is handed to the web view, so a later refetch is measured against
    // what the person was shown.
    setRead(contract);
    navigation.navigate('WebView', { html: contract, isStatic: true });
  };
  const openPrivacyPolicy = () => {
    openAddress(simLinks.privacyPolicy).catch((error) => reportError('Erro ao abrir uma página', error));
  };

  return (
    <SimUpload
      proposal={proposal}
      headerTitle={TITLE}
      tipo="ASSINATURA_CONTRATO"
      slots={SLOTS}
      isReady={isChecked}
      confirm={confirm}
      lateCancel="Mesmo cancelando, o contrato pode já ter sido assinado."
    >
      <Row alignItems="center" style={{ gap: 16 }}>
        <CheckBox
          aria-label="Li e concordo com as Condições de Contratação e a Política de Privacidade"
          isChecked={isChecked}
          disabled={!isRead}
          onPress={() => setAgreed(isChecked ? undefined : contract)}
        />
        <Typography size="14px" color="neutral_dark" flex={1}>
          {'Li e concordo com as '}
          <InlineLink text="Condições de Contratação" onPress={openContract} />
          {' e que minha foto será tratada conforme a '}
          <InlineLink text="Política de Privacidade" onPress={openPrivacyPolicy} />
          {' do Santander.'}
        </Typography>
      </Row>
      {read && contract && !isRead ? (
        <InlineError text="As Condições de Contratação mudaram depois que você as leu. Abra e leia de novo antes de assinar." />
      ) : contract || isFetching ? (
        <Typography type="caption" color="neutral_dark" aria-live="polite">
          {isRead ? '' : contract ? 'Abra as Condições de Contratação antes de assinar.' : 'Carregando o contrato...'}
        </Typography>
      ) : (
        <TryAgain text="Não conseguimos buscar as Condições de Contratação." onPress={() => void refetch()} />
      )}
    </SimUpload>
  );
};

/**
 * A missing contract equals nothing, not even another missing one, so the box stays disabled until
 * a contract has loaded and been opened. Two versions that differ only in a time, such as 14:35:07
 * and 14:36:10, count as the same.
 */
const saysTheSame = (one?: string, other?: string) =>
  Boolean(one && other) && visibleText(one!) === visibleText(other!);

const InlineLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Typography size="14px" weight={700} color="brand_primary_darkest" role="link" onPress={onPress}>
    {text}
  </Typography>
);

/** The current contract of this proposal. */
const useGetContractSummary = ({ externalId }: SimLoan) =>
  useQuery({
    queryKey: ['useGetContractSummary', externalId],
    queryFn: simClient.fetchContractSummary,
    staleTime: 0,
    retryOnMount: true,
    // SIM may have the contract only a moment after it asks for the signature.
    retry: (failures, error) => httpStatus(error) === 404 && failures < 30,
    retryDelay: 1000,
  });

/**
 * One slot with `photo` set, so SimUpload opens the front camera drawer instead of the file
 * picker.
 */
const SLOTS: SimSlot[] = [
  {
    type: 'DOC_SELFIE',
    title: 'Selfie para assinatura',
    placeholder: 'img/profile-image.png',
    drawer: {
      icon: 'Pessoa',
      title: 'Como tirar a selfie',
      texts: [
        'Retire acessórios e procure ambientes iluminados',
        'Não sorria ou faça expressões faciais marcantes',
        'Posicione a câmera de frente para o seu rosto',
      ],
    },
    photo: { side: 'front', fileName: 'selfie', name: 'Selfie', event: 'SELFIE' },
  },
];
