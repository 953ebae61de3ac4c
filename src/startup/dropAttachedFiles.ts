import { reportError } from '@/platform/crashReporter';
import { fileCopies } from '@/platform/fileCopies';

// The app may have been closed before the files were sent.
fileCopies.clear().catch((error) => reportError('Erro ao apagar arquivos anexados', error));
