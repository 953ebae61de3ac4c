import { Box, Button, colors, Disclaimer, Typography } from '@/design-system';
import { useDebits } from '@/hooks/debits/useDebits';
import { useMessageHandler } from '@/hooks/push/useMessageHandler';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { Loading } from '../feedback/Loading';
import { DebitsGroups } from './DebitsGroups';

/** The current vehicle's debits. A failure is looked at before anything else: it must never read as "nothing owed". */
export const DebitsList = () => {
  const vehicle = useVehicle();
  const debits = useDebits();
  const { delayedMessageResponses } = useMessageHandler();

  return (
    <Box bg={colors.neutral_white} borderRadius={16} p="16px">
      <Typography type="subtitle2" mb="16px" role="heading">
        Débitos do Veículo
      </Typography>
      {vehicle.isError || debits.isError ? (
        <DebitsError
          title={debits.error?.user_error?.title}
          text={debits.error?.user_error?.msg}
          onRetry={() => void (vehicle.isError ? vehicle : debits).refetch()}
        />
      ) : delayedMessageResponses.debitsHasDelayedResponse ? (
        <Disclaimer
          color="YELLOW"
          iconName="Info"
          text="As informações de débitos do seu veículo estão sendo carregadas. Informaremos quando estiver disponível"
        />
      ) : vehicle.isLoading || debits.isLoading ? (
        <Loading label="Carregando seus débitos" />
      ) : (
        <DebitsGroups debits={debits.data} />
      )}
    </Box>
  );
};

const DebitsError = ({ title, text, onRetry }: { title?: string; text?: string; onRetry: () => void }) => (
  <Box role="alert">
    <Typography weight={700}>{title || 'Não conseguimos buscar seus débitos'}</Typography>
    <Typography color="neutral_dark" mt="8px" mb="16px">
      {text || 'O Detran pode estar fora do ar. Tente de novo em instantes.'}
    </Typography>
    <Button outlined text="Tentar de novo" onPress={onRetry} />
  </Box>
);
