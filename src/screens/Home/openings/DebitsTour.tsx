import type { DebitGroup } from '@/api/debits/debits';
import { Box, Button, colors, type IconName, Row, Separator, ShapeIcon, Tip, Typography } from '@/design-system';
import { DrawerFooter, DrawerHeader } from '@/design-system/Drawer';
import { TextRow } from '@/design-system/TextRow';
import { TouchArea } from '@/design-system/TouchArea';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useDebits } from '@/hooks/debits/useDebits';
import { formatAmount } from '@/utils/money';

import { isTourDebitsVersion, useTourRules } from './useTourRules';

type TourProps = { onPressButton: () => void };

/** Shows the vehicle's debits, in the version of the person's experiment. */
export const DebitsWrapper = () => {
  const { tourDrawerDebits: version } = useTestABConfig();
  const { goToPayment } = useTourRules();
  if (!isTourDebitsVersion(version)) return null;
  const Tour = version === 'A' ? DebitsSummaryDrawer : DebitsDrawer;
  return <Tour onPressButton={() => goToPayment(version)} />;
};

const TITLE = 'Identificamos que seu veículo possui débitos';

/** Each group of debits with its total. */
const DebitsSummaryDrawer = ({ onPressButton }: TourProps) => {
  const { debits_groups: groups, total_preview: preview } = useDebits().data;
  const totalOf = ({ type, debits }: DebitGroup) =>
    preview.group_totals.find(({ id }) => id === type)?.price ??
    debits.reduce((total, { amount }) => total + amount, 0);

  return (
    <>
      <DrawerHeader>
        <Typography type="subtitle1" role="heading">
          {TITLE}
        </Typography>
      </DrawerHeader>
      <Typography my="16px">Débitos em aberto</Typography>
      {groups.map((group, index) => (
        <DebitItem
          key={group.type}
          group={group}
          total={totalOf(group)}
          isLast={index === groups.length - 1}
          onPress={onPressButton}
        />
      ))}
      <Separator />
      <TextRow justifyContent="space-between" py="16px">
        <Typography type="subtitle2">Total</Typography>
        <Typography type="subtitle2">{formatAmount(preview.total)}</Typography>
      </TextRow>
      <LearnMore onPress={onPressButton} />
    </>
  );
};

const ICONS: Partial<Record<DebitGroup['type'], IconName>> = { LICENCIAMENTO: 'CRLV', CURRENT_IPVA: 'IPVA' };

type DebitItemProps = { group: DebitGroup; total: number; isLast: boolean; onPress: () => void };

const DebitItem = ({ group: { type, title, debits }, total, isLast, onPress }: DebitItemProps) => (
  <TouchArea onPress={onPress}>
    <Row alignItems="center" py="8px">
      <Box pointerEvents="none" mr="8px">
        <ShapeIcon
          icon={ICONS[type] ?? 'Multa'}
          iconColor={colors.neutral_dark}
          background={colors.neutral_white}
          borderWidth={1}
          borderColor={colors.neutral_light}
        />
      </Box>
      <TextRow flex={1} alignItems="center" justifyContent="space-between">
        <Row alignItems="center" flexShrink={1} mr="8px">
          <Typography flexShrink={1} mr="8px">
            {title}
          </Typography>
          {debits.length > 1 && <Tip type="ERROR" text={String(debits.length)} />}
        </Row>
        <Typography flexShrink={0}>{formatAmount(total)}</Typography>
      </TextRow>
    </Row>
    {!isLast && <Separator />}
  </TouchArea>
);

/** Only the total of all debits. */
const DebitsDrawer = ({ onPressButton }: TourProps) => (
  <>
    <DrawerHeader>
      <Typography type="h2" role="heading" mb="16px">
        {TITLE}
      </Typography>
    </DrawerHeader>
    <Typography>
      {'Existem débitos no seu veículo que chegam ao valor de '}
      <Typography color="status_error" weight={700}>
        {formatAmount(useDebits().data.total_preview.total)}
      </Typography>
    </Typography>
    <LearnMore onPress={onPressButton} />
  </>
);

export const LearnMore = ({ onPress }: { onPress: () => void }) => (
  <DrawerFooter>
    <Button contained text="Saiba mais" onPress={onPress} />
  </DrawerFooter>
);
