/*
 * Renders an article's HTML in a web view with the app's fonts, sizes and colours, inside a plain
 * view whose layout event tells the caller the rendered height.
 */
import { View, type LayoutChangeEvent } from 'react-native';
import { Color } from '@/shared/Color';
import { scale } from '@/shared/scale';
import { WebView } from '../WebView/WebView';

export interface FAQWebViewProps {
  html: string;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/**
 * Built once when the module loads, so the scaled sizes and colours stay fixed afterwards.
 */
const articleStyles = `<style>
  * {
    font-family: "BasisGrotesqueProRegular";
    font-size: ${scale(14)}px;
    line-height: ${scale(20)}px;
    color: ${Color.Text.Default};
  }
  a { font-family: "BasisGrotesqueProBold"; color: ${Color.Text.Interactive}; }
</style>`;

/** The body of a help-centre article. */
export const FAQWebView = ({ html, onLayout }: FAQWebViewProps) => (
  <View onLayout={onLayout}>
    <WebView html={html} H5Styles={articleStyles} />
  </View>
);
