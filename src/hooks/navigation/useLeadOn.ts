import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/**
 * For a screen that turns out to be the wrong one for the person. Once `isDue` is true, it calls `lead` to open the right
 * one.
 */
export const useLeadOn = (isDue: boolean, lead: () => void) => {
  const isFocused = useIsFocused();
  const leadOn = useEffectEvent(lead);
  useEffect(() => {
    if (!isDue || !isFocused) return undefined;
    // A stack that has just opened ignores navigation at first.
    const soon = setTimeout(() => leadOn());
    return () => clearTimeout(soon);
  }, [isDue, isFocused]);
};
