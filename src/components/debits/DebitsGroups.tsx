import type { Debit, DebitGroup, DebitsDTO } from '@/api/debits/debits';
import { Box, colors, Icons, Row, SpaceY, Typography } from '@/design-system';
import { dateFormatter } from '@/utils/dates';
import { formatAmount } from '@/utils/money';

export const DebitsGroups = ({ debits }: { debits: DebitsDTO }) => (
  <SpaceY y="16px">
    {debits.debits_groups.map((group) => (
      <DebitGroupComponent key={group.type} group={group} />
    ))}
    {debits.debits_groups.length === 0 && !debits.debits_in_process && <NothingOwed />}
    {debits.total_preview.total > 0 && (
      <Row justifyContent="space-between">
        <Typography weight={700}>Total</Typography>
        <Typography weight={700}>{formatAmount(debits.total_preview.total)}</Typography>
      </Row>
    )}
  </SpaceY>
);

const DebitGroupComponent = ({ group }: { group: DebitGroup }) => (
  <Box bg={colors.neutral_lightest} borderRadius={8} p="16px">
    <Typography type="subtitle2" mb="8px">
      {group.title}
    </Typography>
    {group.debits.map((debit) => (
      <DebitItem key={debit.id} debit={debit} />
    ))}
  </Box>
);

const DebitItem = ({ debit }: { debit: Debit }) => (
  <Row justifyContent="space-between" alignItems="center" py="8px">
    <Box flexShrink={1} pr="16px">
      <Typography type="body2" weight={500}>
        {debit.description}
      </Typography>
      <Typography type="caption" color={debit.isOverdue ? 'status_error' : 'neutral_dark'} mt="2px">
        {`${debit.dueDateStatus ?? 'Vence em'} ${dateFormatter(debit.labelDueDate ?? debit.dueDate)}`}
      </Typography>
    </Box>
    <Typography type="body2" weight={700}>
      {formatAmount(debit.amount)}
    </Typography>
  </Row>
);

const NothingOwed = () => (
  <Row alignItems="center" p="16px" borderRadius={8} bg={colors.status_success_light}>
    <Icons icon="Check" fill={colors.status_success} />
    <Typography ml="8px" flexShrink={1}>
      Nenhuma multa nem imposto pra pagar!
    </Typography>
  </Row>
);
