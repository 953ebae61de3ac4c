import { findFocusedRoute, type NavigationState, useNavigation, useNavigationState } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { MainRoute, SuhaiStackParams } from '@/navigation/routes';
import { onConnectionChange } from '@/platform/network';

/** On these screens, the person is looking at a document, and the app doesn't interrupt that. */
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
 * Opens the documents that are stored on the device, once. If the person is looking at a document, that stays, even if the
 * connection comes and goes. Returns true if the stored documents are open now.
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

/** Opens the documents on the device when the connection is lost. Their screen goes back when the connection returns. */
export const useNavigateWhenOffline = () => {
  const openKeptDocuments = useOpenKeptDocuments();
  const isDue = useRef(false);

  const report = useEffectEvent((isConnected: boolean) => {
    isDue.current = !isConnected && !openKeptDocuments();
  });
  useEffect(() => onConnectionChange((isConnected) => report(isConnected)), []);

  // If the person was looking at a document, the stored documents open after they close it.
  const tellNow = useEffectEvent(() => void openKeptDocuments());
  const isShowing = useNavigationState(isShowingDocument);
  useEffect(() => {
    if (isShowing || !isDue.current) return;
    isDue.current = false;
    tellNow();
  }, [isShowing]);
};
