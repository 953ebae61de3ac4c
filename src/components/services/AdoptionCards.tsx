import { useLinkTo } from '@react-navigation/native';
import type { ComponentType } from 'react';

import { sendEvent, sendEventFirebase } from '@/analytics/analytics';
import { Box, Carousel, colors, Icons, Link, Row, Typography } from '@/design-system';
import { useCurrentVehicleAssist } from '@/hooks/assistance/useVehicleAssist';

import { Banner } from '../cards/Banner';
import type { AdoptionScreen } from './AdoptionServiceSection';
import { InsuranceOffer } from './InsuranceOffer';
import { LoanOffer } from './LoanOffer';

type AdoptionCardProps = { sourceScreen: AdoptionScreen; isCarrousel: boolean };

type AdoptionCardsProps = Pick<AdoptionCardProps, 'sourceScreen'> & { shows: Record<AdoptionName, boolean> };

/** One or two offers are below each other. More offers are side by side. */
export const AdoptionCards = ({ shows, sourceScreen }: AdoptionCardsProps) => {
  const linkTo = useLinkTo();
  const entries = adoptionItems.filter(({ name }) => shows[name]);
  const isCarrousel = entries.length > 2;
  const title = (
    <Typography type="subtitle2" role="heading" flexShrink={1}>
      {entries.length === 1 ? 'Recomendado para você' : 'Serviços Tarvio'}
    </Typography>
  );

  if (!isCarrousel) {
    return (
      <Box mb="24px" style={{ gap: 8 }}>
        {title}
        {entries.map(({ name, component: Card }) => (
          <Card key={name} sourceScreen={sourceScreen} isCarrousel={false} />
        ))}
      </Box>
    );
  }
  return (
    <Box mb="24px" mx={-SIDE} style={{ gap: 8 }}>
      <Row alignItems="center" justifyContent="space-between" px={SIDE} style={{ gap: 16 }}>
        {title}
        <Link type="DARK" text="Ver todos" onPress={() => linkTo('/ServicesScreen')} />
      </Row>
      <Carousel
        data={entries}
        itemWidth={SLIDE}
        aria-label="Serviços Tarvio"
        backgroundColor={colors.transparent}
        renderItem={({ item: { component: Card } }) => (
          <Box pl={SIDE}>
            <Card sourceScreen={sourceScreen} isCarrousel />
          </Box>
        )}
      />
    </Box>
  );
};

/** The margins at the sides of Home and of the vehicle's tab. */
const SIDE = 20;
const SLIDE = 280;

const AssistBanner = ({ sourceScreen, isCarrousel }: AdoptionCardProps) => {
  const hasPlan = Boolean(useCurrentVehicleAssist().data?.active);
  const tell = () => {
    sendEvent('CLICOU_NO_BOTAO_ASSISTENCIA', { CARROSSEL: isCarrousel, LOCAL_DO_CARD: sourceScreen });
    sendEventFirebase('app_adoption_click', { target: 'button', identifier: 'assistencia' });
  };
  return (
    <Banner
      title="Guincho e Assistência"
      description="Suporte para carros e motos de todos os anos direto pelo app."
      icon={<Icons icon="Guincho" width={16} height={16} fill={colors.neutral_darkest} />}
      iconBg={colors.brand_primary_light}
      // If the person already has a plan, the card opens the help and not the sale.
      link={hasPlan ? '/VehicleAssistScreen' : '/AssistServiceStackScreen'}
      ctaText={isCarrousel ? 'Saiba mais' : undefined}
      onPress={tell}
    />
  );
};

const LoanBanner = ({ sourceScreen, isCarrousel }: AdoptionCardProps) => (
  <LoanOffer screen={sourceScreen} isCarrouselMode={isCarrousel} />
);

const InsuranceBanner = ({ sourceScreen }: AdoptionCardProps) => <InsuranceOffer origin={sourceScreen} />;

const adoptionItems = [
  { name: 'assistance', component: AssistBanner },
  { name: 'loan', component: LoanBanner },
  { name: 'insurance', component: InsuranceBanner },
] as const satisfies { name: string; component: ComponentType<AdoptionCardProps> }[];

type AdoptionName = (typeof adoptionItems)[number]['name'];
