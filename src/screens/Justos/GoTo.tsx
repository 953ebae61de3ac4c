import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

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
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!screen || !isFocused) return undefined;
    // A stack that has just opened takes no way elsewhere yet.
    const soon = setTimeout(() => navigation.replace(screen as 'JustosQuizError', params));
    return () => clearTimeout(soon);
  }, [screen, params, isFocused, navigation]);
};
