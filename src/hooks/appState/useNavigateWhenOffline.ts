import { findFocusedRoute, type NavigationState, useNavigation, useNavigationState } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { MainRoute, SuhaiStackParams } from '@/navigation/routes';
import { onConnectionChange } from '@/platform/network';

/** Who is showing a document there goes on with that. */
const DOCUMENTS: string[] = [
  'CrlvDocumentsViewer',
  'CrlvExpandScreen',
  'CrlvPdfViewer',
  'ExpandPdf',
  'OrderReceiptDetails',
  'PolicyPdfSuhai',
] satisfies (MainRoute | keyof SuhaiStackParams | 'OrderReceiptDetails')[];

const isShowingDocument = (state?: NavigationState) =>
  DOCUMENTS.includes((state && findFocusedRoute(state)?.name) ?? '');

/**
 * Opens them once: who has one of them in sight keeps it there while the connection comes and goes. Says whether they are
 * open now.
 */
export const useOpenKeptDocuments = () => {
  const navigation = useNavigation();
  return () => {
    const state = navigation.getState();
    if (isShowingDocument(state)) return false;
    if (!state?.routes.some(({ name }) => name === 'CrlvOffline')) navigation.navigate('CrlvOffline');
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
  const isShowing = useNavigationState(isShowingDocument);
  useEffect(() => {
    if (isShowing || !isDue.current) return;
    isDue.current = false;
    tellNow();
  }, [isShowing]);
};
