import { useLayoutEffect } from 'react';

import type { JustosStackParams } from '@/navigation/routes';

import { useJustosNavigation } from './routes';

/** Stands where a screen can't: leads to another in its place. */
export const GoTo = ({ screen, params }: { screen: keyof JustosStackParams; params?: object }) => {
  const navigation = useJustosNavigation();
  useLayoutEffect(() => navigation.replace(screen as 'JustosQuizError', params), [navigation, screen, params]);
  return null;
};
