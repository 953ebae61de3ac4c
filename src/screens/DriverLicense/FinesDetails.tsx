/*
 * Lists the fines on the licence, three at first and the others after a press. The list stands
 * inside `OwnLicense`, which keeps it from people who haven't proven to be the holder. A press on
 * a fine hands its data to the details screen as route parameters, under the names used there.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { sendEvent, sendEventFirebase } from '@/analytics/analytics';
import type { DriverLicenseFine } from '@/api/driversLicense/driverLicenseRecord';
import { TopBar } from '@/components/bars/TopBar';
import { OwnLicense } from '@/components/driversLicense/OwnLicense';
import { InfractionCard } from '@/components/infractions/InfractionCard';
import { Box, Button, colors, Typography } from '@/design-system';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';

export const FinesDetails = () => (
  <Box flex={1} bg={colors.neutral_white}>
    <TopBar title="Multas" />
    <OwnLicense>
      <Fines />
    </OwnLicense>
  </Box>
);

const Fines = () => {
  // Missing points and missing fines both become an empty list, which shows the sentence below and
  // no button.
  const { fines = [] } = useDriverLicense().data.points ?? {};
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.list}>
      {fines.length === 0 && (
        <Typography align="center" mt="32px">
          Você não possui multas na CNH
        </Typography>
      )}
      <InfractionsList infractions={fines} />
    </ScrollView>
  );
};

const SHOWN_AT_FIRST = 3;

const InfractionsList = ({ infractions }: { infractions: DriverLicenseFine[] }) => {
  const navigation = useNavigation();
  const [isExpanded, setExpanded] = useState(false);

  const toggle = () => {
    setExpanded(!isExpanded);
    // `isExpanded` is still the value from before the press, so the events are sent when the list
    // opens and not when it closes.
    if (isExpanded) return;
    sendEvent('CLICOU_NO_BOTAO_VER_MAIS_MULTAS');
    sendEventFirebase('app_cnh_click', { target: 'button', identifier: 'verMaisMultas' });
  };

  const openDetails = (fine: DriverLicenseFine) => {
    // Taking the fields out here keeps them out of `rest`, so the details get them only under
    // their new names: `severity` arrives as `type`, `points` as `score`. `gravidade` goes to the
    // analytics and isn't passed on.
    const { severity, gravidade, points, auto_infracao, organ, licensePlate, value, ...rest } = fine;
    sendEvent('CLICOU_NO_BOTAO_VER_DETALHES_DA_MULTA', { TIPO_DA_MULTA: gravidade });
    sendEventFirebase('app_cnh_click', { target: 'button', identifier: 'detalhesDaMulta', type: gravidade });
    navigation.navigate('InfractionDetailsDriverLicense', {
      ...rest,
      type: severity,
      score: points,
      ait: auto_infracao,
      org: organ,
      plate: licensePlate,
      amount: value,
    });
  };

  // An undefined end makes `slice` return the whole list. Seven fines show 3 and then 7, while
  // exactly three show no button. Expanding adds at the end, so each fine keeps its index as key.
  return (
    <>
      {infractions.slice(0, isExpanded ? undefined : SHOWN_AT_FIRST).map((fine, index) => (
        <Box key={index} mb="16px">
          <InfractionCard
            type={fine.severity}
            score={fine.points}
            description={fine.description}
            date={fine.date}
            time={fine.time}
            shouldHideInfos={false}
            onPressMoreDetails={() => openDetails(fine)}
          />
        </Box>
      ))}
      {infractions.length > SHOWN_AT_FIRST && (
        <Button text={isExpanded ? 'Veja menos' : 'Veja mais'} onPress={toggle} />
      )}
    </>
  );
};

const styles = StyleSheet.create({ list: { paddingHorizontal: 16, paddingBottom: 32 } });
