import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { reportError } from '@/platform/crashReporter';
import { fileCopies } from '@/platform/fileCopies';
import type { PickedFile } from '@/platform/pickFile';

export type DocumentState = {
  file?: PickedFile;
  /** With "sent", `file` is the file that was sent. */
  status?: 'sending' | 'sent' | 'failed';
};

/** A file with its content. */
export type ReadDocument = PickedFile & { base64: string };

type States<Slot extends string> = Partial<Record<Slot, DocumentState>>;

/**
 * The documents that a service waits for, one file each. The app deletes its copies once they are sent, or when the person
 * leaves.
 */
export const useDocuments = <Slot extends string>(slots: readonly Slot[]) => {
  const [documents, setDocuments] = useState<States<Slot>>({});
  const [isSending, setSending] = useState(false);
  const running = useRef<AbortController>(undefined);

  const set = (slot: Slot, state?: DocumentState) => setDocuments((all) => ({ ...all, [slot]: state }));

  const dropAll = useEffectEvent(() => {
    for (const slot of slots) drop(documents[slot]);
  });
  useEffect(() => () => dropAll(), []);

  const rest = () => {
    running.current = undefined;
    setSending(false);
  };

  /** Only one send at a time, however often the person presses the button. */
  const once = async (send: (signal: AbortSignal) => Promise<void>) => {
    if (running.current) return;
    const run = new AbortController();
    running.current = run;
    setSending(true);
    try {
      await send(run.signal);
    } finally {
      if (running.current === run) rest();
    }
  };

  return {
    documents,
    isSending,
    /** True if every document has a file. */
    isComplete: slots.every((slot) => documents[slot]?.file),
    attach: (slot: Slot, file: PickedFile) => {
      drop(documents[slot]);
      set(slot, { file });
    },
    remove: (slot: Slot) => {
      drop(documents[slot]);
      set(slot);
    },

    /** Stops the current send. The files stay attached, and late answers are ignored. */
    cancel: () => {
      running.current?.abort();
      rest();
      for (const slot of slots) {
        const { file, status } = documents[slot] ?? {};
        if (status === 'sending') set(slot, { file });
      }
    },

    /**
     * Sends each document separately, and skips those that have arrived. `onDone` runs once all have arrived. If an answer
     * gets lost, the service refuses the same document later. Then only `find` can tell that it has arrived.
     */
    sendEach: <Found>(
      sendOne: (slot: Slot, document: ReadDocument, signal: AbortSignal) => Promise<unknown>,
      onDone: (found?: Found) => unknown,
      find?: () => Promise<Found | undefined>,
    ) =>
      once(async (signal) => {
        const results = await Promise.all(
          slots.map(async (slot) => {
            const { file, status } = documents[slot] ?? {};
            if (status === 'sent') return true;
            if (!file) return false;
            set(slot, { file, status: 'sending' });
            const isSent = await read(file)
              .then((document) => sendOne(slot, document, signal))
              .then(
                () => true,
                (error: unknown) => {
                  if (!signal.aborted) reportError(`Erro ao enviar o documento ${slot}`, error);
                  return false;
                },
              );
            if (!signal.aborted) set(slot, { file, status: isSent ? 'sent' : 'failed' });
            return isSent;
          }),
        );
        const areSent = results.every(Boolean);
        const found = areSent || signal.aborted ? undefined : await find?.().catch(() => undefined);
        if ((areSent || found) && !signal.aborted) await onDone(found);
      }),

    /** Sends all documents in one request. The caller reports an error. */
    sendTogether: (sendAll: (read: Record<Slot, ReadDocument>, signal: AbortSignal) => Promise<unknown>) =>
      once(async (signal) => {
        const contents = {} as Record<Slot, ReadDocument>;
        for (const slot of slots) {
          // oxlint-disable-next-line no-await-in-loop -- a phone's memory holds one file more at a time
          contents[slot] = await read(documents[slot]!.file!);
        }
        await sendAll(contents, signal);
      }),
  };
};

const read = async (file: PickedFile): Promise<ReadDocument> => ({
  ...file,
  base64: await fileCopies.readBase64(file.uri),
});

const drop = (document?: DocumentState) => dropFile(document?.file);

export const dropFile = (file?: PickedFile) => {
  if (!file) return;
  try {
    fileCopies.remove(file.uri);
  } catch (error) {
    reportError('Erro ao apagar a cópia de um arquivo', error);
  }
};
