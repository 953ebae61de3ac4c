import { type ReactNode, type Ref, useImperativeHandle } from 'react';

import { type SpotlightTour, SpotlightTourContext } from './tour';
import { TourOverlay } from './TourOverlay';
import { useTour } from './useTour';

type SpotlightTourProviderProps = {
  children: ReactNode | ((tour: SpotlightTour) => ReactNode);
  overlayColor?: string;
  overlayOpacity?: number;
  ref?: Ref<Omit<SpotlightTour, 'start'>>;
};

/** Keeps the tour's state for the screens inside it, and draws the tour over them. */
export const SpotlightTourProvider = ({
  children,
  overlayColor = 'black',
  overlayOpacity = 0.85,
  ref,
}: SpotlightTourProviderProps) => {
  const tour = useTour();
  useImperativeHandle(ref, () => tour);

  return (
    <SpotlightTourContext value={tour}>
      {typeof children === 'function' ? children(tour) : children}
      <TourOverlay color={overlayColor} opacity={overlayOpacity} tour={tour} />
    </SpotlightTourContext>
  );
};
