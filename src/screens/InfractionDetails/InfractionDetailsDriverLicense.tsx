/*
 * Lists a licence fine's data from the route's params, inside the wrapper for the person's own
 * licence. The card at the top gets the type, score and description, and the remaining fields
 * become title and value rows. Nothing is read from the store here, so whoever opens the route
 * must pass what should be shown.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { OwnLicense } from '@/components/driversLicense/OwnLicense';
import { InfractionCard } from '@/components/infractions/InfractionCard';
import { Box, colors, Row, SubpageHeader, Typography } from '@/design-system';
import { useParams } from '@/hooks/navigation/useParams';

import { amountOfParams } from './infractionRows';

/** A fine on the person's driver's licence, with the data from the list of fines. */
export const InfractionDetailsDriverLicense = () => (
  <OwnLicense>
    <Details />
  </OwnLicense>
);

/**
 * Reads the params in a component of its own, as a child of OwnLicense.
 */
const Details = () => {
  const params = useParams<'InfractionDetailsDriverLicense'>();
  const { type, score, description, date, time, plate, city, address, ait, org, status, amount, dueDate } = params;

  // The first title depends on the data: 05/03/2023 with 14:07 gives "Data/Hora da Infração" and
  // "05/03/2023 - 14:07", while the date alone gives "Data da Infração". A time without a date
  // leaves the row empty. The order of the keys is the order on the screen.
  const rows = {
    [date && time ? 'Data/Hora da Infração' : 'Data da Infração']: date && time ? `${date} - ${time}` : date,
    'Placa do Veículo': plate,
    Cidade: city,
    Endereço: address,
    AIT: ait,
    Orgão: org,
    Situação: status,
    Valor: amount && amountOfParams(amount),
    Vencimento: dueDate,
  };

  // Rows without a value are skipped here, at rendering. An amount of 0 is skipped too, since it
  // stays a falsy 0.
  return (
    <ScrollView style={styles.screen}>
      <Box px="16px" pb="32px">
        <SubpageHeader title="Detalhes da multa" />
        <InfractionCard
          type={type}
          score={score}
          description={description}
          shouldHideInfos={false}
          showAllInfo={false}
        />
        {Object.entries(rows).map(([title, value]) =>
          value ? (
            <Row key={title} pt="16px">
              <Typography type="body2" weight={700} mr="16px">
                {title}
              </Typography>
              <Typography type="body2" align="right" flex={1}>
                {value}
              </Typography>
            </Row>
          ) : null,
        )}
      </Box>
    </ScrollView>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.neutral_white } });
