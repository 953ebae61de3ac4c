import { reportError } from '@/platform/crashReporter';
import { getOpeningLink } from '@/platform/links';
import { store } from '@/store/store';
import { setDeepLink } from '@/store/ui/ui';
import { withinTime } from '@/utils/withinTime';

const LONGEST_READ = 1000;

/** Keeps the link that opened the app until the person is where the app can follow it. Each link counts once. */
export const keepOpeningLink = async () => {
  if (isKept) return;
  isKept = true;
  try {
    store.dispatch(setDeepLink((await withinTime(getOpeningLink(), LONGEST_READ)) ?? null));
  } catch (error) {
    reportError('Erro ao ler o link de abertura', error);
  }
};

let isKept = false;
