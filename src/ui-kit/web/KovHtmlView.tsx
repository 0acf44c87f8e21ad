import { WebView } from 'react-native-webview';
import { useTokens } from '@/design-system/theme';
import { closedPage, type KovHtmlViewProps } from './closed-page';

const ALL = ['*'];
const isOwnPage = ({ url }: { url: string }) => url === 'about:blank';

/** Shows HTML from a server. Scripts don't run and links don't work. */
export const KovHtmlView = ({ html, accessibilityLabel }: KovHtmlViewProps) => (
  <WebView
    source={{ html: closedPage(html, useTokens()) }}
    accessibilityLabel={accessibilityLabel}
    javaScriptEnabled={false}
    originWhitelist={ALL}
    onShouldStartLoadWithRequest={isOwnPage}
  />
);
