import { failureText } from '@/components/feedback/failureText';
import { InlineError } from '@/components/feedback/InlineError';
import { WhatsappButton } from '@/components/help/WhatsappButton';
import { Box, Button, Typography } from '@/design-system';
import type { CodeEntry } from '@/hooks/signIn/useCodeEntry';

import { ResendButton } from './ResendButton';

type CodeFooterProps = { entry: CodeEntry; resendLabel: string };

/** The buttons for a person whose code didn't arrive, or couldn't be checked. */
export const CodeFooter = ({ entry, resendLabel }: CodeFooterProps) => {
  const { wait, error, retry, isSpent, isVerifying, isResending } = entry;

  return (
    <Box>
      {error !== undefined && <InlineError text={failureText(error)} />}
      {isSpent && <InlineError text="Este código não foi aceito. Confira se é o do SMS ou peça outro." />}
      {retry && <Button contained text="Tentar de novo" onPress={retry} mb="16px" />}
      {wait.needsHelp ? (
        <>
          <Typography align="center" mb="16px">
            Caso não tenha recebido Chama o Tarvio
          </Typography>
          <WhatsappButton
            remoteConfigKey="orderUrl"
            text="Tarvio, não estou recebendo meu código de segurança, me ajuda ?"
          />
        </>
      ) : (
        <ResendButton
          text={resendLabel}
          secondsLeft={wait.isOver || isSpent ? undefined : wait.secondsLeft}
          onPress={entry.askForNumber}
          disabled={isVerifying || isResending}
          isLoading={isResending}
        />
      )}
    </Box>
  );
};
