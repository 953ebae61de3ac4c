import { lazy, Suspense } from 'react';
import { Text, View } from 'react-native';

/** Parts of the app that are measured alone. The page's address names one. */
const pieces: Record<string, React.ComponentType> = {
  '#drawing': lazy(async () => ({ default: (await import('./Drawing')).Drawing })),
  '#selecting': lazy(async () => ({ default: (await import('./DebitsSelection')).DebitsSelection })),
  '#typing': lazy(async () => ({ default: (await import('./TypingForm')).TypingForm })),
};

/** The app is compared with this: one empty screen on the same framework. */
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
