import { useRoute } from '@react-navigation/native';

import type { MainRoute, MainStackParams } from '@/navigation/routes';

/** The screen's params. After a link or a reload, all of them may be missing. */
export const useParams = <Route extends MainRoute>() =>
  (useRoute().params ?? {}) as Partial<NonNullable<MainStackParams[Route]>>;
