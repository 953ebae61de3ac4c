import { personState } from './personState';

type Reading = { read: (binBase64: string) => void; fail: (error: Error) => void };

/** The reading that the app waits for. The camera shows while there is one. */
export const openReading = personState<Reading | undefined>(() => undefined);

/** The person closed the camera: nothing has failed. */
export class ReadingCancelled extends Error {}

export const QrCodeReaderModule = {
  /** Reads one code, and returns its raw bytes as Base64. A binary code would be damaged as a text. */
  showQrReader: () =>
    new Promise<string>((resolve, reject) => {
      cancelReading();
      // The camera may answer more than once, and late. An answer ends only its own reading.
      const endWith =
        <Value>(settle: (value: Value) => void) =>
        (value: Value) => {
          if (openReading.get() === reading) openReading.set(undefined);
          settle(value);
        };
      const reading: Reading = { read: endWith(resolve), fail: endWith(reject) };
      openReading.set(reading);
    }),
};

export const cancelReading = () => openReading.get()?.fail(new ReadingCancelled('Leitura cancelada'));
