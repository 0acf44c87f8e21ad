import { WebView } from 'react-native-webview';
import { isSecurePage } from '@/core/records';
import type { KovWebViewProps } from './web-view-props';

// Addresses that aren't on this list are opened in other applications without asking. So we allow all of them here, and `mayLoad`
// decides.
const ALL = ['*'];
const mayLoad = ({ url }: { url: string }) => isSecurePage(url) || url === 'about:blank';

/** Shows a web page, which has no access to the application. */
export function KovWebView(props: KovWebViewProps) {
  if (!isSecurePage(props.source.uri)) return null;
  return <WebView {...props} originWhitelist={ALL} onShouldStartLoadWithRequest={mayLoad} />;
}
