import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { JustosPlan } from '@/api/insurance/justos';
import { DarkTop } from '@/components/layout/DarkTop';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { RemoteSvg } from '@/components/media/RemoteSvg';
import { ServiceHeader } from '@/components/services/ServiceHeader';
import { justosLegalLine } from '@/config/insurance';
import { Box, Card, colors, Tip, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { useHasLittleRoom } from '@/design-system/useAppWidth';

import { GoTo } from '../GoTo';
import { JustosContractDrawer } from '../payment/JustosContractDrawer';
import { useJustosParams } from '../routes';
import { ChatBelow, ChatOver } from './ChatButton';
import { JustosCoverages } from './coverages';
import { useDaysLeft } from './JustosPricing';
import { Price } from './Price';

/** One plan with its coverage, and a button to pay it. */
export const JustosPricingDetail = () => {
  const { plan, offer } = useJustosParams<'JustosPricingDetail'>();
  const hasExpired = useDaysLeft(offer) <= 0;
  if (!plan || !offer || hasExpired) return <GoTo screen="JustosPricing" />;

  return (
    <ChatOver bottom={ABOVE_BUTTON}>
      <ServicesLayout
        disableSubpageHeader
        insetTop={0}
        containerProps={{ px: '0px' }}
        fixedBottomExtraComponent={<JustosContractDrawer offer={offer} selectedPlan={plan} />}
      >
        <ServiceHeader Title={<PlanTitle plan={plan} />} bgColor="partner_justos" textColor="neutral_white" />
        <Box bg={colors.neutral_darkest} px="24px" py="16px">
          <Typography type="button" color="neutral_white" align="center">
            {'Seu carro seguro sem '}
            <Typography type="button" color="brand_primary_lightest">
              sair de casa!
            </Typography>
          </Typography>
        </Box>
        <JustosCoverages plan={plan} percentage={offer.fipePricePercentageCovered} />
        <Box p="24px" style={{ gap: 16 }}>
          <Box>
            <Typography type="subtitle2" weight={600} role="heading">
              Faça tudo pelo aplicativo
            </Typography>
            <Typography>Na Justos você faz tudo sem sair de casa!</Typography>
          </Box>
          <AppCard
            drawing="JustosAceleracao"
            title="Vistoria digital"
            bold="Mande algumas fotos"
            text=" do seu carro e deixe o resto com a gente!"
          />
          <AppCard
            drawing="JustosPhone"
            title="Desafio de direção"
            bold="Dirija 80km com o aplicativo ligado,"
            text=" para ganhar descontos na mensalidade"
          >
            <Tip fullWidth type="INFO" text="Se dirigir bem, você ganha até 1 ano de seguro grátis!" />
          </AppCard>
          <Typography type="caption" color="neutral_dark">
            {justosLegalLine}
          </Typography>
          <ChatBelow />
        </Box>
      </ServicesLayout>
      <DarkTop color={colors.partner_justos} />
    </ChatOver>
  );
};

const PlanTitle = ({ plan: { title, subtitle, price } }: { plan: JustosPlan }) => (
  <>
    {!useHasLittleRoom() && <TitlePicture />}
    <TextRow alignItems="center" justifyContent="space-between" mt="48px" style={{ gap: 16 }}>
      <Box flexShrink={1}>
        <Typography type="h2" color="neutral_white" role="heading">
          {title}
        </Typography>
        {subtitle ? (
          <Typography type="body2" color="neutral_white">
            {subtitle}
          </Typography>
        ) : null}
      </Box>
      <Price price={price} size={90} bg={colors.neutral_darkest} />
    </TextRow>
  </>
);

const TitlePicture = () => (
  <Box position="absolute" right={0} top={useSafeAreaInsets().top}>
    <RemoteSvg path="service-screens/justos/JustosPricingDetailHeaderSvg.svg" width={160} height={110} />
  </Box>
);

const ABOVE_BUTTON = 128;

type AppCardProps = { drawing: string; title: string; bold: string; text: string; children?: ReactNode };

/** One thing that the insured person does with their phone. */
const AppCard = ({ drawing, title, bold, text, children }: AppCardProps) => (
  <Card y="8px">
    <RemoteSvg path={`service-screens/justos/${drawing}.svg`} width={96} height={80} />
    <Typography weight={700} color="partner_justos">
      {title}
    </Typography>
    <Typography type="body2">
      <Typography type="body2" weight={700}>
        {bold}
      </Typography>
      {text}
    </Typography>
    {children}
  </Card>
);
