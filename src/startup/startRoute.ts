import type { MainStackParams } from '@/navigation/routes';

type RouteTo<Name extends keyof MainStackParams> = { name: Name; params?: MainStackParams[Name] };

/** The screens on which a start can end. */
export type StartRoute =
  | RouteTo<'TabOutlet'>
  | RouteTo<'CrlvOffline'>
  | RouteTo<'ValueProposition'>
  | RouteTo<'RefactoredOnboarding'>
  | RouteTo<'LoginPhone'>;
