/*
 * Lays out the stored licence as a scrolling column of cards and lets the person delete it from
 * the app. The screen reads the licence through the shared hook, and the points, expiry, category
 * and remark cards get no props here, so this component mostly decides which cards appear.
 * Deleting takes two steps: the link only opens a drawer, and a confirmed answer there starts the
 * removal, during which a loader is shown. The note on the last update has its own state and
 * drawer, independent of the deletion.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { sendEvent } from '@/analytics/analytics';
import type { DriverLicenseRecord } from '@/api/driversLicense/driverLicenseRecord';
import { DriverLicenseDeleteDrawer } from '@/components/driversLicense/DriverLicenseDeleteDrawer';
import { useRemoveLicense } from '@/components/driversLicense/useRemoveLicense';
import { Loader } from '@/components/loaders/Loader';
import { Box, colors, Disclaimer, Icons, Link, Row, SpaceY, Typography } from '@/design-system';
import { useConditionalConfig, useConfig } from '@/hooks/config/useRemoteConfig';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import { dayOfMoment } from '@/utils/dates';

import { ExpirationCard } from './ExpirationCard';
import { CardPair, CategoryCard, InfoCard, ObsCard } from './LicenseCards';
import { LicenseHelp } from './LicenseHelp';
import { FinesCard, PointsCard } from './PointsCards';
import { StopUpdateDrawer } from './StopUpdateDrawer';

/** The licence's data in cards. */
export const LicenseContent = () => {
  // Fields of the licence may be missing, so the cards below depend on them one by one. The
  // fallbacks with ?? step in for null and undefined only, so an empty string would be shown as it
  // is.
  const { data: license } = useDriverLicense();
  const { removeLicense, isRemoving } = useRemoveLicense('Tela de CNH');
  const [isAsked, setAsked] = useState(false);
  const hasHelp = useConditionalConfig();
  // The help block needs three things: the condition above, a known state, and that state in this
  // list. With the list ['SP', 'MG'], a licence from SP gets the block and one from RJ doesn't.
  // While the list is missing, the optional call gives undefined and nothing is shown.
  const helpStates = useConfig('cnhHelpAvailableStates');

  // The pair for points and fines appears as soon as one sign of trouble exists. A total of 0, no
  // fines and the status OK hide it, while a total of 0 with the status ALERT shows it.
  return (
    <>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <SpaceY y="16px">
          <InfoCard
            copyButton
            icon="CNH"
            leftTitle="Nº de Registro"
            leftValue={license.registrationNumber ?? license.number}
          />
          {license.searchDate && <LastUpdate />}
          {hasPointsOrFines(license) ? (
            <CardPair>
              <PointsCard />
              <FinesCard />
            </CardPair>
          ) : null}
          <CardPair>
            <ExpirationCard />
            <CategoryCard />
          </CardPair>
          {license.observations && <ObsCard />}
          <InfoCard
            icon="Documento"
            leftTitle="Estado"
            leftValue={license.state}
            rightTitle="Orgão emissor"
            rightValue={license.issuingAgency}
          />
          <InfoCard
            icon="Calendario"
            leftTitle="Data de emissão da primeira CNH"
            leftValue={license.firstLicenseDate ?? '--/--/----'}
          />
          <InfoCard copyButton icon="Pessoa" leftTitle="CPF" leftValue={license.cpf} />
          <Box alignItems="center" mt="8px">
            <Link role="button" type="DARK" icon="Lixo" text="Excluir CNH do app" onPress={() => setAsked(true)} />
            <Row alignItems="center" mt="24px" px="24px">
              <Icons icon="Info" width={16} height={16} />
              <Typography type="caption" color="neutral_dark" ml="8px" flexShrink={1}>
                Isso não é um documento oficial
              </Typography>
            </Row>
          </Box>
          {hasHelp && license.state && helpStates?.includes(license.state) ? (
            <LicenseHelp text="Tarvio, estou com dúvidas sobre minha CNH. Pode me ajudar?" sourceScreen="CNH" />
          ) : null}
        </SpaceY>
      </ScrollView>

      <DriverLicenseDeleteDrawer
        isVisible={isAsked}
        onButtonPress={(isSure) => {
          // The drawer closes whatever the answer is, before the removal starts, so it isn't open
          // together with the loader.
          setAsked(false);
          if (isSure) void removeLicense();
        }}
      />
      <Loader visible={isRemoving} />
    </>
  );
};

/** A single fine can suspend a licence, even without points. */
const hasPointsOrFines = ({ points }: DriverLicenseRecord) =>
  Boolean(points?.total || points?.fines?.length || (points?.status && points.status !== 'OK'));

/** The date of the last request to the traffic department, or a note that there are no more requests. */
const LastUpdate = () => {
  const { searchDate, stopUpdating } = useDriverLicense().data;
  const [isOpen, setOpen] = useState(false);
  // Both texts below use this day. The parent renders this component only when the licence has a
  // searchDate.
  const day = dayOfMoment(searchDate);

  // While updates go on, a plain caption is enough. Once they have stopped, the date gets a notice
  // with a link to the drawer that explains it.
  if (!stopUpdating) {
    return (
      <Typography type="caption" color="neutral_dark" mx="24px">
        {`Atualização realizada no dia ${day}`}
      </Typography>
    );
  }
  return (
    <Box mx="24px">
      <Disclaimer
        hasLink
        color="INFO"
        iconName="Info"
        text={`Última atualização realizada dia ${day}`}
        linkText="Entenda"
        linkIconName="Ajuda"
        onLinkPress={() => {
          setOpen(true);
          sendEvent('VISUALIZOU_DRAWER_CNH_BUYER');
        }}
      />
      <StopUpdateDrawer isVisible={isOpen} onButtonPress={() => setOpen(false)} />
    </Box>
  );
};

const styles = StyleSheet.create({ content: { paddingVertical: 16, backgroundColor: colors.neutral_lightest } });
