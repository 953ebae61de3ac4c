import { useEffect, useEffectEvent, useState } from 'react';

import { logEvent } from '@/analytics/analytics';
import { useDrawersManager } from '@/components/drawers/drawersManager';
import { HighlightedText } from '@/components/texts/HighlightedText';
import { Button, Typography } from '@/design-system';
import { markCommunicationAsRead, useCommunications } from '@/hooks/communication/useCommunications';
import { reportError } from '@/platform/crashReporter';
import { openAddress } from '@/platform/openAddress';

import { CommunicationCard, HIGHLIGHT } from './CommunicationCard';

export const CommunicationDrawer = () => {
  const { closeDrawer } = useDrawersManager();
  const { data } = useCommunications();
  // Showing it marks it as read, which brings the next one: this one stays until the drawer closes.
  const [communication] = useState(data);
  const { id, title, description, subtitle, cardDescription, cardSubtitle, buttonText, buttonLink } = communication;

  const onOpen = useEffectEvent(() => {
    logEvent('CONVERSAO_VISUALIZOU_DRAWER_VIA_BRAZE', { DRAWER_LOW_CODE: communication.viewEventProperty ?? '' });
    // Where that fails it stays new, and shows again another time.
    if (id) markCommunicationAsRead(id).catch(() => undefined);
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
