import type { Debit } from '@/api/debits/debits';
import { Box, Button, Drawer, Tip, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { dateFormatter, dateTimeFormatter } from '@/utils/dates';
import { formatAmount } from '@/utils/money';

type DebitDetailDrawerProps = { debit?: Debit; handleCloseDrawer: () => void };

/** The details of a fine. */
export const DebitDetailDrawer = ({ debit, handleCloseDrawer }: DebitDetailDrawerProps) => (
  <Drawer
    endsWithClose
    isVisible={Boolean(debit)}
    handleCloseDrawer={handleCloseDrawer}
    aria-label={debit?.description}
  >
    {debit && <Details debit={debit} />}
    <Button contained text="Fechar" onPress={handleCloseDrawer} mt="8px" mb="16px" />
  </Drawer>
);

const Details = ({ debit }: { debit: Debit }) => {
  const { description, isOverdue, data_hora, municipio, aitLabel, ait, labelDueDate, local, receita, amount } = debit;
  const half = useHasLittleRoom() ? undefined : { flex: 1 };
  return (
    <>
      <Typography weight={700} role="heading" mb="8px">
        {description}
      </Typography>
      {isOverdue && <Tip type="ERROR" text="Vencida" />}
      <TextRow mt="16px" style={{ columnGap: 16 }}>
        <Box {...half}>
          <Detail name="Data / Hora da infração" value={dayOfInfraction(data_hora)} />
          <Detail name="Cidade" value={municipio} />
          {aitLabel && <Detail name={aitLabel} value={ait} />}
        </Box>
        <Box {...half}>
          <Detail name="Vencimento" value={labelDueDate && dateTimeFormatter(labelDueDate, 'dd/MM/yy')} />
          <Detail name="Endereço" value={local} />
          <Detail name="Orgão" value={receita} />
        </Box>
      </TextRow>
      <Detail name="Valor" value={formatAmount(amount)} />
    </>
  );
};

const Detail = ({ name, value }: { name: string; value?: string | number }) => (
  <Box accessible mb="16px">
    <Typography type="caption" color="neutral_dark">
      {name}
    </Typography>
    <Typography type="body2">{value || '-'}</Typography>
  </Box>
);

/**
 * The services send the date in three forms: a date with a time, a date alone (sometimes as midnight in UTC), or a text for
 * people.
 */
const dayOfInfraction = (text = '') => {
  const written = /^\d{2}\/\d{2}\/\d{4}/.exec(text)?.[0];
  if (written) return written;
  if (/^\d{4}-\d\d-\d\d(T00:00[:.0]*Z)?$/.test(text)) return dateFormatter(text);
  const moment = new Date(text);
  return Number.isNaN(moment.getTime())
    ? '-'
    : moment.toLocaleDateString('pt-BR', {
        timeZone: 'America/Sao_Paulo',
        day: '2-digit',
        month: '2-digit',
        year: 'numeric',
      });
};
