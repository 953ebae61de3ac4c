import { pause, standStill } from './clock.ts';
import { type Call, device } from './device.ts';
import { SharedObject } from './strict.ts';

/** The time that each answer takes. */
const LATENCY = 100;

/** `NativeResponse.kt`. The package's own class extends it, and exists before the answer. */
class NativeResponse extends SharedObject {
  answer!: Response;

  get status() {
    return this.answer.status;
  }
  get _rawHeaders() {
    return [...this.answer.headers];
  }
  async arrayBuffer() {
    return Uint8Array.from(new Uint8Array(await standStill(this.answer.arrayBuffer()))).buffer;
  }
  async text() {
    return standStill(this.answer.text());
  }

  /** Doesn't wait for the end of the answer, because it may never end. So the phone's time goes on. */
  async startStreaming() {
    void this.follow();
    return null;
  }
  async follow() {
    for await (const piece of this.answer.body!) this.emit('didReceiveResponseData', Uint8Array.from(piece));
    this.emit('didComplete');
  }
}

/** `NativeRequest.kt`. */
class NativeRequest extends SharedObject {
  response: NativeResponse;
  cancel = () => {};
  constructor(response: NativeResponse) {
    super();
    this.response = response;
  }

  async start(address: string, call: Omit<Call, 'body'>, body: Call['body']) {
    const canceled = new Promise<never>((_, fail) => {
      this.cancel = () => fail(new Error('Fetch request has been canceled'));
    });
    this.response.answer = await Promise.race([canceled, ask(address, { ...call, body })]);
  }
}

const ask = async (address: string, call: Call) => {
  await pause(LATENCY);
  const answer = device.isOnline && (await standStill(device.request(address, call)));
  // The back end marks the requests whose connection it drops for a walk.
  if (!answer || answer.headers.has('x-dropped')) throw new Error('Unable to resolve host');
  return answer;
};

export const networkModules = {
  ExpoFetchModule: { NativeRequest, NativeResponse },
  RNCNetInfo: {
    configure: () => {},
    getCurrentState: async () => ({ isConnected: device.isOnline, isInternetReachable: device.isOnline }),
  },
};
