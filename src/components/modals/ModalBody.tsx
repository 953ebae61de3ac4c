import { StyleSheet, View, type ViewProps } from 'react-native';

/** The dimmed layer around the card of an older dialog. */
export const ModalBody = ({ style, ...view }: ViewProps) => <View {...view} style={[styles.body, style]} />;

const styles = StyleSheet.create({
  body: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 20,
    borderRadius: 4,
    backgroundColor: 'rgba(22, 23, 27, 0.2)',
  },
});
