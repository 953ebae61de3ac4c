import { useLeadOn } from '@/hooks/navigation/useLeadOn';
import { useLeaveToServices } from '@/hooks/navigation/useLeaveToServices';
import type { JustosStackParams } from '@/navigation/routes';

import { useJustosNavigation } from './routes';

type GoToProps = { screen?: keyof JustosStackParams; params?: object };

/** Stands where a screen can't: leads to another in its place. */
export const GoTo = (props: GoToProps) => {
  useGoTo(props);
  return null;
};

/** The same for a screen that turns out to lack what it lives on. Where the other one lies below, it is that one. */
export const useGoTo = ({ screen, params }: GoToProps) => {
  const navigation = useJustosNavigation();
  useLeadOn(Boolean(screen), () => navigation.popTo(screen as 'JustosQuizError', params));
};

/** Stands where nothing is left to show, as for who comes back by the browser to what has ended. */
export const GoToServices = () => {
  useLeadOn(true, useLeaveToServices());
  return null;
};
