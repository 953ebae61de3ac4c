import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { reportError } from '@/platform/crashReporter';
import { fileCopies } from '@/platform/fileCopies';
import type { PickedFile } from '@/platform/pickFile';

export type DocumentState = {
  file?: PickedFile;
  /** "sent" stays with the file that was sent. */
  status?: 'sending' | 'sent' | 'failed';
};

/** A file, and what a service takes of it. */
export type ReadDocument = PickedFile & { base64: string };

type States<Slot extends string> = Partial<Record<Slot, DocumentState>>;

/** The documents that a service waits for, one file each. The app's copies of them go once they are sent, or left. */
export const useDocuments = <Slot extends string>(slots: readonly Slot[]) => {
  const [documents, setDocuments] = useState<States<Slot>>({});
  const [isSending, setSending] = useState(false);
  const isBusy = useRef(false);

  const set = (slot: Slot, state?: DocumentState) => setDocuments((all) => ({ ...all, [slot]: state }));

  const dropAll = useEffectEvent(() => {
    for (const slot of slots) drop(documents[slot]);
  });
  useEffect(() => () => dropAll(), []);

  /** One send at a time, however often it is pressed. */
  const once = async (send: () => Promise<void>) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setSending(true);
    try {
      await send();
    } finally {
      isBusy.current = false;
      setSending(false);
    }
  };

  return {
    documents,
    isSending,
    /** Every document has a file. */
    isComplete: slots.every((slot) => documents[slot]?.file),
    attach: (slot: Slot, file: PickedFile) => {
      drop(documents[slot]);
      set(slot, { file });
    },
    remove: (slot: Slot) => {
      drop(documents[slot]);
      set(slot);
    },

    /** Sends each document by itself, but for those that have arrived. `onDone` runs once all have. */
    sendEach: (sendOne: (slot: Slot, document: ReadDocument) => Promise<unknown>, onDone: () => unknown) =>
      once(async () => {
        const results = await Promise.all(
          slots.map(async (slot) => {
            const { file, status } = documents[slot] ?? {};
            if (status === 'sent') return true;
            if (!file) return false;
            set(slot, { file, status: 'sending' });
            const isSent = await read(file)
              .then((document) => sendOne(slot, document))
              .then(() => true, told(`Erro ao enviar o documento ${slot}`));
            set(slot, { file, status: isSent ? 'sent' : 'failed' });
            return isSent;
          }),
        );
        if (results.every(Boolean)) await onDone();
      }),

    /** Sends all of them in one request. What goes wrong is the caller's to tell. */
    sendTogether: (sendAll: (read: Record<Slot, ReadDocument>) => Promise<unknown>) =>
      once(async () => {
        const contents = {} as Record<Slot, ReadDocument>;
        for (const slot of slots) {
          // oxlint-disable-next-line no-await-in-loop -- a phone's memory holds one file more at a time
          contents[slot] = await read(documents[slot]!.file!);
        }
        await sendAll(contents);
      }),
  };
};

const read = async (file: PickedFile): Promise<ReadDocument> => ({
  ...file,
  base64: await fileCopies.readBase64(file.uri),
});

const told = (place: string) => (error: unknown) => {
  reportError(place, error);
  return false;
};

const drop = (document?: DocumentState) => {
  if (!document?.file) return;
  try {
    fileCopies.remove(document.file.uri);
  } catch (error) {
    reportError('Erro ao apagar a cópia de um arquivo', error);
  }
};
