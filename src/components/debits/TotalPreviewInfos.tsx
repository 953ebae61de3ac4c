import { Box, SpaceY, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { useDebitsValueDetails } from '@/hooks/checkout/useDebitsValueDetails';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useDebits } from '@/hooks/debits/useDebits';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { formatAmount } from '@/utils/money';

import { calculateCurrentValue } from './calculateCurrentValue';
import { useIsInCheckout } from './useIsInCheckout';

type TotalPreviewInfosProps = { total: number; isPaymentEnabled?: boolean };

/** In the checkout, the amounts of the selected items. Elsewhere, of all that the vehicle owes. */
export const TotalPreviewInfos = ({ total, isPaymentEnabled }: TotalPreviewInfosProps) => {
  const isInCheckout = useIsInCheckout();
  if (isPaymentEnabled) return null;
  return isInCheckout ? <SelectionTotals total={total} /> : <VehicleTotals />;
};

const SelectionTotals = ({ total }: { total: number }) => {
  const { debitsValueDetails, debitsTaxInfos } = useDebitsValueDetails();
  const { testABTariffRemovalLayout } = useTestABConfig();
  return (
    <SpaceY y="8px">
      {debitsValueDetails.map(({ label, value }) => (value ? <Line key={label} label={label} value={value} /> : null))}
      {!testABTariffRemovalLayout && debitsTaxInfos.value ? <Line {...debitsTaxInfos} isStrong /> : null}
      {/* Each new amount draws this line anew, so that a screen reader in a browser also says its label. */}
      <Box aria-live="polite">{total ? <TotalLine key={total} label="Subtotal" value={total} /> : null}</Box>
    </SpaceY>
  );
};

const VehicleTotals = () => {
  const { total_preview, debits_groups, isBehind } = useDebits().data;
  const services = useTarvioServices().data;
  const { testABTariffRemovalLayout } = useTestABConfig();

  const totals = total_preview.group_totals.map((group) => ({
    ...group,
    value: testABTariffRemovalLayout ? calculateCurrentValue(group, debits_groups, services) : group.price,
  }));
  const total = testABTariffRemovalLayout ? totals.reduce((sum, { value }) => sum + value, 0) : total_preview.total;
  if (isBehind) return null;

  return (
    <SpaceY y="8px">
      {totals.map(({ id, label, value, price_without_fee }) =>
        price_without_fee ? <Line key={id} label={label} value={value} /> : null,
      )}
      {total ? <TotalLine label="Total" value={total} /> : null}
    </SpaceY>
  );
};

type LineProps = { label: string; value: number; isStrong?: boolean };

const Line = ({ label, value, isStrong }: LineProps) => (
  <TextRow accessible justifyContent="space-between">
    <Typography type="body2" flexShrink={1} pr="16px">
      {label.trim()}
    </Typography>
    <Typography type="body2" weight={isStrong ? 700 : undefined} flexShrink={0}>
      {formatAmount(value)}
    </Typography>
  </TextRow>
);

const TotalLine = ({ label, value }: LineProps) => (
  <TextRow accessible justifyContent="space-between" pt="8px">
    <Typography weight={700}>{label}</Typography>
    <Typography weight={700}>{formatAmount(value)}</Typography>
  </TextRow>
);
