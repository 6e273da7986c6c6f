import type { StackScreenProps } from '@react-navigation/stack';
import { Screen } from '@/component';
import { WebPage } from '@/platform/view/WebPage';
import type { RouteParams } from '@/service/navigation/RouteParams';

/** The one screen through which the app shows a web page. */
export function CommonWebView({ route }: StackScreenProps<RouteParams, 'CommonWebView'>) {
  const { url, pageTestID, headerProps } = route.params;
  return (
    <Screen pageTestID={pageTestID || 'UNNAMED_WEBVIEW_PAGE'} headerType="PRIMARY" {...headerProps}>
      {!!url && <WebPage url={url} />}
    </Screen>
  );
}
