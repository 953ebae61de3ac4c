/*
 * Shows the price and coverages of one plan, and starts its purchase. The plan comes with the
 * route, but it is shown only while the present quotation still has its protocol. Otherwise the
 * list of plans takes its place. Buying writes the plan, together with the answers it was made
 * for, into the form, and then opens the next step. The order matters, because the later steps
 * read the form and not this route.
 */
import { useNavigation } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

import { sendEvent } from '@/analytics/analytics';
import type { ChosenPlan, QuotationData } from '@/api/insurance/quotations';
import { FormMemory } from '@/components/forms/FormMemory';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { RemotePicture } from '@/components/media/RemotePicture';
import { insuranceLegalLine } from '@/config/insurance';
import { Box, Card, colors, Icons, Link, Row, Separator, SpaceY, Typography } from '@/design-system';
import { recall } from '@/hooks/autofill/recall';
import { useInsuranceVehicleType } from '@/hooks/insurance/useInsuranceVehicleType';
import { useUser } from '@/hooks/user/useUser';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { markOf } from '@/platform/autofill/markOf';
import { numberToReal } from '@/utils/money';

import { NOTHING_CHOSEN, useMultiInsuranceForm } from '../../form';
import { withTyped } from '../../keptAnswers';
import { useMutationGetQuotationMultiInsurance } from '../../quotation';
import {
  sendEventBrazeByMatchRouteNameWithEventMultiInsuranceStack,
  sendEventByMatchRouteNameWithEventMultiInsuranceStack,
  useHasInsuranceChat,
} from '../../routeEvents';
import { useInsuranceNavigation, useInsuranceParams } from '../../routes';
import { asOffered } from '../payment/asOffered';
import { InsuranceChat } from './InsuranceChat';
import { MultiInsuranceQuotationScreen, PartnerIcon } from './MultiInsuranceQuotationScreen';

export const MultiInsuranceQuotationDetailScreen = () => {
  const { quotation } = useInsuranceParams<'MultiInsuranceQuotationDetailScreen'>();
  const { data: quoted } = useMutationGetQuotationMultiInsurance();
  // A browser's back button can open this page with an old offer.
  const offers = quoted?.plans.flatMap(({ quotations }) => quotations);
  // Without a quotation, `offers` is undefined and so is this, which leads to the list. That is
  // why `quoted!` below can't fail. Offers are compared by protocol: if the insurers were asked
  // again and gave new protocols, the old page no longer opens.
  const isOffered = offers?.some(({ protocol }) => protocol === quotation?.protocol);
  return quotation && isOffered ? (
    <Detail plan={quotation} answers={quoted!.answers} />
  ) : (
    <MultiInsuranceQuotationScreen />
  );
};

/**
 * Partners for which `Legal` shows the authorised partner's logo and the link to the general
 * conditions.
 */
const OF_SUHAI = ['SUHAI', 'SUHAICAR', 'SUHAITRUCK'];

/** A plan's coverage, and a button to buy it. */
const Detail = ({ plan, answers }: { plan: ChosenPlan; answers: QuotationData }) => {
  const { sectionTitle, sectionDescription, partnerIcon: partner, coverages = [], princePerMonth } = plan;
  const vehicleType = useInsuranceVehicleType();
  const navigation = useInsuranceNavigation();
  const { getValues } = useMultiInsuranceForm();
  const { takeOver } = use(FormMemory);
  const { email: ownEmail } = useUser().data.user;
  const isOfSuhai = OF_SUHAI.includes(partner);
  useTellDetail(plan);

  const buy = () => {
    sendEvent('CLICOU_CONTRATACAO', { PLANO: sectionTitle, PARCEIRO: vehicleType });
    // Starts from `NOTHING_CHOSEN` and not from the form's present context, so that choices made
    // for another plan don't carry over to this one.
    const context = { ...NOTHING_CHOSEN, chosenPlan: plan, offeredFor: answers };
    // The next steps use these answers. What the person has typed there before comes back.
    const values = asOffered({ ...getValues(), context });
    // The person comes from the offer's answers and not from the form, which may have been filled
    // in for somebody else since.
    const { user } = answers;
    const email = ownEmail || (recall(MMKVAutoFillKeys.email, markOf(user.cpf)) as string) || user.email;
    takeOver({ ...values, data: withTyped({ ...values.data, user: { ...user, email } }) });
    const { insurerCode } = answers.currentInsurance ?? {};
    // The code '0' stands for no insurance, as in `proposalOf`. Only somebody with a current
    // insurance is asked for more about it; the others go straight to the address.
    const isInsured = insurerCode && insurerCode !== '0';
    navigation.navigate(
      isInsured ? 'MultiInsuranceExtraInfoInsurance' : 'MultiInsuranceCompleteAddressInfoSuhaiPartner',
    );
  };

  return (
    <ServicesLayout
      headerTitle="Tarvio Seguros"
      fixedButton
      buttonTitle="Ir para contratação"
      onPressFixedButton={buy}
      containerProps={{ px: '0px' }}
    >
      <SpaceY y="24px" px="24px" py="8px">
        <Card y="16px">
          <Row alignItems="center" style={{ gap: 16 }}>
            <PartnerIcon />
            <Typography type="button" flexShrink={1}>
              Suhai Seguradora
            </Typography>
          </Row>
          <Separator />
          <Box>
            <Row accessible alignItems="baseline" flexWrap="wrap" style={{ columnGap: 8 }}>
              <Typography type="h2">{numberToReal(princePerMonth)}</Typography>
              <Typography>por mês</Typography>
            </Row>
            <Typography color="neutral_dark">{sectionDescription}</Typography>
          </Box>
        </Card>
        {coverages.map((group) => (
          <Coverage key={group.title} group={group} partner={partner} />
        ))}
        <InsuranceChat
          onPress={() => sendEvent('ZIVOZEVEDURU_CLICOU_BOTAO_CHAMA_O_TARVIO_NA_TELA_DE_DETALHES_DO_PLANO')}
        />
      </SpaceY>
      <Legal isOfSuhai={isOfSuhai} />
    </ServicesLayout>
  );
};

