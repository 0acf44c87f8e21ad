import { WebView } from 'react-native-webview';
import { isSecurePage } from '@/core/records';
import type { KovWebViewProps } from './web-view-props';

// The library hands whatever this list lacks to other applications, unasked. So all passes it, and is judged below.
const ALL = ['*'];
const mayLoad = ({ url }: { url: string }) => isSecurePage(url) || url === 'about:blank';

/** A page of the web. It has no way into the application. */
export function KovWebView(props: KovWebViewProps) {
  if (!isSecurePage(props.source.uri)) return null;
  return <WebView {...props} originWhitelist={ALL} onShouldStartLoadWithRequest={mayLoad} />;
}
