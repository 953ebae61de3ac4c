import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import type { Debit } from '@/api/debits/debits';
import { FetchDebitsError } from '@/components/debits/DebitsErrors';
import { LoadingShimmer } from '@/components/loaders/LoadingShimmer';
import { Box, Button, colors, Row, Separator, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { TouchArea } from '@/design-system/TouchArea';
import { useDebits } from '@/hooks/debits/useDebits';
import { setSelectedFraming } from '@/store/framings/framings';
import { useAppDispatch } from '@/store/hooks';
import { dateTimeFormatter } from '@/utils/dates';
import { formatAmount } from '@/utils/money';

/** The vehicle's RENAINF fines. At first, the list is closed. */
export const IdentifiedFines = () => {
  const [isExpanded, setExpanded] = useState(false);

  const toggle = () => {
    setExpanded(!isExpanded);
    sendEvent('CLICOU_EM_DETALHES_DE_MULTAS_IDENTIFICADAS_RENAINF');
  };

  return (
    <Box p="16px" borderWidth={1} borderColor={colors.neutral_light} borderRadius="8px" style={{ gap: 16 }}>
      <TextRow alignItems="center" justifyContent="space-between" style={{ gap: 8 }}>
        <Typography weight={700} flexShrink={1}>
          Multas identificadas
        </Typography>
        <Button outlined text={isExpanded ? 'Fechar' : 'Ver multas'} aria-expanded={isExpanded} onPress={toggle} />
      </TextRow>
      {isExpanded && <Fines />}
    </Box>
  );
};

const Fines = () => {
  const debits = useDebits();
  if (debits.isError) return <FetchDebitsError error={debits.error} onRetry={debits.refetch} />;
  if (debits.isLoading) return <LoadingShimmer label="Carregando as multas" />;
  const fines = debits.data.debits.filter(({ isRenainfError }) => isRenainfError);
  if (fines.length === 0) return <Typography type="body2">Nenhuma multa Renainf em aberto.</Typography>;
  return fines.map((fine) => (
    <Box key={fine.id} style={{ gap: 16 }}>
      <Separator color="neutral_light" />
      <Fine fine={fine} />
    </Box>
  ));
};

const Fine = ({ fine }: { fine: Debit }) => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { description, amount, dueDate, dueDateStatus, isOverdue } = fine;

  const open = () => {
    dispatch(setSelectedFraming(fine));
    navigation.navigate('InfractionDetails', { isDebit: true });
  };

  return (
    <Box>
      <TextRow justifyContent="space-between">
        <Typography type="body2" numberOfLines={1} flexShrink={1} mr="16px">
          {prettifyDebitDescription(description)}
        </Typography>
        <Typography type="body2" weight={700} flexShrink={0}>
          {formatAmount(amount)}
        </Typography>
      </TextRow>
      <Row justifyContent="space-between" pt="4px">
        <Typography type="caption" color="status_error">
          {isOverdue === false ? dueDateStatus : 'Vencido'}
        </Typography>
        {dueDate ? <Typography type="caption">{dateTimeFormatter(dueDate, 'dd/MM/yyyy')}</Typography> : null}
      </Row>
      <TouchArea
        role="link"
        onPress={open}
        style={{ minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' }}
      >
        <Typography type="body2" color="brand_primary_darkest">
          Ver detalhe
        </Typography>
      </TouchArea>
    </Box>
  );
};

/** The register adds a mark to its fines, and writes them in capitals. */
const prettifyDebitDescription = (description: string) => description.replace('[RENAINF] ', '').toLowerCase();
