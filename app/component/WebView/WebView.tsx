import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { isIos } from '@/platform/os';
import { HtmlView } from '@/platform/view/HtmlView';
import { CommonStyles } from '@/shared/CommonStyles';
import { inlineBodyStyle } from './inlineBodyStyle';
import { openLinkIn, reportLinks } from './links';
import { pageScale } from './pageScale';

export interface WebViewProps {
  /** A fragment from the backend. */
  html: string;
  /** A style element. */
  H5Styles?: string;
  /** iOS: a fixed height in place of the content's. */
  height?: number;
  /** Android: smaller texts on windows narrower than the design. */
  needScaleTextZoom?: boolean;
  /** iOS: scales the page with the window's width. */
  needScaleViewport?: boolean;
}

/** A text from the backend in the app's own fonts, as high as it needs; its links open in the app's web page. */
export const WebView = memo(function WebView({
  html,
  H5Styles = '<style></style>',
  height,
  ...options
}: WebViewProps) {
  const { initialScale, textZoom, blockWidth } = pageScale(CommonStyles.width, options);
  return (
    <HtmlView
      html={`<script></script>${H5Styles}<body><div style="width: ${blockWidth}px">${html}</div></body>`}
      css={inlineBodyStyle}
      script={reportLinks}
      initialScale={initialScale}
      textZoom={textZoom}
      height={isIos && height ? Math.round((height + 6) * initialScale) : undefined}
      style={styles.page}
      onMessage={openLinkIn}
    />
  );
});

// Android can crash while a page with a fully opaque web view slides in.
const styles = StyleSheet.create({ page: { opacity: 0.99 } });
