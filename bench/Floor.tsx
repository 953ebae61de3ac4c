import { lazy, Suspense } from 'react';
import { Text, View } from 'react-native';

/** Pieces of the app that are measured alone, by the page's address. */
const pieces: Record<string, React.ComponentType> = {
  '#drawing': lazy(async () => ({ default: (await import('./Drawing')).Drawing })),
  '#selecting': lazy(async () => ({ default: (await import('./DebitsSelection')).DebitsSelection })),
  '#typing': lazy(async () => ({ default: (await import('./TypingForm')).TypingForm })),
};

/** What the app is measured against: one empty screen on the same framework. */
export const App = () => {
  const Piece = pieces[location.hash];
  return Piece ? (
    <Suspense>
      <Piece />
    </Suspense>
  ) : (
    <View>
      <Text>Pronto</Text>
    </View>
  );
};
