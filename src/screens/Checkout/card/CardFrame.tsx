import { type ComponentRef, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';

export type CardFrameProps = {
  html: string;
  /** Called with each message and a function to answer it. */
  onMessage: (text: string, send: (text: string) => void) => void;
};

/** Runs the card page invisibly. */
export const CardFrame = ({ html, onMessage }: CardFrameProps) => {
  const page = useRef<ComponentRef<typeof WebView>>(null);
  return (
    <View style={styles.hidden} aria-hidden importantForAccessibility="no-hide-descendants">
      <WebView
        ref={page}
        source={{ html }}
        originWhitelist={['*']}
        // The page can't open other pages, and stores nothing.
        onShouldStartLoadWithRequest={({ url }) => !/^https?:/i.test(url)}
        incognito
        onMessage={({ nativeEvent }) => onMessage(nativeEvent.data, (text) => page.current?.postMessage(text))}
      />
    </View>
  );
};

/** A page without any size may not run at all. */
const styles = StyleSheet.create({ hidden: { position: 'absolute', width: 1, height: 1, opacity: 0 } });
