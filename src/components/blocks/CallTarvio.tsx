import { openChatWithText } from '@/components/help/openChatWithText';
import { Link, Row, Typography } from '@/design-system';
import { useConfig } from '@/hooks/config/useRemoteConfig';

const MESSAGE = 'Olá Tarvio, quero licenciar meu veículo, mas ele contém bloqueios, me ajuda?';

/** Calls for help with a vehicle's blocks, where there is a chat to open. */
export const CallTarvio = () => {
  const url = useConfig('orderUrl');
  return url ? (
    <Row alignItems="center" justifyContent="center" py="12px">
      <Typography type="caption" mr="8px">
        Dúvidas?
      </Typography>
      <Link type="DARK" text="Chama o Tarvio" icon="Ajuda" onPress={() => openChatWithText(url, MESSAGE)} />
    </Row>
  ) : null;
};
