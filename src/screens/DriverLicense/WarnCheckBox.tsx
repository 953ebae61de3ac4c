import { useEffect, useState } from 'react';

import { sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import { CheckBox } from '@/design-system';
import { useUser } from '@/hooks/user/useUser';
import { asyncStore } from '@/platform/asyncStore';
import { updateCheckBox } from '@/store/driverLicense/actions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** The person's wish to be told about something later. It is only stored on the device and reported to the analytics. */
export const useStoredWish = (key: string) => {
  const turns = useAppSelector(({ driverLicense }) => driverLicense.isWarnCheckBoxSelected);
  const [isWished, setWished] = useState(false);

  useEffect(() => {
    void asyncStore.get(key).then(
      (kept) => setWished(kept === 'true'),
      () => undefined,
    );
    // oxlint-disable-next-line react/exhaustive-effect-dependencies -- another check box may have changed the stored wish
  }, [key, turns]);

  const change = async () => {
    setWished(!isWished);
    await asyncStore.set(key, JSON.stringify(!isWished)).catch(() => undefined);
    return !isWished;
  };

  return { isWished, change };
};

/** A checkbox: the person wants to know when the licence's data are available again. */
export const WarnCheckBox = ({ label }: { label: string }) => {
  const dispatch = useAppDispatch();
  const { blockedFeatures } = useUser().data.user;
  const { isWished, change } = useStoredWish('keepMeInformedCNH');

  const press = async () => {
    const isNowWished = await change();
    dispatch(updateCheckBox());
    if (!isNowWished) return;
    const userType = blockedFeatures?.CNH_MAINTENANCE ? 'Com CNH' : 'Sem CNH';
    sendEventAndBraze('CLICOU_EM_MANTER_ME_INFORMADO', { TIPO_DE_USUARIO: userType });
    sendEventFirebase('app_cnh_click', { identifier: 'manterInformado', target: 'button', userType });
  };

  return <CheckBox aria-label={label} isChecked={isWished} onPress={press} />;
};
