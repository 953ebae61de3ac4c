import { useEffect, useState } from 'react';

import { queryClient } from '@/api/queryClient';
import type { AppUpdate } from '@/api/settings/settingsApi';
import { openByItself } from '@/components/drawers/openByItself';
import { ShouldUpdateAppModal } from '@/components/feedback/ShouldUpdateAppModal';
import { appVersionQuery } from '@/hooks/config/useAppVersion';

import { finishStart } from './afterFirstScreen';

/** What comes once the first screen stands: the question whether this version is too old, and the start's other tasks. */
export const Afterwards = () => {
  const [update, setUpdate] = useState<AppUpdate>({});

  useEffect(() => {
    // A check that fails keeps nobody from the app.
    queryClient.fetchQuery(appVersionQuery()).then(
      (answer) => answer.action && openByItself('AppUpdate', { open: () => setUpdate(answer) }),
      () => undefined,
    );
    void finishStart();
  }, []);

  return (
    <ShouldUpdateAppModal
      isVisible={Boolean(update.action && update.text)}
      text={update.text}
      action={update.action}
      handleCloseModal={() => setUpdate({})}
    />
  );
};
