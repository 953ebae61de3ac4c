/*
 * Shows one debit or fine as a coloured type-and-score bar, a heading, labelled rows and, for a
 * debit, the amount and a payment area. The source is settled once at the top: the debit selected
 * in the store if the route says isDebit, otherwise the route's params. Both are turned into the
 * same label and value pairs, so the markup below doesn't need to know which it was.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { TopBar } from '@/components/bars/TopBar';
import { typeFormatter, typeToThemeColor } from '@/components/infractions/severities';
import { Box, colors, Row, Typography } from '@/design-system';
import { useParams } from '@/hooks/navigation/useParams';
import { useAppSelector } from '@/store/hooks';
import { formatCurrency } from '@/utils/money';

import { rowsOfDebit, rowsOfParams } from './infractionRows';
import { PayDebit } from './PayDebit';

/** A debit from a list, which can be paid here, or a fine from the route's params. */
export const InfractionDetails = () => {
  const params = useParams<'InfractionDetails'>();
  const selected = useAppSelector(({ framings }) => framings.selected);
  // The selection in the store may be left from an earlier page, so it counts only if the route
  // asks for it. If it's null, the page falls back to the params and offers no payment.
  const debit = params.isDebit ? selected : null;
  const description = debit ? debit.description : params.description;
  // The plate is passed separately because it comes from the route, also for a debit.
  const rows = debit ? rowsOfDebit(debit, params.plate) : rowsOfParams(params);

  // A debit's amount is in cents, so 41237 becomes 412.37 before formatting.
  return (
    <Box flex={1} bg={colors.neutral_white}>
      <TopBar title="Detalhes do Débito" />
      <ScrollView style={styles.scroller} contentContainerStyle={styles.content}>
        <TypeAndScore type={params.type} score={params.score} />
        {description ? (
          <Typography type="subtitle2" role="heading">
            {description}
          </Typography>
        ) : null}
        <Box py="24px">
          {rows.map(([label, value]) => (
            <Box key={label} pb="16px">
              <Typography type="caption" color="neutral_dark">
                {label}
              </Typography>
              <Typography>{value}</Typography>
            </Box>
          ))}
          {debit?.amount ? <Typography type="subtitle1">{formatCurrency(debit.amount / 100)}</Typography> : null}
        </Box>
      </ScrollView>
      {debit && <PayDebit debit={debit} />}
    </Box>
  );
};

/**
 * Type and score appear together or not at all; a score of 0 hides the bar as well.
 */
const TypeAndScore = ({ type, score }: { type?: string; score?: number | string }) => {
  if (!type || !score) return null;
  const { bg, text } = typeToThemeColor(type);
  return (
    <Row justifyContent="space-between" p="12px" mb="24px" borderRadius="4px" bg={bg}>
      <Typography weight={700} color={text} flexShrink={1}>
        {`Multa ${typeFormatter(type)}`.trim()}
      </Typography>
      <Typography weight={700}>{`${score} Pontos`}</Typography>
    </Row>
  );
};

/**
 * The scroller takes the height that is left, which keeps the payment area below it in view
 * however long the rows are.
 */
const styles = StyleSheet.create({
  scroller: { flex: 1 },
  content: { padding: 20 },
});
