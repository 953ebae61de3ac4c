import { useEffect } from 'react';

import { forgetWish, openByItself } from '@/components/drawers/openByItself';
import { openRoute } from '@/hooks/navigation/openRoute';
import { refusedUser } from '@/hooks/signUp/unsavedUser';
import { usePersonState } from '@/platform/personState';

const WISH = 'AskAgainForName';

/**
 * If the services have refused the person's name or e-mail, this opens that step again. It waits until nothing else is
 * open.
 */
export const AskAgainForName = () => {
  const refused = usePersonState(refusedUser);

  useEffect(() => {
    if (!refused) return undefined;
    openByItself(WISH, { open: () => openRoute('NameAndEmailSubscription') });
    return () => forgetWish(WISH);
  }, [refused]);

  return null;
};
