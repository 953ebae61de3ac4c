import { useNavigation } from '@react-navigation/native';

import { sendEvent } from '@/analytics/analytics';
import type { LastPolicy } from '@/api/insurance/insurance';
import { Card, Icons, Typography } from '@/design-system';
import { ShapeIconRow } from '@/design-system/ShapeIconRow';
import { TouchArea } from '@/design-system/TouchArea';

import { MaybeInsurancePolicyBadge } from './policyNotes';

/** Opens the insurance of the current vehicle. */
export const MeuSeguroSuhaiCard = ({ policy }: { policy?: LastPolicy | null }) => {
  const navigation = useNavigation();
  const open = () => {
    sendEvent('SUHAI_CLICOU_MEU_SEGURO', { status: policy?.status });
    navigation.navigate('SuhaiStack', { screen: 'MeuSeguroSuhaiScreen' });
  };
  return (
    <TouchArea role="link" onPress={open}>
      <Card>
        <ShapeIconRow
          icon="Documento"
          iconColor="neutral_white"
          bgColor="neutral_darkest"
          end={<Icons icon="DirecaoDir" />}
        >
          <Typography type="button">Meu seguro</Typography>
        </ShapeIconRow>
        <MaybeInsurancePolicyBadge policy={policy} />
      </Card>
    </TouchArea>
  );
};
