import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

/** The phone takes the camera away from an app that is no longer visible. That must not count as a failure. */
export const useIsInFront = () => {
  const [isInFront, setInFront] = useState(true);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => setInFront(state === 'active'));
    return () => subscription.remove();
  }, []);
  return isInFront;
};
