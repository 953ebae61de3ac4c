import type { ServicesPayload } from '@/api/checkout/checkoutRecords';
import { Box, Icons, Row, Separator, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';

export type HeaderProps = {
  digitalDocument?: boolean;
  servicesPayload?: ServicesPayload | null;
  onPressTooltip: () => void;
};

/** Names the content of the list: the vehicle's debits, or the item that is being bought instead. */
export const Header = ({ digitalDocument, servicesPayload, onPressTooltip }: HeaderProps) => {
  const isOfDebits = !servicesPayload && !digitalDocument;
  return (
    <Box pb="16px">
      <Row alignItems="center" pb="16px">
        {isOfDebits && (
          <Box mr="12px">
            <TouchArea aria-label="O que são débitos?" reach={10} onPress={onPressTooltip}>
              <Icons icon="Dinheiro2" />
            </TouchArea>
          </Box>
        )}
        <Box flexShrink={1}>
          <Typography type="subtitle2" role="heading">
            {servicesPayload?.headerName ?? (digitalDocument ? 'Documento' : 'Débitos do veículo')}
          </Typography>
          {isOfDebits && (
            <Typography type="caption" color="neutral_dark" mt="4px">
              Débitos disponíveis para pagamento
            </Typography>
          )}
        </Box>
      </Row>
      <Separator color="neutral_light" />
    </Box>
  );
};
