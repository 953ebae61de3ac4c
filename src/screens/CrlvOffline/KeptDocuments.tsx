import { useNavigation } from '@react-navigation/native';
import { ScrollView, StatusBar, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import type { Car } from '@/api/auth/cars';
import { formatLicensePlate } from '@/api/vehicle/vehicleFormat';
import { Box, Button, Card, colors, Disclaimer, Icons, Row, ShapeIcon, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';

type KeptDocumentsProps = { cars: Car[]; hasTried: boolean; onTryAgain: () => void };

/** The vehicle documents that the device holds, for who must show one without a connection. */
export const KeptDocuments = ({ cars, hasTried, onTryAgain }: KeptDocumentsProps) => {
  const insets = useSafeAreaInsets();
  return (
    <ScrollView style={styles.screen} bounces={false} contentContainerStyle={{ paddingBottom: insets.bottom + 24 }}>
      <StatusBar barStyle="dark-content" />
      <Box bg={colors.neutral_white} px="16px" pb="24px" pt={insets.top + 24} mb="24px">
        <Typography type="subtitle1" role="heading" mb="16px">
          Oi, Motorista 👋
        </Typography>
        <Disclaimer
          color="INFO"
          iconName="ConexaoOff"
          text="Detectamos que você está sem internet, mas seus documentos estão disponíveis logo abaixo"
        />
      </Box>
      <Box px="16px" style={styles.list}>
        {cars.map((car) => (
          <CrlvCard key={car.uri} {...car} />
        ))}
        <Button
          outlined
          text={hasTried ? 'Ainda sem conexão. Tentar de novo' : 'Tentar de novo'}
          onPress={onTryAgain}
        />
      </Box>
    </ScrollView>
  );
};

const CrlvCard = ({ plate, model, year, uri }: Car) => {
  const navigation = useNavigation();

  const open = () => {
    sendEventAndBraze('VISUALIZOU_O_CRLV', { TELA_EM_QUE_VISUALIZOU_O_CRLV: 'CrlvOffline' });
    sendEventFirebase('app_home_screenView', { screen: 'CrlvOffline' });
    navigation.navigate('CrlvPdfViewer', { source: uri, title: `CRLV Digital ${year}` });
  };

  return (
    <Card>
      <Row alignItems="center" mb="16px">
        <ShapeIcon icon="Automovel" background={colors.status_info_light} iconColor={colors.brand_primary_darkest} />
        <Box ml="8px" flexShrink={1}>
          <Typography type="caption">{formatLicensePlate(plate)}</Typography>
          {model && model !== '-' ? <Typography weight={700}>{model}</Typography> : null}
        </Box>
      </Row>
      <TouchArea role="link" onPress={open} style={styles.document}>
        <Icons icon="CRLV" fill={colors.brand_primary_darkest} />
        <Typography flexGrow={1} flexShrink={1} mx="8px">
          Documento {year}
        </Typography>
        <Icons icon="DirecaoDir" width={16} height={16} />
      </TouchArea>
    </Card>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutral_lightest },
  list: { gap: 16 },
  document: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.neutral_light,
  },
});
