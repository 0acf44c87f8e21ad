import { WebView } from 'react-native-webview';
import { closedPage, type KovHtmlViewProps } from './closed-page';

const ALL = ['*'];
const isOwnPage = ({ url }: { url: string }) => url === 'about:blank';

/** A server's HTML, to read only: its scripts don't run and its links lead nowhere. */
export const KovHtmlView = ({ html, accessibilityLabel }: KovHtmlViewProps) => (
  <WebView
    source={{ html: closedPage(html) }}
    accessibilityLabel={accessibilityLabel}
    javaScriptEnabled={false}
    originWhitelist={ALL}
    onShouldStartLoadWithRequest={isOwnPage}
  />
);
