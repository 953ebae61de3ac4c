import { type ComponentRef, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';

export type CardFrameProps = {
  html: string;
  /** Gets each message with the way to answer it. */
  onMessage: (text: string, send: (text: string) => void) => void;
};

/** Runs the card page where nobody sees it. */
export const CardFrame = ({ html, onMessage }: CardFrameProps) => {
  const page = useRef<ComponentRef<typeof WebView>>(null);
  return (
    <View style={styles.hidden} aria-hidden importantForAccessibility="no-hide-descendants">
      <WebView
        ref={page}
        source={{ html }}
        originWhitelist={['*']}
        // It leads nowhere, and leaves nothing behind.
        onShouldStartLoadWithRequest={({ url }) => !/^https?:/i.test(url)}
        incognito
        onMessage={({ nativeEvent }) => onMessage(nativeEvent.data, (text) => page.current?.postMessage(text))}
      />
    </View>
  );
};

/** One without any size may not run at all. */
const styles = StyleSheet.create({ hidden: { position: 'absolute', width: 1, height: 1, opacity: 0 } });
