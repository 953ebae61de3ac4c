import { sendEventBraze, setEventProvidersProperty } from '@/analytics/analytics';
import { reportError } from '@/platform/crashReporter';
import { requestTrackingConsent } from '@/platform/trackingConsent';

/** On an iPhone's first start, the question shows over the launch picture. The start doesn't wait for the answer. */
export const askForTracking = () => (asked ??= ask());

let asked: Promise<void> | undefined;

const ask = async () => {
  try {
    const answer = await requestTrackingConsent();
    if (!answer) return;
    setEventProvidersProperty('IOS_TRANSPARENCY', answer);
    sendEventBraze('VISUALIZOU_IOS_TRANSPARENCY_REQUEST', { IOS_TRANSPARENCY: answer });
  } catch (error) {
    reportError('Erro ao pedir o consentimento de rastreamento', error);
  }
};
