import { useNavigation } from '@react-navigation/native';

import { sendEvent } from '@/analytics/analytics';
import { postalCodeSearchUrl } from '@/config/outsideLinks';
import { Box, Card, colors, Link, Row, ShapeIcon, Typography } from '@/design-system';

/** For people who don't know their postal code. `partner` is for the analytics. */
export const SearchZipCode = ({ partner }: { partner: string }) => {
  const navigation = useNavigation();
  const search = () => {
    sendEvent('NOVAS_INICIATIVAS_CLICOU_DESCOBRIR_MEU_CEP', { PARCEIRO: partner });
    navigation.navigate('WebView', { url: postalCodeSearchUrl });
  };
  return (
    <Box alignItems="flex-start">
      <Link text="Não sei o meu CEP" icon="SetaDireita" type="DARK" onPress={search} />
    </Box>
  );
};

type BannerAddressInfoProps = { neighborhood?: string; city?: string; state?: string | null };

/** The address of a postal code. If the person types the address, it shows once it is complete. */
export const BannerAddressInfo = ({ neighborhood, city, state }: BannerAddressInfoProps) =>
  city && state ? (
    <Card>
      <Row alignItems="center" style={{ gap: 16 }}>
        <ShapeIcon icon="Home" background={colors.status_info_light} iconSize={24} />
        <Box flex={1}>
          <Typography type="button" weight={600}>
            {neighborhood || '-'}
          </Typography>
          <Typography type="body2">{`${city} / ${state}`}</Typography>
        </Box>
      </Row>
    </Card>
  ) : null;
