import { useEffect, useState } from 'react';

import { type AppUpdate, settingsApi } from '@/api/settings/settingsApi';
import { ShouldUpdateAppModal } from '@/components/feedback/ShouldUpdateAppModal';

import { finishStart } from './afterFirstScreen';

/** What comes once the first screen stands: the question whether this version is too old, and the start's other tasks. */
export const Afterwards = () => {
  const [update, setUpdate] = useState<AppUpdate>({});

  useEffect(() => {
    // A check that fails keeps nobody from the app.
    settingsApi.checkAppUpdate({ useCase: 'APP' }).then(
      ({ data }) => setUpdate(data),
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
