import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { onConnectionChange } from '@/platform/network';

/** Opens them once: who has one of them in sight keeps it there while the connection comes and goes. */
export const useOpenKeptDocuments = () => {
  const navigation = useNavigation();
  return () => {
    const isOpen = navigation.getState()?.routes.some(({ name }) => name === 'CrlvOffline');
    if (!isOpen) navigation.navigate('CrlvOffline');
  };
};

/** Shows the documents that the device holds when the connection goes. Their screen leads back when it returns. */
export const useNavigateWhenOffline = () => {
  const openKeptDocuments = useOpenKeptDocuments();

  const report = useEffectEvent((isConnected: boolean) => {
    if (!isConnected) openKeptDocuments();
  });
  useEffect(() => onConnectionChange((isConnected) => report(isConnected)), []);
};
