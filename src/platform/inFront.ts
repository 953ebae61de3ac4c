import { AppState } from 'react-native';

/** Waits until the person looks at the app. */
export const inFront = () =>
  new Promise<void>((done) => {
    if (AppState.currentState === 'active') return done();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      done();
    });
  });
