import { Text, View } from 'react-native';

/** What the app is measured against: one empty screen on the same framework. */
export const App = () => (
  <View>
    <Text>Pronto</Text>
  </View>
);
