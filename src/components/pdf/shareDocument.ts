import { showToast } from '@/components/toast/showToast';
import { reportError } from '@/platform/crashReporter';
import { sharePdf } from '@/platform/pdf/sharePdf';

/** Lets the person send a PDF to another app, or save it with a name. If that fails, a message says so. */
export const shareDocument = (source: string, name: string, onFailure?: () => void) =>
  sharePdf(source, name).catch((error) => {
    reportError('Erro ao compartilhar um documento', error);
    showToast('error', 'Não conseguimos compartilhar o documento. Tente de novo.');
    onFailure?.();
  });
