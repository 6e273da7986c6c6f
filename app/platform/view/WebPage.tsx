import { RestartingWebView } from './RestartingWebView';

/** A page from the web that fills its parent. Links that ask for a new window load in the same view. */
export const WebPage = ({ url }: { url: string }) => (
  <RestartingWebView
    source={{ uri: url }}
    showsVerticalScrollIndicator={false}
    showsHorizontalScrollIndicator={false}
    setSupportMultipleWindows={false}
  />
);
