import type { ServiceError } from '@/api/debits/debits';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Button, Disclaimer, Typography } from '@/design-system';
import { useConfig } from '@/hooks/config/useRemoteConfig';

/** If the service sends its own text for the person, that text comes first. */
type DebitsErrorProps = { error?: ServiceError; onRetry: () => void };

/** Replaces the list if it couldn't be loaded. */
export const ErrorComponent = ({ error, onRetry }: DebitsErrorProps) => {
  const { title, msg } = error?.user_error ?? {};
  const message = useConfig('error_message');
  const remote = !title && typeof message === 'object' ? message?.description : undefined;

  return (
    <Box alignItems="center" role="alert">
      <RemotePicture path="img/framing-empty.png" width={160} height={120} />
      <Typography type="subtitle2" align="center" mt="16px">
        {title || 'Ops! Algo deu errado…'}
      </Typography>
      <Typography color="neutral_dark" align="center" mt="16px" mb="24px">
        {msg || remote || 'Os débitos do seu veículo aparecerão aqui.'}
      </Typography>
      <Button outlined text="Tentar de novo" onPress={onRetry} />
    </Box>
  );
};

const UNSTABLE = `Nossas fontes de dados estão temporariamente instáveis devido à alta demanda pelo IPVA. Por causa disso, estamos sem acesso às informações de débitos seu veículo no momento.
Por favor, tente novamente em alguns minutos.`;

/** The same error under the list's own header. */
export const FetchDebitsError = ({ error, onRetry }: DebitsErrorProps) => {
  const remote = useConfig('get_debits_error_message')?.description;
  return (
    <Box role="alert">
      <Disclaimer color="INFO" iconName="Info" text={error?.user_error?.msg || remote || UNSTABLE} />
      <Box pt="16px">
        <Button outlined text="Tentar de novo" onPress={onRetry} />
      </Box>
    </Box>
  );
};
