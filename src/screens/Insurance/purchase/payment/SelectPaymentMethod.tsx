import { useEffect } from 'react';

import { sendEvent, sendUxcamEvent } from '@/analytics/analytics';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, colors, type IconName, Icons, Row, Separator, ShapeIcon, SpaceY, Tip, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';

import { useMultiInsuranceForm } from '../../form';
import { useInsuranceNavigation } from '../../routes';
import { PlanBanner, VehicleBanner } from './banners';
import { installmentsBy, type PaymentMethod } from './installments';

const OPTIONS: Record<
  PaymentMethod,
  { title: string; icon: IconName; iconColor: string; color: string; tip?: string }
> = {
  BOLETO: { title: 'Boleto', icon: 'Boleto', iconColor: colors.neutral_white, color: colors.brand_primary_dark },
  CARTAO: {
    title: 'Cartão de crédito',
    icon: 'Cartao',
    iconColor: colors.brand_secondary_light,
    color: colors.neutral_darkest,
    tip: 'Não ocupa limite no cartão',
  },
};

export const SelectPaymentMethod = () => {
  const navigation = useInsuranceNavigation();
  const { getValues, setValue } = useMultiInsuranceForm();
  const { test, value } = useTestABConfig().testABCSuhaiCheckout;
  useEffect(() => sendEvent('SUHAI_VISUALIZOU_TELA_DE_SELEÇÃO_DE_MEIO_DE_PAGAMENTO'), []);
  const plan = getValues('context.chosenPlan');

  const isOffered = (method: PaymentMethod) =>
    !(test && value === (method === 'CARTAO' ? 'Boleto' : 'Cartao')) && installmentsBy(method, plan).length > 0;

  const choose = (method: PaymentMethod) => {
    setValue('context.paymentMethod', method);
    sendEvent('SUHAI_CLICOU_ESCOLHA_DE_MEIO_DE_PAGAMENTO', { MEIO_DE_PAGAMENTO: method });
    sendUxcamEvent(`CLICOU_NO_${method}_DA_TELA_DE_MEIO_DE_PAGAMENTO_SUHAI`);
    navigation.navigate('SelectInstallment');
  };

  return (
    <ServicesLayout headerTitle="Pagamento">
      <SpaceY y="16px" py="8px">
        <VehicleBanner />
        <PlanBanner />
        <Separator />
        <Box>
          <Typography type="subtitle2" role="heading">
            Escolha a forma de pagamento
          </Typography>
          {(['BOLETO', 'CARTAO'] as const).filter(isOffered).map((method) => (
            <PaymentOption
              key={method}
              {...OPTIONS[method]}
              callToAction={`Em até ${installmentsBy(method, plan).at(-1)!.number}x`}
              onPress={() => choose(method)}
            />
          ))}
        </Box>
        <Box alignItems="center">
          <RemotePicture path="img/SSLSeal.png" width={117} height={56} label="Site seguro" />
        </Box>
      </SpaceY>
    </ServicesLayout>
  );
};

type PaymentOptionProps = (typeof OPTIONS)[PaymentMethod] & { callToAction: string; onPress: () => void };

const PaymentOption = ({ title, icon, iconColor, color, tip, callToAction, onPress }: PaymentOptionProps) => (
  <>
    <TouchArea aria-label={[title, callToAction, tip].filter(Boolean).join('. ')} onPress={onPress}>
      <Row alignItems="center" py="16px" style={{ gap: 16 }}>
        <ShapeIcon icon={icon} background={color} iconColor={iconColor} iconSize={20} />
        <Box flex={1} style={{ gap: 8 }}>
          <Row flexWrap="wrap" justifyContent="space-between" style={{ columnGap: 16 }}>
            <Typography type="button">{title}</Typography>
            <Typography type="body2">{callToAction}</Typography>
          </Row>
          {tip ? <Tip type="INFO" text={tip} /> : null}
        </Box>
        <Icons icon="DirecaoDir" />
      </Row>
    </TouchArea>
    <Separator />
  </>
);
