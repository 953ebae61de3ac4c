import { useLeadOn } from '@/hooks/navigation/useLeadOn';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';
import type { JustosStackParams } from '@/navigation/routes';

import { useJustosNavigation } from './routes';

type GoToProps = { screen?: keyof JustosStackParams; params?: object };

/** Opens another screen instead of one that can't be shown. */
export const GoTo = (props: GoToProps) => {
  useGoTo(props);
  return null;
};

/**
 * The same as a hook, for a screen whose data turn out to be missing. If the other screen is already in the stack, it goes
 * back there.
 */
export const useGoTo = ({ screen, params }: GoToProps) => {
  const navigation = useJustosNavigation();
  useLeadOn(Boolean(screen), () => navigation.popTo(screen as 'JustosQuizError', params));
};

/**
 * Opens the services if there is nothing left to show. For example, the person used the browser's back button after the
 * end.
 */
export const GoToServices = () => {
  useLeadOn(true, useLeaveToServices());
  return null;
};
