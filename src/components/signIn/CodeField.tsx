import { ActivityIndicator } from 'react-native';

import { CodeInput } from '@/components/forms/CodeInput';
import { ErrorModal } from '@/components/modals/ErrorModal';
import { Box, colors } from '@/design-system';
import { CODE_LENGTH, type CodeEntry } from '@/hooks/signIn/useCodeEntry';

import { WrongCode } from './WrongCode';

type CodeFieldProps = {
  entry: CodeEntry;
  /** The number as the question about it shows it. */
  phone: string;
  onOtherPhone: () => void;
  cell?: number;
};

/** The field for the code of an SMS, with what there is to say about it. */
export const CodeField = ({ entry, phone, onOtherPhone, cell }: CodeFieldProps) => (
  <Box>
    <CodeInput
      // For each code the field begins anew, with the focus.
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
