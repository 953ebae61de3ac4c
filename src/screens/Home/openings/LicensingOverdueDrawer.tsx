import { useNavigation } from '@react-navigation/native';

import { ArrowBadge } from '@/components/cards/ArrowBadge';
import { drawersManager } from '@/components/drawers/drawersManager';
import { HomeLicensingDrawer, LicensingTotal, SeeDebitsButton } from '@/components/licensing/HomeLicensingDrawer';
import { Box, colors, Icons, Row, ShapeIcon, Typography } from '@/design-system';
import { DrawerHeader } from '@/design-system/Drawer';
import { TouchArea } from '@/design-system/TouchArea';

import { useCreditVersion } from './useCreditVersion';

/** Reminds the person of an overdue licensing. If a lender accepts them, it also offers a loan for it. */
export const LicensingOverdueDrawerWrapper = () => {
  const version = useCreditVersion();
  return version === 'Sem_Crédito' ? <HomeLicensingDrawer /> : <HomeLicensingDrawerCredit version={version} />;
};

const HomeLicensingDrawerCredit = ({ version }: { version: string }) => (
  <>
    <DrawerHeader>
      <Typography type="subtitle1" role="heading" mb="16px">
        Resolva agora e rode com tranquilidade
      </Typography>
    </DrawerHeader>
    <Typography weight={700} mb="16px">
      Precisa de ajuda para resolver?
    </Typography>
    <CardOfferCredit isWithAmount={version === 'Crédito_Versão_Valor'} />
    <LicensingTotal />
    <SeeDebitsButton version={version} />
  </>
);

/** Opens the loans that the person could get. */
const CardOfferCredit = ({ isWithAmount }: { isWithAmount: boolean }) => {
  const navigation = useNavigation();
  const { closeDrawer } = drawersManager;

  const open = () => {
    closeDrawer();
    navigation.navigate('MultiRefiStack', { screen: 'MultiRefiValueProposition' });
  };
  return (
    <TouchArea role="link" onPress={open}>
      {isWithAmount ? (
        <Row p="16px" mb="16px" alignItems="center" borderRadius="8px" bg={colors.neutral_lightest}>
          <Typography flexGrow={1} flexShrink={1}>
            {'Consiga um empréstimo de até \n'}
            <Typography color="status_success">R$ 15.000,00</Typography>
            {' e pague em até 60 vezes'}
          </Typography>
          <Icons icon="DirecaoDir" />
        </Row>
      ) : (
        <Row
          p="16px"
          mb="16px"
          alignItems="center"
          borderRadius="8px"
          borderWidth={1}
          borderColor={colors.neutral_light}
        >
          <Box flex={1} mr="16px">
            <Row alignItems="center" mb="8px">
              <Box pointerEvents="none" mr="8px">
                <ShapeIcon icon="Dinheiro2" iconColor={colors.neutral_darkest} background={colors.brand_secondary} />
              </Box>
              <Typography type="button" flexShrink={1}>
                Tarvio Empréstimos
              </Typography>
            </Row>
            <Typography type="caption">Podemos encontrar o empréstimo ideal para resolver seu licenciamento</Typography>
          </Box>
          <ArrowBadge />
        </Row>
      )}
    </TouchArea>
  );
};
