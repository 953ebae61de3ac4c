import { useEffect, useEffectEvent, useState } from 'react';

import { logEvent } from '@/analytics/analytics';
import { drawersManager } from '@/components/drawers/drawersManager';
import { HighlightedText } from '@/components/texts/HighlightedText';
import { Button, Typography } from '@/design-system';
import { markCommunicationAsRead, useCommunications } from '@/hooks/communication/useCommunications';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { reportError } from '@/platform/crashReporter';
import { openAddress } from '@/platform/openAddress';
import { personState, usePersonState } from '@/platform/personState';

import { CommunicationCard, HIGHLIGHT } from './CommunicationCard';

/** The communications that have been shown, even if the service couldn't save that. */
const shown = personState((): { ids: string[] } => ({ ids: [] }));

export const useCommunicationRules = () => {
  const isSwitchedOn = useTestABConfig().featureFlagDrawerLowCode === true;
  const { id, screens = OTHER_SCREENS } = useCommunications(isSwitchedOn).data;
  const { ids } = usePersonState(shown);
  return { shouldShowCommunication: isSwitchedOn && Boolean(id) && !ids.includes(id!), screens };
};

const OTHER_SCREENS = ['Other'];

export const CommunicationDrawer = () => {
  const { closeDrawer } = drawersManager;
  const { data } = useCommunications();
  // When it shows, it is marked as read, and the next one loads. This one must stay until the drawer closes.
  const [communication] = useState(data);
  const { id, title, description, subtitle, cardDescription, cardSubtitle, buttonText, buttonLink } = communication;

  const onOpen = useEffectEvent(() => {
    logEvent('CONVERSAO_VISUALIZOU_DRAWER_VIA_BRAZE', { DRAWER_LOW_CODE: communication.viewEventProperty ?? '' });
    if (!id) return;
    shown.change({ ids: [...shown.get().ids, id] });
    // If this fails, the communication shows again at the app's next start.
    markCommunicationAsRead(id).catch(() => undefined);
  });
  useEffect(() => onOpen(), []);

  const followLink = () => {
    logEvent('CONVERSAO_CLICOU_DRAWER_VIA_BRAZE', { DRAWER_LOW_CODE: communication.actionEventProperty ?? '' });
    closeDrawer();
    if (buttonLink) openAddress(buttonLink).catch((error) => reportError('Erro ao abrir o link do comunicado', error));
  };

  return (
    <>
      {title ? (
        <Typography type="subtitle1" role="heading" mb="16px">
          {title}
        </Typography>
      ) : null}
      {description ? (
        <HighlightedText
          text={description}
          marker={HIGHLIGHT}
          highlight={communication.descriptionHighlight?.[0]}
          mb="16px"
        />
      ) : null}
      {subtitle ? (
        <Typography type="subtitle2" mb="16px">
          {subtitle}
        </Typography>
      ) : null}
      {cardDescription && cardSubtitle ? <CommunicationCard {...communication} onPress={followLink} /> : null}
      {buttonText ? <Button contained text={buttonText} onPress={followLink} mb="16px" /> : null}
    </>
  );
};
