import { useEffect, useState } from 'react';

import { queryClient } from '@/api/queryClient';
import type { AppUpdate } from '@/api/settings/settingsApi';
import { openByItself } from '@/components/drawers/openByItself';
import { ShouldUpdateAppModal } from '@/components/feedback/ShouldUpdateAppModal';
import { appVersionQuery } from '@/hooks/config/useAppVersion';

import { finishStart } from './afterFirstScreen';
import { LostDeletion } from './LostDeletion';
import { onReturn } from './onReturn';

/**
 * What runs after the first screen is there: the check whether this version is too old, the result of an account deletion,
 * and the start's other tasks.
 */
export const Afterwards = () => {
  const [update, setUpdate] = useState<AppUpdate>({});

  useEffect(() => {
    let isChecked = false;
    const check = async () => {
      if (isChecked) return;
      // If the check fails, people can still use the app. It runs again when the connection or the person comes back.
      const answer = await queryClient.fetchQuery(appVersionQuery()).catch(() => undefined);
      if (!answer || isChecked) return;
      isChecked = true;
      if (answer.action) openByItself('AppUpdate', { open: () => setUpdate(answer) });
    };
    void check();
    void finishStart();
    return onReturn(() => void check());
  }, []);

  return (
    <>
      <ShouldUpdateAppModal
        isVisible={Boolean(update.action && update.text)}
        text={update.text}
        action={update.action}
        handleCloseModal={() => setUpdate({})}
      />
      <LostDeletion />
    </>
  );
};
