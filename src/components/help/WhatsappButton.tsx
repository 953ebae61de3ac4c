import type { ComponentProps } from 'react';

import { Button } from '@/design-system';
import { useConfig } from '@/hooks/config/useRemoteConfig';

import { type ChatRequest, handleWhatsAppClick } from './handleWhatsAppClick';

type WhatsappButtonProps = Omit<ComponentProps<typeof Button>, 'text'> &
  Omit<ChatRequest, 'url'> & {
    /** The remote value with the chat's address. Without an address, there is no button. */
    remoteConfigKey: 'orderUrl' | 'assistUrl' | 'multiInsuranceWhatsappUrl';
    label?: string;
  };

export const WhatsappButton = ({
  remoteConfigKey,
  label = 'Chama o Tarvio no Whats!',
  text,
  sourceScreen,
  amplitudeEventName,
  amplitudeEventProperties,
  ...button
}: WhatsappButtonProps) => {
  const url = useConfig(remoteConfigKey);
  if (!url) return null;

  const openChat = () => handleWhatsAppClick({ url, text, sourceScreen, amplitudeEventName, amplitudeEventProperties });
  return <Button type="primary" icon="Whatsapp" text={label} onPress={openChat} {...button} />;
};
