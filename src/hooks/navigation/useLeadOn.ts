import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** For a screen that turns out not to be where the person belongs: leads them on from it, once it is due. */
export const useLeadOn = (isDue: boolean, lead: () => void) => {
  const isFocused = useIsFocused();
  const leadOn = useEffectEvent(lead);
  useEffect(() => {
    if (!isDue || !isFocused) return undefined;
    // A stack that has just opened takes no way elsewhere yet.
    const soon = setTimeout(() => leadOn());
    return () => clearTimeout(soon);
  }, [isDue, isFocused]);
};
