/*
 * Shows an alert in place of missing points and remembers the answer on the device. The stored
 * value has three states: undefined means not answered, false means closed, and true means that
 * the person wants to be told. Both ways out go through the same function, which writes the store
 * and the state together, so the alert disappears at once and stays away after a restart.
 */
import { useEffect, useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { Alert, Box, CheckBox, Row, Typography } from '@/design-system';
import { MMKVDriversLicenseKeys, useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import { getMMKVInstance } from '@/platform/fastStore';
import { hasPoints } from '@/utils/driversLicense';

const WISH = 'Me avise quando estiver de volta';

/** Says that the traffic department doesn't send the points now. It shows until the person has answered it once. */
export const PointsAlert = () => {
  const { cpf, points } = useDriverLicense().data;
  const [answer, setAnswer] = useState(() => getMMKVInstance().getBoolean(MMKVDriversLicenseKeys.scoreAlertCheck));
  // Only undefined counts as unanswered. A plain test for falsiness would bring the alert back for
  // people who closed it, because their answer is false. The CPF and the points object must also
  // be there, so the alert doesn't show before a licence is loaded.
  const isOpen = answer === undefined && Boolean(cpf && points) && !hasPoints(points?.total);

  useEffect(() => {
    if (isOpen) sendEvent('VISUALIZOU_ALERTA_SOBRE_FALTA_DE_PONTOS');
  }, [isOpen]);

  const close = (isWished: boolean) => {
    getMMKVInstance().set(MMKVDriversLicenseKeys.scoreAlertCheck, isWished);
    setAnswer(isWished);
  };

  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on each render.
  if (!isOpen) return null;
  return (
    <Box p="16px">
      <Alert
        isOpen
        type="ALERT"
        customIcon="Alerta"
        title="Obras na pista, motorista!"
        message="As informações da situação e os pontos da CNH estão indisponíveis no momento. Estamos acelerando para trazer para você!"
        onClose={() => {
          close(false);
          sendEvent('FECHOU_ALERTA_SOBRE_FALTA_DE_PONTOS');
        }}
      >
        <Row alignItems="center" mt="16px">
          <CheckBox
            aria-label={WISH}
            isChecked={false}
            onPress={() => {
              // The box is drawn unchecked all the time, since this press closes the alert and no
              // checked state is ever seen.
              close(true);
              sendEvent('CLICOU_EM_SER_AVISADO_SOBRE_PONTOS', { STATUS: true });
            }}
          />
          <Typography aria-hidden type="caption" ml="8px">
            {WISH}
          </Typography>
        </Row>
      </Alert>
    </Box>
  );
};
