import { useEffect, useEffectEvent } from 'react';
import { Linking, StyleSheet } from 'react-native';
import { isAndroid } from '../os';
import { RestartingWebView } from './RestartingWebView';

export interface PdfViewProps {
  url: string;
  /** The document has gone to another app, so there is nothing to show here. */
  onOpenedOutside: () => void;
}

/** Android's web view can't render a PDF: the phone's own viewer opens it. */
function OutsideViewer({ url, onOpenedOutside }: PdfViewProps) {
  const report = useEffectEvent(onOpenedOutside);
  useEffect(() => {
    Linking.openURL(url).then(
      () => report(),
      () => undefined,
    );
  }, [url]);
  return null;
}

/** Fills its parent with a document. Server certificates are checked. */
export const PdfView = (props: PdfViewProps) =>
  isAndroid ? (
    <OutsideViewer {...props} />
  ) : (
    <RestartingWebView source={{ uri: props.url }} style={styles.fill} />
  );

const styles = StyleSheet.create({ fill: { flex: 1 } });
