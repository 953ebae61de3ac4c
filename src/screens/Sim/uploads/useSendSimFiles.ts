/*
 * Sends the files of one step and turns whatever goes wrong into a text for the page. The caller
 * passes in `sendTogether`, which supplies the read files and an abort signal. Then the order is
 * fixed: read the position, stop if cancelled or without a position, confirm, and send, the last
 * two inside `moveOn`. Failures end up in `problem`, while the returned boolean tells the caller
 * whether it may leave the page.
 */
import { useState } from 'react';
import { Platform } from 'react-native';

import { NotKnownYet } from '@/api/sendOrFind';
import { failureText } from '@/components/feedback/failureText';
import type { ReadDocument } from '@/components/uploads/useDocuments';
import { reportError } from '@/platform/crashReporter';
import { device } from '@/platform/device';
import { HttpError } from '@/platform/http';
import { readPosition } from '@/platform/position';
import { randomUUID } from '@/platform/randomId';

import { useMoveOn } from '../followUp/useMoveOn';
import { simClient, type SimFileInput, type SimFileType, type SimLoan } from '../simClient';
import type { SimSlot } from './SimUpload';

type Files = Record<SimFileType, ReadDocument>;
type SendAll = (files: Files, signal: AbortSignal) => Promise<void>;

/** Nothing was sent. Without a cause, the page itself explains why. */
class Unconfirmed extends Error {}

/**
 * Sends all files of a step in one request, with the device's data and location. `problem` has the error's text. `confirm`
 * checks right before that whether the files may be sent.
 */
export const useSendSimFiles = (
  proposal: SimLoan,
  slots: readonly SimSlot[],
  confirm: () => Promise<boolean> = async () => true,
) => {
  const { moveOn } = useMoveOn(proposal);
  const [problem, setProblem] = useState<string>();

  // Keeps two outcomes apart: a check that fails carries its error as `cause`, and a check that
  // answers false carries none. Only the first leads to a message in `send`.
  const confirmed = async () => {
    const isConfirmed = await confirm().catch((cause: unknown) => {
      throw new Unconfirmed('Nada foi enviado', { cause });
    });
    if (!isConfirmed) throw new Unconfirmed();
  };

  /** Returns true if everything has arrived and the person hasn't cancelled. */
  const send = async (sendTogether: (sendAll: SendAll) => Promise<void>) => {
    // `sendTogether` resolves without a value, so the callback reports its success and its signal
    // through these two variables.
    let isSent = false;
    let run: AbortSignal | undefined;
    setProblem(undefined);
    try {
      await sendTogether(async (files, signal) => {
        run = signal;
        const geoLocation = await readPosition().catch((error) => {
          reportError('Erro ao ler a posição', error);
          // Null marks a failed reading, so that the check below can tell it from a refused
          // permission, which gives another empty result and another text.
          return null;
        });
        // The person may cancel while the position is being read. Stopping here shows no message
        // and sends nothing.
        if (signal.aborted) return undefined;
        if (!geoLocation) return setProblem(geoLocation === null ? NO_POSITION : REFUSED_POSITION);
        const signature = { ...signatureOfDevice(), geoLocation };
        await moveOn(async () => {
          // Confirming comes after the slow reading of the position, so as little time as possible
          // lies between the check and the sending.
          await confirmed();
          return simClient.sendFiles({ ...entriesOf(proposal, slots, files), signature }, signal);
        });
        // A cancel during the sending leaves this false even if the request succeeded, so the page
        // stays open.
        isSent = !signal.aborted;
        return undefined;
      });
    } catch (error) {
      const failure = error instanceof Unconfirmed ? error.cause : error;
      // No message after a cancel, nor for an Unconfirmed without a cause, where `failure` is
      // undefined.
      if (failure && !run?.aborted) {
        reportError('Erro ao enviar arquivos ao SIM', failure);
        setProblem(textOf(failure));
      }
    }
    return isSent;
  };

  return { send, problem };
};

const REFUSED_POSITION =
  'Para enviar, permita nos ajustes do aparelho o acesso à sua localização precisa e tente de novo.';
const NO_POSITION = 'Não conseguimos saber onde você está. Ligue a localização do aparelho e tente de novo.';

const textOf = (error: unknown) => {
  if (error instanceof NotKnownYet) {
    return 'O Empréstimo SIM ainda não confirmou que recebeu os arquivos. Confira sua conexão: se o seu pedido não avançar em alguns minutos, envie de novo.';
  }
  if (error instanceof HttpError) return failureText(error);
  return 'Não conseguimos ler um dos arquivos. Exclua, anexe de novo e tente outra vez.';
};

const signatureOfDevice = () => ({
  OSMobile: Platform.OS,
  OSMobileVersion: Platform.Version ?? '',
  UUID: randomUUID(),
  mobileModel: device.model ?? Platform.OS,
});

/**
 * Expects a file for each slot, since a missing one would throw here. Photos get a fixed name such
 * as selfie_<cpf>.jpg, and chosen files fall back to the slot's type, as in CRLV_<cpf>.jpg, only
 * when they have no name.
 */
const entriesOf = (
  { cpf = '', externalId = '' }: SimLoan,
  slots: readonly SimSlot[],
  files: Files,
): Omit<SimFileInput, 'signature'> => ({
  proposalId: externalId,
  document: cpf,
  files: slots.map(({ type, photo }) => {
    const { base64: data, name } = files[type];
    return photo
      ? { data, type, fileName: `${photo.fileName}_${cpf}.jpg`, name: photo.name }
      : { data, type, fileName: name || `${type}_${cpf}.jpg`, name: name || type };
  }),
});
