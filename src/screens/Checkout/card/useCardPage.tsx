import { useState } from 'react';

import { WAITS } from '@/api/waits';
import { withinTime } from '@/utils/withinTime';

import { beginEncryption, CardFailure, PAGE_FAILED } from './cardEncryption';
import { CardFrame } from './CardFrame';
import type { CardToEncrypt } from './cardMessages';
import { getPaymentWebview } from './cardPage';

/** Encrypts cards in a page of its own, which exists only during that time. The caller must draw `page`. */
export const useCardPage = () => {
  const [talk, setTalk] = useState<ReturnType<typeof beginEncryption>>();

  const encryptCards = async (cards: CardToEncrypt[], uf: string) => {
    const begun = beginEncryption(cards, uf);
    setTalk(begun);
    try {
      return await withinTime(begun.encrypted, WAITS.cardPage);
    } catch (error) {
      throw error instanceof CardFailure ? error : new CardFailure(PAGE_FAILED);
    } finally {
      setTalk(undefined);
    }
  };

  return { encryptCards, page: talk && <CardFrame html={getPaymentWebview()} onMessage={talk.hear} /> };
};
