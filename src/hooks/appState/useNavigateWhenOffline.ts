import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { MainRoute } from '@/navigation/routes';
import { onConnectionChange } from '@/platform/network';

/** Who is showing a document there goes on with that. */
const DOCUMENTS: string[] = [
  'CrlvDocumentsViewer',
  'CrlvExpandScreen',
  'CrlvPdfViewer',
  'ExpandPdf',
] satisfies MainRoute[];

/**
 * Opens them once: who has one of them in sight keeps it there while the connection comes and goes. Says whether they are
 * open now.
 */
export const useOpenKeptDocuments = () => {
  const navigation = useNavigation();
  return () => {
    const routes = navigation.getState()?.routes ?? [];
    if (DOCUMENTS.includes(routes.at(-1)?.name ?? '')) return false;
    if (!routes.some(({ name }) => name === 'CrlvOffline')) navigation.navigate('CrlvOffline');
    return true;
  };
};

/** Shows the documents that the device holds when the connection goes. Their screen leads back when it returns. */
export const useNavigateWhenOffline = () => {
  const openKeptDocuments = useOpenKeptDocuments();
  const isDue = useRef(false);

  const report = useEffectEvent((isConnected: boolean) => {
    isDue.current = !isConnected && !openKeptDocuments();
  });
  useEffect(() => onConnectionChange((isConnected) => report(isConnected)), []);

  // Who had a document open then hears of it once that is closed.
  const tellNow = useEffectEvent(() => void openKeptDocuments());
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused || !isDue.current) return;
    isDue.current = false;
    tellNow();
  }, [isFocused]);
};
