import { withinTime } from '@/utils/withinTime';

const LONGEST_WAIT = 5000;

/**
 * A page that was opened before a new version may ask for files that are gone. If an import failed for that reason, this
 * reloads the page at its address, once for each file. Returns whether the page is reloading. `mayLeave` can prevent it.
 */
export const loadNewVersion = async (error: unknown, mayLeave = () => true) => {
  const file = (error as { request?: string }).request;
  if (!file || sessionStorage.getItem(file) || !(await isGone(file)) || !mayLeave()) return false;
  sessionStorage.setItem(file, 'GONE');
  location.reload();
  return true;
};

const isGone = async (file: string) => {
  try {
    return (await withinTime(fetch(file, { method: 'HEAD', cache: 'no-store' }), LONGEST_WAIT)).status === 404;
  } catch {
    return false;
  }
};
