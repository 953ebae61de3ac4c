import { useEffect } from 'react';

import { forgetWish, openByItself } from '@/components/drawers/openByItself';
import { openRoute } from '@/hooks/navigation/openRoute';
import { refusedUser } from '@/hooks/signUp/unsavedUser';
import { usePersonState } from '@/platform/personState';

const WISH = 'AskAgainForName';

/** Takes somebody whose name or e-mail the services have refused back to that step, as soon as nothing else is open. */
export const AskAgainForName = () => {
  const refused = usePersonState(refusedUser);

  useEffect(() => {
    if (!refused) return undefined;
    openByItself(WISH, { open: () => openRoute('NameAndEmailSubscription') });
    return () => forgetWish(WISH);
  }, [refused]);

  return null;
};
