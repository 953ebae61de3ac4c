import type { MainStackParams } from '@/navigation/routes';

type RouteTo<Name extends keyof MainStackParams> = { name: Name; params?: MainStackParams[Name] };

/** Where a start can end. */
export type StartRoute =
  | RouteTo<'TabOutlet'>
  | RouteTo<'CrlvOffline'>
  | RouteTo<'ValueProposition'>
  | RouteTo<'RefactoredOnboarding'>
  | RouteTo<'LoginPhone'>;
