import { ActivityIndicator } from 'react-native';

import { CodeInput } from '@/components/forms/CodeInput';
import { ErrorModal } from '@/components/modals/ErrorModal';
import { Box, colors } from '@/design-system';
import { CODE_LENGTH, type CodeEntry } from '@/hooks/signIn/useCodeEntry';

import { WrongCode } from './WrongCode';

type CodeFieldProps = {
  entry: CodeEntry;
  /** The number as it is written in the question. */
  phone: string;
  onOtherPhone: () => void;
  cell?: number;
};

/** The field for the code from an SMS, with its messages. */
export const CodeField = ({ entry, phone, onOtherPhone, cell }: CodeFieldProps) => (
  <Box>
    <CodeInput
      // Each new code gets a new field, which has the focus again.
      key={entry.resent}
      label={`Código de ${CODE_LENGTH} dígitos`}
      length={CODE_LENGTH}
      value={entry.code}
      onChange={entry.type}
      disabled={entry.isVerifying}
      cell={cell}
    />
    <Box h={48} justifyContent="center">
      {entry.isVerifying && (
        <ActivityIndicator color={colors.brand_primary_dark} accessibilityLabel="Verificando o código" />
      )}
    </Box>
    <WrongCode visible={entry.dialog === 'refused'} onClose={entry.closeDialog} />
    <ErrorModal
      visible={entry.dialog === 'confirmNumber'}
      title={`Confirme seu número\n\n${phone}`}
      text="O número do seu telefone celular está certo?"
      firstButtonText="Sim, está certo"
      firstButtonOnPress={() => void entry.resend()}
      secondButtonText="Não, meu número é outro"
      secondButtonOnPress={onOtherPhone}
      onClose={entry.closeDialog}
    />
  </Box>
);
