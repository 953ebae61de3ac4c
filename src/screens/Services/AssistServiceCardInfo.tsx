import { useNavigation } from '@react-navigation/native';

import { sendEvent } from '@/analytics/analytics';
import { ServiceCardInfo } from '@/components/services/ServiceCardInfo';
import { Card } from '@/design-system';

/** Offers the 24-hour assistance. */
export const AssistServiceCardInfo = () => {
  const navigation = useNavigation();
  const open = () => {
    sendEvent('CLICOU_NO_BOTAO_ASSISTENCIA', { LOCAL_DO_CARD: 'Serviços' });
    navigation.navigate('AssistServiceStackScreen');
  };
  return (
    <Card>
      <ServiceCardInfo
        title="Guincho e Assistência"
        description="Suporte para carros e motos de todos os anos direto pelo app"
        icon="Guincho"
        iconBgColor="brand_primary_light"
        onPress={open}
      />
    </Card>
  );
};
