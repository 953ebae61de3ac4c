/*
 * Puts together the landing page of the Justos insurance: a header, five sections, a fixed button
 * and the drawer that the button opens. The only state held here is whether the drawer is open;
 * the way on to the questions lies in CarChoiceDrawer. Beside the rendering, a hook compares the
 * person's Justos insurances with the current vehicle and leads an insured person away from the
 * offer. The container has no side padding, so each section sets its own, and coloured areas can
 * reach the edges.
 */
import { useEffect, useState } from 'react';

import { sendEventAndBraze } from '@/analytics/analytics';
import { findJustosUrl } from '@/api/insurance/justosPayments';
import { DarkTop } from '@/components/layout/DarkTop';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { RemotePicture } from '@/components/media/RemotePicture';
import { RemoteSvg } from '@/components/media/RemoteSvg';
import { ServiceHeader } from '@/components/services/ServiceHeader';
import { Box, Carousel, colors, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { useAppWidth, useHasLittleRoom } from '@/design-system/useAppWidth';
import { useInsurancesJustos } from '@/hooks/insurance/useInsurancesSuhai';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';
import { useVehicle } from '@/hooks/vehicle/useVehicle';

import { useShowPaid } from '../justosQueries';
import { CarChoiceDrawer } from './CarChoiceDrawer';
import { DrivingChallengeContent } from './DrivingChallengeContent';

/** Explains the insurance by subscription, with a button to get a price. */
export const JustosHome = () => {
  // Both ways out of the drawer, confirming and dismissing, come back through onClose and set this
  // to false.
  const [isDrawerOpen, setDrawerOpen] = useState(false);
  // The empty dependency list reports the view once per mount. Opening the drawer or receiving the
  // insurances renders the page again without a second event.
  useEffect(() => sendEventAndBraze('VISUALIZOU_A_TELA_DE_PROPOSTA_DE_VALOR_JUSTOS'), []);
  useLeadInsured();

  return (
    <>
      <ServicesLayout
        disableSubpageHeader
        insetTop={0}
        containerProps={{ px: '0px' }}
        fixedButton
        buttonTitle="Cotar seguro"
        onPressFixedButton={() => setDrawerOpen(true)}
      >
        <ServiceHeader
          title="Seguro por assinatura"
          description="Pague por mês, sem comprometer o limite do cartão de crédito"
          bgColor="partner_justos"
          textColor="neutral_white"
          featureSvgComponent={<RemoteSvg path={`${PICTURES}JustosDoodle.svg`} width={128} height={128} />}
        />
        <Box py="32px" style={{ gap: 32 }}>
          <Hero />
          <FeaturesCarousel />
          <BoxHighlight />
          <CardInHand />
          <DrivingChallengeContent />
        </Box>
        <CarChoiceDrawer isVisible={isDrawerOpen} onClose={() => setDrawerOpen(false)} />
      </ServicesLayout>
      <DarkTop color={colors.partner_justos} />
    </>
  );
};

/** An old link can open this page. If Justos already insures the vehicle, the person's next steps open instead. */
const useLeadInsured = () => {
  // The insurances can belong to several vehicles, so the check below needs the id of the current
  // one.
  const { id: vehicleId } = useVehicle().data;
  const showPaid = useShowPaid();
  // Undefined while the insurances haven't arrived. Boolean() below turns that into false, so an
  // unfinished or failed request leaves the person on this page. An insurance for another vehicle
  // doesn't count either: with insurances for vehicles 1 and 2 and the current vehicle 3, the
  // offer stays.
  const isInsured = useInsurancesJustos().data?.some((insurance) => insurance.vehicleId === vehicleId);
  // The payment address is looked up inside the callback, so that it is read when the person is
  // led on and not at every render.
  useLeadOn(Boolean(isInsured), () => showPaid({ vehicleId, justosUrl: findJustosUrl(vehicleId) }));
};

/**
 * The folder of this page's own pictures. It ends with a slash, because the file names are
 * appended directly.
 */
const PICTURES = 'service-screens/justos/';

/**
 * The phone and its text stand in a TextRow. The text may shrink, so that it wraps beside the
 * picture instead of pushing past the edge.
 */
const Hero = () => (
  <Box px="24px" style={{ gap: 16 }}>
    <Typography type="subtitle1" role="heading" align="center">
      Seguro auto com preço justo pra quem dirige bem
    </Typography>
    <TextRow alignItems="center" style={{ gap: 16 }}>
      <RemoteSvg path={`${PICTURES}JustosPhone.svg`} width={120} height={100} />
      <Typography flexShrink={1}>Contratação 100% digital sem sair de casa</Typography>
    </TextRow>
  </Box>
);

/**
 * Shows the covers as cards to swipe through. The heading has side padding but the carousel has
 * none, so that cards can slide up to the edges of the page.
 */
const FeaturesCarousel = () => {
  // Decides between one card for nearly the whole width and cards of a fixed width.
  const hasLittleRoom = useHasLittleRoom();
  const width = useAppWidth();
  // An item's width includes the card's left margin. Normally it is 190 + 24 = 214, which leaves
  // 190 for the card itself. With little room and a width of 320, it is 320 - 24 = 296: the card
  // gets 272, with 24 free on both sides. The margin also lines the first card up with the heading
  // above.
  return (
    <Box style={{ gap: 16 }}>
      <Box px="24px" style={{ gap: 8 }}>
        <Typography type="subtitle1" role="heading">
          Coberturas
        </Typography>
        <Typography>Oferecemos diversas opções de plano, com coberturas variadas</Typography>
      </Box>
      <Carousel
        data={COVERS}
        aria-label="Coberturas"
        itemWidth={hasLittleRoom ? width - SIDE : CARD + SIDE}
        backgroundColor={colors.transparent}
        renderItem={({ item: [title, description] }) => (
          <Box
            flex={1}
            ml={SIDE}
            minHeight={128}
            p="12px"
            borderRadius={8}
            borderWidth={1}
            borderColor={colors.neutral_light}
            style={{ gap: 4 }}
          >
            <Typography type="button" color="partner_justos">
              {title}
            </Typography>
            <Typography type="caption" color="neutral_dark">
              {description}
            </Typography>
          </Box>
        )}
      />
    </Box>
  );
};

/**
 * The width of a card without its margin. It isn't used where there is little room.
 */
const CARD = 190;
/** The page's side margins. */
const SIDE = 24;

/**
 * Pairs of title and description, in the order of the cards. The carousel takes them apart by
 * position, so the title must come first; "as const" keeps each entry typed as a pair.
 */
const COVERS = [
  ['Roubo e furto', 'Pagamos até 100% da Tabela FIPE em caso de roubo e furto total do veículo.'],
  ['Assistência', 'Guincho com km ilimitado, falta de gasolina, chaveiro, pane elétrica e mecânica, e muito mais!'],
  ['Colisão e Desastres', 'Cobertura para perda total e parcial. Você pode parcelar a franquia se precisar utilizar!'],
  ['Incêndio', 'Caso seu carro pegue fogo ou haja explosão acidental, cobrimos danos parciais e perda total.'],
  ['Danos contra terceiros', 'Você pode escolher o valor da indenização!'],
] as const;

/**
 * The coloured box has no margin, so it spans the page. The label of the second picture completes
 * the sentence "Autorizada pela" for people who can't see the logo. That picture isn't in this
 * page's folder, so its path doesn't begin with PICTURES.
 */
const BoxHighlight = () => (
  <Box style={{ gap: 16 }}>
    <Box bg={colors.partner_justos} p="24px" style={{ gap: 16 }}>
      <Typography type="subtitle1" color="neutral_white" role="heading">
        Seguradora para quem dirige bem!
      </Typography>
      <Typography color="neutral_white">
        A Justos é uma seguradora de verdade, que usa tecnologia para você pagar menos.
      </Typography>
      <RemotePicture path={`${PICTURES}justos-logo-md.png`} width={120} height={40} label="Justos" />
    </Box>
    <Box alignItems="center" style={{ gap: 8 }}>
      <Typography type="caption" color="neutral_dark">
        Autorizada pela
      </Typography>
      <RemotePicture path="img/susep-logo.png" width={120} height={40} label="SUSEP" />
    </Box>
  </Box>
);

/**
 * The coloured words are nested in the heading's Typography, so that they flow and wrap as one
 * sentence. The space before them belongs to the first string.
 */
const CardInHand = () => (
  <Box px="24px" alignItems="center" style={{ gap: 16 }}>
    <RemoteSvg path={`${PICTURES}JustosCardOnHand.svg`} width={200} height={150} />
    <Typography type="subtitle2" align="center" role="heading">
      {'Assinatura por cartão de crédito '}
      <Typography type="subtitle2" color="partner_justos">
        sem ocupar o limite!
      </Typography>
    </Typography>
    <Typography align="center">Pague pelo seguro do carro igual você paga seus serviços de filmes e música</Typography>
  </Box>
);
