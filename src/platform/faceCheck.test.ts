import { backend } from '@test/backend';
import { DeviceEventEmitter, NativeModules } from 'react-native';

import { takeSelfie } from './faceCheck';

const modules = NativeModules as Record<string, object | undefined>;
afterEach(() => delete modules.UnicoCheckModule);

/** The face check that a build brings along. This one ends with the given event. */
const install = (event: string, record: object) => {
  const camera = { callSmartCamera: () => DeviceEventEmitter.emit(event, record) };
  modules.UnicoCheckModule = { ...camera, setEnv: async () => undefined, addListener() {}, removeListeners() {} };
};

it('gives the picture of a build’s own check, or fails as that did', async () => {
  install('onSuccessUnico', { encrypted: 'abc' });
  await expect(takeSelfie('prod')).resolves.toBe('abc');
  install('onErrorUnico', { objResult: { code: 7 } });
  await expect(takeSelfie('prod')).rejects.toEqual({ code: 7 });
  install('onErrorUnico', { name: 'Closed' });
  await expect(takeSelfie('prod')).rejects.toEqual({ name: 'Closed' });
});

it('never takes a missing check for a passed one', async () => {
  backend.faults.push({ method: 'POST', path: '/device/selfie', status: 0, times: 1 });
  await expect(takeSelfie('prod')).rejects.toThrow('Network Error');
  backend.faults.push({ method: 'POST', path: '/device/selfie', status: 200, body: {}, times: 1 });
  await expect(takeSelfie('prod')).rejects.toBeDefined();
});