/**
 * Sends the page's events once for each time it opens. `useEffectEvent` reads the values of the
 * latest render though the effect has no dependencies, so a later change of the vehicle type or
 * the chat doesn't send them again.
 */
const useTellDetail = ({ partnerIcon, sectionTitle }: ChosenPlan) => {
  const tipoDeVeiculo = useInsuranceVehicleType();
  const hasChat = useHasInsuranceChat();
  const tell = useEffectEvent(() => {
    // The reports don't accept a partner's name with a number.
    const plan = { PARCEIRO: partnerIcon === '123SEGUROS' ? undefined : partnerIcon, PLANO: sectionTitle };
    const route = 'MultiInsuranceQuotationDetailScreen';
    // The vehicle type and the chat's button go only into this event; the one for Braze has just
    // the plan.
    sendEventByMatchRouteNameWithEventMultiInsuranceStack(route, { ...plan, tipoDeVeiculo, 'Botão Whatsapp': hasChat });
    sendEventBrazeByMatchRouteNameWithEventMultiInsuranceStack(route, plan);
  });
  useEffect(() => tell(), []);
};

type CoverageProps = { group: NonNullable<ChosenPlan['coverages']>[number]; partner: string };

/**
 * Each item is read out as one row. The icon has a label, because its shape and colour alone
 * wouldn't tell a screen reader whether something is covered. The item's text is also its key, so
 * it must be unique within the group.
 */
const Coverage = ({ group: { title, subtitle, enableConditionUse, items }, partner }: CoverageProps) => {
  const navigation = useNavigation();
  // The app only has the text of these conditions.
  const hasConditions = enableConditionUse && title === 'Assistência 24h' && partner === 'SUHAICAR';
  return (
    <SpaceY y="24px">
      <Box>
        <Typography type="subtitle2" role="heading">
          {title}
        </Typography>
        {subtitle ? <Typography color="neutral_dark">{subtitle}</Typography> : null}
      </Box>
      {items?.map(({ text, enable }) => (
        <Row key={text} accessible alignItems="center" style={{ gap: 16 }}>
          <Box accessible={false} role="img" aria-label={enable ? 'Cobre' : 'Não cobre'}>
            <Icons icon={enable ? 'Check' : 'Fechar'} fill={enable ? '#00775A' : '#DB002A'} />
          </Box>
          <Typography flex={1}>{text}</Typography>
        </Row>
      ))}
      {hasConditions && (
        <Row>
          <Link
            type="DARK"
            text="Ver condições de uso"
            icon="SetaDireita"
            onPress={() => navigation.navigate('SuhaiStack', { screen: 'Conditions24hPdfView' })}
          />
        </Row>
      )}
    </SpaceY>
  );
};

/**
 * The Susep logo and the legal line are shown for every partner, the other two parts only for
 * those in `OF_SUHAI`.
 */
const Legal = ({ isOfSuhai }: { isOfSuhai: boolean }) => {
  const navigation = useNavigation();
  return (
    <SpaceY y="16px" bg={colors.neutral_lightest} p="24px" alignItems="center">
      <Row justifyContent="center" flexWrap="wrap" style={{ gap: 24 }}>
        <RemotePicture path="img/susep-logo.png" width={96} height={48} label="Susep" />
        {isOfSuhai && (
          <RemotePicture
            path="service-screens/multiInsurance/parceiro-autorizado.png"
            width={96}
            height={48}
            label="Parceiro autorizado"
          />
        )}
      </Row>
      <Typography size="12px" align="center">
        {insuranceLegalLine}
      </Typography>
      {isOfSuhai && (
        <Link
          type="DARK"
          text="Ver condições gerais do seguro"
          onPress={() => navigation.navigate('SuhaiStack', { screen: 'GeneralConditionsPdfView' })}
        />
      )}
    </SpaceY>
  );
};
