import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

/** Calls `refresh` each time the person comes back to the screen, but not when it first opens. */
export const useRefreshOnFocus = (refresh: () => unknown) => {
  const isFocused = useIsFocused();
  const wasSeen = useRef(false);

  const onFocus = useEffectEvent(() => {
    if (wasSeen.current) void refresh();
    wasSeen.current = true;
  });

  useEffect(() => {
    if (isFocused) onFocus();
  }, [isFocused]);
};
