import type { Thunk } from '@/store/store';

export type MessageHandler = (message: {
  /** Whom or what the message is about, as its topic names it. */
  identifier: string;
  messageData: Record<string, string | undefined>;
}) => Thunk<void>;

/** Messages come from outside: what they hold is looked at before it is believed. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
