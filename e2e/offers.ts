import type { Page } from '@playwright/test';

import type { Backend } from '../backend/backend.ts';
import { makeToken } from '../backend/signedIn.ts';
import { loanAnswers } from '../test/loanAnswers.ts';
import { PHONE, signIn } from './journey.ts';

/** Opens the offers of all lenders, for a person who has simulated a loan before. */
export const openOffers = async (page: Page, backend: Backend, professionalStatus = 'ASSALARIADO') => {
  await signIn(page, backend, 'EMP1A29');
  const answers = loanAnswers(backend.db.users[PHONE]!.vehicleIds[0]!);
  await page.request.post(new URL('/refi-service/v4/simulation', page.url()).href, {
    headers: { authorization: `Bearer ${makeToken('maria')}` },
    data: { ...answers, user: { ...answers.user, professionalStatus } },
  });
  backend.settle();
  await page.goto(new URL('/MultiRefiStack/MultiRefiQuotations', page.url()).href);
};
