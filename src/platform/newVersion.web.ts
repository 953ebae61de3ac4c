import { withinTime } from '@/utils/withinTime';

const LONGEST_WAIT = 5000;

/**
 * A page that was opened before a new version was put up asks for files that are gone. Where that is why an import failed,
 * the page is loaded anew at its address, once for each file: the answer says whether that is under way. `mayLeave` has the
 * last word.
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
