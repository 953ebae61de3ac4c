import type { Position } from './position';

const LONGEST_SEARCH = 20_000;

/** The browser asks the person by itself. The time limit starts only after their answer. */
export const readPosition = () =>
  new Promise<Position | undefined>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      ({ code, PERMISSION_DENIED, message }) =>
        code === PERMISSION_DENIED ? resolve(undefined) : reject(new Error(message)),
      { enableHighAccuracy: true, timeout: LONGEST_SEARCH },
    );
  });
