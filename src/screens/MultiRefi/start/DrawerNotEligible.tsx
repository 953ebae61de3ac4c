import { useNavigation } from '@react-navigation/native';

import { amplitudeEventClicouNoBotaoEscolherOutroCarroBv } from '@/analytics/funnels/loans';
import type { RefiEligibility } from '@/api/loans/refi';
import { Box, Button, Card, colors, Drawer, Icons, Typography } from '@/design-system';
import { useEligibilityRefi } from '@/hooks/loans/useRefi';

type DrawerNotEligibleProps = { isVisible: boolean; handleCloseDrawer: () => void };

/** No lender accepts the vehicle. This explains why, and offers to choose another one. */
export const DrawerNotEligible = ({ isVisible, handleCloseDrawer }: DrawerNotEligibleProps) => {
  const navigation = useNavigation();
  const reason = getIneligibleReason(useEligibilityRefi().data?.partners);

  const chooseAnother = () => {
    amplitudeEventClicouNoBotaoEscolherOutroCarroBv('CREDITAS');
    navigation.navigate('VehicleEdit', {
      navigateFn: () => navigation.navigate('MultiRefiStack', { screen: 'MultiRefiValueProposition' }, { pop: true }),
      previousScreen: 'empréstimo - Creditas',
    });
    handleCloseDrawer();
  };

  return (
    <Drawer isVisible={isVisible} handleCloseDrawer={handleCloseDrawer} aria-label={TITLE}>
      <Box style={{ gap: 16 }}>
        <Box alignItems="center">
          <Icons icon="Alerta" width={40} height={40} fill={colors.status_attention} />
        </Box>
        <Typography type="subtitle2" align="center" role="heading">
          {TITLE}
        </Typography>
        <Typography align="center">Mas a gente te avisa assim que uma nova proposta de empréstimo aparecer</Typography>
        <Card>
          <Typography type="caption" color="neutral_dark">
            Motivo
          </Typography>
          <Typography>{reason}</Typography>
        </Card>
        <Button contained text="Escolher outro carro" onPress={chooseAnother} />
        <Button text="Fechar" onPress={handleCloseDrawer} />
      </Box>
    </Drawer>
  );
};

const TITLE = 'Não temos nenhuma opção para esse veículo ainda';

const getIneligibleReason = (partners: RefiEligibility['partners']) =>
  Object.values(partners ?? {}).find((lender) => lender && !lender.eligible)?.reason ||
  'Infelizmente, este veículo não é elegível no momento. Recomendamos verificar outras opções disponíveis.';
