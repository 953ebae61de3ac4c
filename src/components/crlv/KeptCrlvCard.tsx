/*
 * Shows one stored document with its vehicle and opens the PDF viewer on a press. All it displays
 * comes from the car it is given, and sourceScreen serves just to tell the analytics where the
 * document was opened.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import type { Car } from '@/api/auth/cars';
import { formatLicensePlate } from '@/api/vehicle/vehicleFormat';
import { Box, Card, colors, Icons, Row, ShapeIcon, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';

type KeptCrlvCardProps = { car: Car; sourceScreen: string };

/** A vehicle document that is stored on the device. It opens without any service. */
export const KeptCrlvCard = ({ car: { plate, model, year, uri }, sourceScreen }: KeptCrlvCardProps) => {
  const navigation = useNavigation();

  // The viewer gets the stored uri as its source and the year in its title, so a car of 2024 opens
  // as "CRLV Digital 2024". Both events carry the screen the person came from, not the viewer.
  const open = () => {
    sendEventAndBraze('VISUALIZOU_O_CRLV', { TELA_EM_QUE_VISUALIZOU_O_CRLV: sourceScreen });
    sendEventFirebase('app_home_screenView', { screen: sourceScreen });
    navigation.navigate('CrlvPdfViewer', { source: uri, title: `CRLV Digital ${year}` });
  };

  // A model of '-' counts as no model, just like an empty one. Then the plate stands alone.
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
