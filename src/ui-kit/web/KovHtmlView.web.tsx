import { useTokens } from '@/design-system/theme';
import { closedPage, type KovHtmlViewProps } from './closed-page';

const frame = { flex: 1, width: '100%', border: 0 };

/** Shows HTML from a server. Scripts don't run, and it can't access anything outside of its frame. */
export const KovHtmlView = ({ html, accessibilityLabel }: KovHtmlViewProps) => (
  <iframe
    srcDoc={closedPage(html, useTokens())}
    title={accessibilityLabel}
    sandbox=""
    referrerPolicy="no-referrer"
    style={frame}
  />
);
