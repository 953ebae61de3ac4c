import { use, useState } from 'react';

import { sendEvent, sendUxcamEvent } from '@/analytics/analytics';
import { useOpenOverHome } from '@/components/drawers/openByItself';
import { ScrollerContext } from '@/components/tour/TourScrollView';
import { Button, Drawer, Typography } from '@/design-system';
import { type Measured, measure } from '@/design-system/measure';
import type { Rectangle } from '@/design-system/tooltipPlace';
import { deviceKeys } from '@/platform/deviceKeys';
import { getMMKVInstance } from '@/platform/fastStore';

import { CloseButtonDrawer, Highlight, Spot } from './Highlight';
import { StepTwoDrawerContent } from './StepTwoDrawerContent';
import { useShouldShowTourGuideNovasIniciativas } from './useShouldShowTourGuideNovasIniciativas';

/**
 * Asks once on this device whether the person wants to see other services of the app. If so, it shows them beside `target`.
 */
export const TourGuideNovasIniciativas = ({ target }: { target: Measured }) => {
  const [step, setStep] = useState<'one' | 'two'>();
  const [spot, setSpot] = useState<Rectangle>();
  const bringIntoSight = useBringIntoSight(target);
  const close = () => setStep(undefined);

  useOpenOverHome(useShouldShowTourGuideNovasIniciativas(), () => {
    getMMKVInstance().set(deviceKeys.newInitiativesShown, true);
    sendEvent('VISUALIZOU_TOUR_GUIADO_NOVAS_INICIATIVAS');
    sendUxcamEvent('VISUALIZOU_TOUR_GUIADO_NOVAS_INICIATIVAS');
    setStep('one');
  });

  const goOn = async () => {
    sendEvent('CLICOU_EM_SAIBA_MAIS_DO_TOUR_GUIADO');
    setStep('two');
    setSpot(await bringIntoSight());
  };
  const finish = () => {
    sendEvent('CLICOU_NO_CTA_DO_TOUR_GUIADO');
    close();
  };

  return (
    <>
      <Drawer isVisible={step === 'one'} handleCloseDrawer={close} RelativeComponent={CloseButtonDrawer}>
        <Typography type="h2" size="32px" role="heading" mb="16px">
          Quer ver o que mais o Tarvio pode fazer por você?
        </Typography>
        <Typography size="16px" mb="24px">
          Agora o Tarvio traz outros serviços para simplificar a vida de quem dirige.
        </Typography>
        <Button contained text="Saiba mais" onPress={goOn} />
      </Drawer>
      <Spot value={spot}>
        <Drawer isVisible={step === 'two'} handleCloseDrawer={close} transparent RelativeComponent={Highlight}>
          <StepTwoDrawerContent fromStepTwoToTourGuide={finish} />
        </Drawer>
      </Spot>
    </>
  );
};

/** By then, Home has stopped scrolling. */
const SCROLL_TIME = 200;
/** The distance between the target and the top of the screen. The drawer needs the rest. */
const TOP = 72;
/** The bright area is wider than the texts at its edges. */
const SIDE = 12;

/** Scrolls Home to the target, and returns the target's new place. */
const useBringIntoSight = (target: Measured) => {
  const scroller = use(ScrollerContext);
  return async () => {
    const content = scroller.current?.getInnerViewRef();
    if (!content) return undefined;
    target.current?.measureLayout(content, (_left, top) =>
      scroller.current?.scrollTo({ y: Math.max(0, top - TOP), animated: false }),
    );
    await new Promise((done) => setTimeout(done, SCROLL_TIME));
    const place = await measure(target);
    return place.height > 0 ? { ...place, x: place.x - SIDE, width: place.width + 2 * SIDE } : undefined;
  };
};
