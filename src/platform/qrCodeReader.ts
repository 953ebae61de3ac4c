import { personState } from './personState';

type Reading = { read: (binBase64: string) => void; fail: (error: Error) => void };

/** The reading that the app waits for, and shows the camera for. */
export const openReading = personState<Reading | undefined>(() => undefined);

/** The person closed the camera: nothing has failed. */
export class ReadingCancelled extends Error {}

export const QrCodeReaderModule = {
  /** Reads one code, and gives its raw bytes as Base64: as a text, a binary code would be spoiled. */
  showQrReader: () =>
    new Promise<string>((resolve, reject) => {
      cancelReading();
      // The camera may tell more than once, and late: only its own reading ends by that.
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
