import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import type { SavedJustosQuotation } from '@/api/insurance/insurance';
import { isWholeQuotation, type JustosPlan } from '@/api/insurance/justos';
import { Loading } from '@/components/feedback/Loading';
import { ResultScreen } from '@/components/feedback/ResultScreen';
import { DarkTop } from '@/components/layout/DarkTop';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { RemoteSvg } from '@/components/media/RemoteSvg';
import { ServiceHeader } from '@/components/services/ServiceHeader';
import { Box, Button, Card, CardBody, colors, Icons, Row, Tip, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { TouchArea } from '@/design-system/TouchArea';
import { useTextRoom } from '@/design-system/useAppWidth';
import { useNow } from '@/hooks/appState/useNow';
import {
  matchTipWithQuotationDate,
  remainingDaysFromCreatedAt,
  useQuotationInsurance,
} from '@/hooks/insurance/useQuotationInsurance';
import { useEligibilityInsurance } from '@/hooks/insurance/useShouldShowInsurance';
import type { JustosOffer } from '@/navigation/routes';

import { useJustosForm } from '../form';
import { useJustosNavigation, useJustosParams } from '../routes';
import { ChatBelow, ChatOver } from './ChatButton';
import { Price } from './Price';

/** Justos's plans: the new ones, or else those of the vehicle's last quotation. */
export const JustosPricing = () => {
  const { offer } = useJustosParams<'JustosPricing'>();
  const { data: saved } = useQuotationInsurance();
  useEffect(() => sendEvent('VISUALIZOU_TELA_COM_OPCOES_DE_PLANO_JUSTOS'), []);
  const daysLeft = useDaysLeft(offer);
  return offer && !isReplaced(offer, saved) && daysLeft > 0 ? <Plans offer={offer} /> : <SavedPlans />;
};

/** True if the person has a newer quotation, for example from another window. */
const isReplaced = (offer: JustosOffer, saved?: SavedJustosQuotation | null) =>
  isWholeQuotation(saved) &&
  saved.quoteId !== offer.quoteId &&
  new Date(saved.createdAt ?? '') > new Date(offer.createdAt ?? '');

/** The remaining days of an offer. */
export const useDaysLeft = (offer?: JustosOffer) => {
  const { data: saved } = useQuotationInsurance();
  const now = useNow();
  if (saved && saved.quoteId === offer?.quoteId) return saved.remainingDays;
  return offer?.createdAt ? remainingDaysFromCreatedAt(offer.createdAt, now) : WHOLE_WEEK;
};

/** For an offer without a date. */
const WHOLE_WEEK = 7;

const SavedPlans = () => {
  const askAnew = useAskAnew();
  const insurers = useEligibilityInsurance();
  const { data: saved, isLoading, isFetching, refetch } = useQuotationInsurance();
  if (insurers.isLoading || isLoading) return <Loading />;
  if (saved?.isActive && saved.token && isWholeQuotation(saved))
    return <Plans offer={{ ...saved, token: saved.token }} />;

  const isExpired = saved && !saved.isActive;
  const lookAgain = () => void (insurers.data ? refetch() : insurers.refetch());
  return (
    <ResultScreen
      picture="img/carro-erro.png"
      title={isExpired ? 'Esta cotação expirou' : 'Não encontramos uma cotação'}
      text={
        isExpired
          ? 'Os preços dela não valem mais. Faça outra para ver os de hoje.'
          : 'Tente de novo, ou faça outra cotação para este carro.'
      }
      action="Fazer outra cotação"
      onPress={askAnew}
      fixedBottomExtraComponent={
        !isExpired && (
          <Box px="24px" pt="16px">
            <Button outlined text="Tentar de novo" isLoading={isFetching} disabled={isFetching} onPress={lookAgain} />
          </Box>
        )
      }
    />
  );
};

/** Starts a new quotation. The person's own data stay, and the questions about the vehicle are asked again. */
const useAskAnew = () => {
  const navigation = useJustosNavigation();
  const { setValue } = useJustosForm();
  return () => {
    setValue('questions', {});
    navigation.navigate('JustosPersonalInfo');
    sendEvent('CLICOU_PARA_REALIZAR_OUTRA_COTACAO', { PARCEIRO: 'Justos' });
  };
};

const Plans = ({ offer }: { offer: JustosOffer }) => {
  const navigation = useJustosNavigation();
  const askAnew = useAskAnew();
  const { text, boldTextAtEnd } = matchTipWithQuotationDate(useDaysLeft(offer));

  const choose = (plan: JustosPlan) => {
    sendEvent('CLICOU_PARA_ESCOLHER_O_PLANO_JUSTOS', { PLANO: plan.title });
    navigation.navigate('JustosPricingDetail', { plan, offer });
  };

  return (
    <ChatOver bottom={24}>
      <ServicesLayout disableSubpageHeader insetTop={0} containerProps={{ px: '0px' }}>
        <ServiceHeader
          customIcon="Fechar"
          title="Olha os seguros que montamos pra você"
          bgColor="partner_justos"
          textColor="neutral_white"
          featureSvgComponent={<RemoteSvg path="service-screens/justos/JustosHandOK.svg" width={104} height={104} />}
        />
        <Box p="24px" style={{ gap: 16 }}>
          <Tip fullWidth type="ALERT" icon="DebitoErro" text={text + boldTextAtEnd} />
          {offer.plans.map((plan) => (
            <PriceCard key={plan.title} plan={plan} onPress={() => choose(plan)} />
          ))}
          <TouchArea role="link" onPress={askAnew}>
            <Row minHeight={48} alignItems="center" style={{ gap: 16 }}>
              <Icons icon="Reload" />
              <Typography flex={1}>Fazer outra cotação</Typography>
              <Icons icon="DirecaoDir" />
            </Row>
          </TouchArea>
          <ChatBelow />
        </Box>
      </ServicesLayout>
      <DarkTop color={colors.partner_justos} />
    </ChatOver>
  );
};

const PriceCard = ({ plan, onPress }: { plan: JustosPlan; onPress: () => void }) => {
  const { title, subtitle, coveragesItems = [], price } = plan;
  // On the narrowest phones a larger title would be split beside the price.
  const type = useTextRoom() < 340 ? 'subtitle1' : 'h2';
  return (
    <Card>
      <CardBody noPadding onPress={onPress}>
        <TextRow alignItems="flex-start" justifyContent="space-between" style={{ gap: 16 }}>
          <Box flexShrink={1}>
            <Typography type={type} color="neutral_dark">
              {title}
            </Typography>
            {subtitle ? <Typography color="neutral_dark">{subtitle}</Typography> : null}
          </Box>
          <Price price={price} size={90} accessible={false} />
        </TextRow>
        <Row alignItems="flex-end" mt="16px" style={{ gap: 16 }}>
          <Typography flex={1} type="body2" color="neutral_dark">
            {coveragesItems.join('\n')}
          </Typography>
          <Icons icon="SetaDireita" width={28} height={28} />
        </Row>
      </CardBody>
    </Card>
  );
};
