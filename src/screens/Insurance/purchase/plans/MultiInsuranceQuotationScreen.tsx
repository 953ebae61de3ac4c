/*
 * Lists the offers of the present quotation by group, and opens the details of the one that is
 * pressed. Each offer gets the title and description of its group before it travels on as a route
 * parameter, since the next page has no access to the group. While there are no plans, a loader or
 * the error page is shown. The prices are reported once, when the list first appears.
 */
import { useEffect, useEffectEvent } from 'react';

import { sendEvent } from '@/analytics/analytics';
import type { ChosenPlan, QuotationsResponse } from '@/api/insurance/quotations';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { Loader } from '@/components/loaders/Loader';
import { Box, Card, colors, Icons, Link, Row, Separator, ShapeIcon, SpaceY, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';
import { numberToReal } from '@/utils/money';

import { useMutationGetQuotationMultiInsurance } from '../../quotation';
import { sendEventBrazeByMatchRouteNameWithEventMultiInsuranceStack } from '../../routeEvents';
import { useInsuranceNavigation } from '../../routes';
import { MultiInsuranceError } from '../outcome/MultiInsuranceError';
import { InsuranceChat } from './InsuranceChat';

/** The insurers' plans, in the service's groups and order. */
export const MultiInsuranceQuotationScreen = () => {
  const { data: quoted, isLoading } = useMutationGetQuotationMultiInsurance();
  // The data is checked before `isLoading`, so plans that are already there stay on the screen
  // during another request. With neither data nor a request, the error page is shown.
  if (!quoted) return isLoading ? <Loader visible /> : <MultiInsuranceError />;
  return <Plans plans={quoted.plans} />;
};

/**
 * A component of its own, so that its effect runs when there are plans to tell about, and not
 * while the loader is still shown.
 */
const Plans = ({ plans }: { plans: QuotationsResponse[] }) => {
  const navigation = useInsuranceNavigation();
  // `QuotationLoader` resets the stack to this page alone. There is nothing to go back to, so the
  // cross leaves for the services.
  const leave = useLeaveToServices();
  const tell = useEffectEvent(() =>
    sendEventBrazeByMatchRouteNameWithEventMultiInsuranceStack('MultiInsuranceQuotationScreen', pricesOf(plans)),
  );
  useEffect(() => tell(), []);

  return (
    <ServicesLayout headerTitle="Tarvio Seguros" customIcon="Fechar" canGoBack={false} onPressBackButton={leave}>
      <SpaceY y="24px" py="8px">
        {plans.map(({ sectionTitle, sectionDescription, quotations }) => (
          <Box key={sectionTitle} style={{ gap: 16 }}>
            <Box>
              <Typography type="subtitle2" role="heading">{`Plano ${sectionTitle}`}</Typography>
              <Typography color="neutral_dark">{sectionDescription}</Typography>
            </Box>
            {quotations.map((quotation) => (
              <Offer key={String(quotation.protocol)} plan={{ ...quotation, sectionTitle, sectionDescription }} />
            ))}
          </Box>
        ))}
        <Separator />
        <Box alignItems="center">
          <Link
            type="DARK"
            text="Fazer outra cotação"
            onPress={() => navigation.navigate('MultiInsuranceVehicleInfo')}
          />
        </Box>
        <InsuranceChat onPress={() => sendEvent('ZIVOZEVEDURU_CLICOU_BOTAO_CHAMA_O_TARVIO_NA_TELA_DE_COTACAO')} />
      </SpaceY>
    </ServicesLayout>
  );
};

/**
 * The whole card is one button. Its label puts the title and price into one sentence, which the
 * separate texts inside don't form.
 */
const Offer = ({ plan }: { plan: ChosenPlan }) => {
  const navigation = useInsuranceNavigation();
  const price = numberToReal(plan.princePerMonth);
  return (
    <TouchArea
      aria-label={`Plano ${plan.sectionTitle}: ${price} por mês. Saiba mais`}
      onPress={() => navigation.navigate('MultiInsuranceQuotationDetailScreen', { quotation: plan })}
    >
      <Card>
        <Row alignItems="center" flexWrap="wrap" style={{ gap: 16 }}>
          <PartnerIcon />
          <Box flexGrow={1}>
            <Typography type="subtitle1">{price}</Typography>
            <Typography type="caption" color="neutral_dark">
              por mês
            </Typography>
          </Box>
          <Row alignItems="center" style={{ gap: 8 }}>
            <Typography type="caption" color="brand_primary_darkest">
              Saiba mais
            </Typography>
            <Icons icon="SetaDireita" />
          </Row>
        </Row>
      </Card>
    </TouchArea>
  );
};

/** Whoever sells the plan, Suhai is the insurer. */
export const PartnerIcon = () => (
  <ShapeIcon icon="SuhaiIcon" background={colors.partner_suhai} iconColor={colors.neutral_white} iconSize={24} />
);

/**
 * Makes a flat object of event properties, two for each offer. An offer of 'Essencial' by
 * 'SUHAICAR' gives `VALOR_PLANO_ESSENCIAL_SUHAICAR` with the monthly price and
 * `NOME_PLANO_ESSENCIAL_SUHAICAR` with the group's description. If two offers share title and
 * partner, the later one replaces the earlier.
 */
const pricesOf = (plans: QuotationsResponse[]) =>
  Object.fromEntries(
    plans.flatMap(({ sectionTitle, sectionDescription, quotations }) =>
      quotations.flatMap(({ partnerIcon, princePerMonth }) => {
        const name = `${sectionTitle.toUpperCase()}_${partnerIcon}`;
        return [
          [`VALOR_PLANO_${name}`, princePerMonth],
          [`NOME_PLANO_${name}`, sectionDescription],
        ];
      }),
    ),
  );
