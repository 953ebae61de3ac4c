import { Loader } from '@/components/loaders/Loader';
import { Box, Button, colors, Typography } from '@/design-system';
import { useIsPatient } from '@/hooks/query/useIsPatient';

type UploadLoaderProps = {
  visible: boolean;
  onCancel: () => void;
  /** A warning that the person should read before they cancel. */
  warning?: string;
};

/** Covers the screen while files are being sent. If that takes too long, the person can leave. */
export const UploadLoader = ({ visible, ...running }: UploadLoaderProps) => (visible ? <Running {...running} /> : null);

const USUAL = 20_000;

const Running = ({ onCancel, warning }: Omit<UploadLoaderProps, 'visible'>) => {
  const isPatient = useIsPatient(USUAL);
  return (
    <Loader visible onClose={isPatient ? undefined : onCancel}>
      <Box aria-live="polite" px="24px" mt="24px">
        {!isPatient && (
          <Box p="24px" borderRadius="16px" bg={colors.neutral_white}>
            <Typography align="center" mb="24px">
              {['O envio está demorando. Se você cancelar, os arquivos continuam anexados.', warning].join(' ').trim()}
            </Typography>
            <Button contained text="Cancelar envio" onPress={onCancel} />
          </Box>
        )}
      </Box>
    </Loader>
  );
};
