import { useRoute } from '@react-navigation/native';

import type { MainRoute, MainStackParams } from '@/navigation/routes';

/** What the screen was opened with. A link or a reload may bring it without any of that. */
export const useParams = <Route extends MainRoute>() =>
  (useRoute().params ?? {}) as Partial<NonNullable<MainStackParams[Route]>>;
