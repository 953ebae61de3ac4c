import { ActivityIndicator } from 'react-native';

import { failureText } from '@/components/feedback/failureText';
import { InlineError } from '@/components/feedback/InlineError';
import { CodeInput } from '@/components/forms/CodeInput';
import { ResendButton } from '@/components/signIn/ResendButton';
import { WrongCode } from '@/components/signIn/WrongCode';
import { Box, Button, colors, Drawer, Icons, Typography } from '@/design-system';
import { formatPhone } from '@/utils/phone';

import type { SimLoan } from '../simClient';
import { CODE_LENGTH, useSecurityCode } from './useSecurityCode';

/** Requests an SMS from SIM, and asks for its code. */
export const DrawerSMSConfirmation = ({ proposal, close }: { proposal: SimLoan; close: () => void }) => {
  const entry = useSecurityCode(proposal);
  const { problem } = entry;

  return (
    <Drawer isVisible handleCloseDrawer={close} aria-label="Código de segurança">
      <Box alignItems="center" style={{ gap: 16 }}>
        <Icons icon="CadeadoFechado" width={48} height={48} fill={colors.brand_primary} />
        <Typography type="subtitle2" role="heading">
          Código de segurança
        </Typography>
        <Typography align="center">
          Digite o código que enviamos para você no número {formatPhone(proposal.userPhone ?? '')}
        </Typography>
        <CodeInput
          label={`Código de ${CODE_LENGTH} dígitos`}
          length={CODE_LENGTH}
          cell={48}
          value={entry.code}
          onChange={entry.type}
          disabled={entry.isVerifying}
        />
        <Box h={32} justifyContent="center">
          {entry.isVerifying && (
            <ActivityIndicator color={colors.brand_primary_dark} accessibilityLabel="Verificando o código" />
          )}
        </Box>
      </Box>
      {entry.hasNoSms && <InlineError text="Não conseguimos enviar o código. Se ele não chegar, peça outro." />}
      {problem === 'late' && <InlineError text="Este código não vale mais. Peça outro." />}
      {problem instanceof Error && (
        <>
          <InlineError text={failureText(problem)} />
          <Button contained text="Tentar de novo" onPress={entry.retry} mb="8px" />
        </>
      )}
      <ResendButton
        text="Reenviar código via SMS"
        secondsLeft={entry.secondsLeft || undefined}
        disabled={entry.isVerifying || entry.isSending}
        isLoading={entry.isSending}
        onPress={entry.resend}
      />
      <WrongCode visible={problem === 'wrong'} onClose={entry.forgetProblem} />
    </Drawer>
  );
};
