import { GlobalDrawer } from '@/components/drawers/GlobalDrawer';
import { AskAgainForName } from '@/components/onboarding/AskAgainForName';
import { AskForReview } from '@/components/review/AskForReview';
import { ToastHost } from '@/components/toast/ToastHost';

export { ToastHost };

export const Hosts = () => (
  <>
    <GlobalDrawer />
    <ToastHost />
    <AskForReview />
    <AskAgainForName />
  </>
);
