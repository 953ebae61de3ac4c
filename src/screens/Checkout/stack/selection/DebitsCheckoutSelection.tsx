import { areAllInProcess, emptySelectionText } from '@/components/debits/emptySelection';
import { Box, colors, Disclaimer, Icons, Row, ShortStatus, SpaceY, Typography } from '@/design-system';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useDebits } from '@/hooks/debits/useDebits';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';

import { SelectableGroup } from './SelectableGroup';

/** The vehicle's debits in groups, to be selected. If the checkout was opened with a fixed selection, only that shows. */
export const DebitsCheckoutSelection = () => {
  const { fromCta } = useCheckout();
  const { debits, debits_groups, debits_in_process } = useDebits().data;
  const { licenseService } = useTarvioServices().data;
  const hasDocument = licenseService?.type === 'LICENCIAMENTO' && licenseService.status === 'AVAILABLE';

  return (
    <SpaceY y="16px">
      {fromCta && (
        <Box p="16px" borderRadius="8px" bg={colors.brand_primary_lightest}>
          <Typography weight={700}>Resolva tudo</Typography>
          <Typography type="body2">Documento do veículo + Débitos em dia sem dor de cabeça</Typography>
        </Box>
      )}
      {areAllInProcess(debits) && <Disclaimer color="YELLOW" noIcon text={emptySelectionText(debits)} />}
      {debits_groups.map((group) => (
        <SelectableGroup key={`${group.type} ${group.title}`} debitGroup={group} />
      ))}
      {fromCta && hasDocument && debits_groups.some(({ type }) => type === 'LICENCIAMENTO') && (
        <Row alignItems="center" p="16px" borderRadius="8px" bg={colors.status_success_light} style={{ gap: 16 }}>
          <Icons icon="CRLV" />
          <Box flex={1}>
            <Typography type="caption">Incluso</Typography>
            <Typography type="body2">Documento do veículo (CRLV digital)</Typography>
          </Box>
        </Row>
      )}
      {debits_groups.length === 0 && !debits_in_process && (
        <ShortStatus type="SUCCESS" text="Nenhuma multa nem imposto pra pagar!" />
      )}
    </SpaceY>
  );
};
