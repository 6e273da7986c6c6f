import { useState, type Ref } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { WebView, type WebViewProps } from 'react-native-webview';

/** Lies over the web view. */
const LoadFailure = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.failure}>
    <Text style={styles.text}>We couldn’t load this. Please try again.</Text>
    <Pressable accessibilityRole="button" style={styles.button} onPress={onRetry}>
      <Text style={styles.label}>TRY AGAIN</Text>
    </Pressable>
  </View>
);

/** A page that always ends its own process isn't loaded for ever. */
const MOST_RESTARTS = 5;

/**
 * A web view that loads from the start when the customer tries again, and when the system has ended its process: both
 * systems do so in the background when memory is short, and the view would stay blank.
 */
export function RestartingWebView({ ref, ...props }: WebViewProps & { ref?: Ref<WebView> }) {
  const [restarts, setRestarts] = useState(0);
  const restart = () => setRestarts((count) => count + 1);
  const restartEnded = () => restarts < MOST_RESTARTS && restart();
  return (
    <WebView
      {...props}
      key={restarts}
      ref={ref}
      renderError={() => <LoadFailure onRetry={restart} />}
      onContentProcessDidTerminate={restartEnded}
      onRenderProcessGone={restartEnded}
    />
  );
}

const styles = StyleSheet.create({
  failure: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 24,
    backgroundColor: '#ffffff',
  },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: '#000000' },
  button: { paddingVertical: 14, paddingHorizontal: 24, borderWidth: 1, borderRadius: 24 },
  label: { fontSize: 14, fontWeight: '600', color: '#000000' },
});
