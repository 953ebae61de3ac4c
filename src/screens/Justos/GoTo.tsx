import { useLeadOn } from '@/hooks/navigation/useLeadOn';
import type { JustosStackParams } from '@/navigation/routes';

import { useJustosNavigation } from './routes';

type GoToProps = { screen?: keyof JustosStackParams; params?: object };

/** Stands where a screen can't: leads to another in its place. */
export const GoTo = (props: GoToProps) => {
  useGoTo(props);
  return null;
};

/** The same for a screen that turns out to lack what it lives on. */
export const useGoTo = ({ screen, params }: GoToProps) => {
  const navigation = useJustosNavigation();
  useLeadOn(Boolean(screen), () => navigation.replace(screen as 'JustosQuizError', params));
};
