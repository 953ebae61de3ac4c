import { NativeEventEmitter, NativeModules, Platform } from 'react-native';

import { createHttpClient } from './http';
import { LOCAL_BACKEND } from './localBackend';

/** The identity check that a build can bring along. It opens a camera of its own, and an event tells the result. */
type UnicoCheck = {
  setEnv: (environment: string) => Promise<unknown>;
  callSmartCamera: () => void;
  addListener: (event: string) => void;
  removeListeners: (count: number) => void;
};

type Outcome = { encrypted?: string; objResult?: unknown };

/**
 * Takes a picture of the person's face. Returns data that only the permissions service can read, or fails with the camera's
 * error.
 */
export const takeSelfie = async (environment: string) => {
  const camera = (NativeModules as { UnicoCheckModule?: UnicoCheck }).UnicoCheckModule;
  const { encrypted, ...failure } = camera ? await openCamera(camera, environment) : await standIn();
  if (encrypted) return encrypted;
  throw failure.objResult ?? failure;
};

const openCamera = async (camera: UnicoCheck, environment: string) => {
  const events = new NativeEventEmitter(camera);
  try {
    const outcome = new Promise<Outcome>((resolve) => {
      events.addListener('onSuccessUnico', resolve);
      events.addListener('onErrorUnico', ({ encrypted: _, ...failure }: Outcome) => resolve(failure));
    });
    if (Platform.OS === 'android') await camera.setEnv(environment);
    camera.callSmartCamera();
    return await outcome;
  } finally {
    events.removeAllListeners('onSuccessUnico');
    events.removeAllListeners('onErrorUnico');
  }
};

/** If a build has no such camera, the local back end decides the result. No real service accepts that. */
const standIn = async () => (await createHttpClient(LOCAL_BACKEND).post<Outcome>('/device/selfie')).data;
