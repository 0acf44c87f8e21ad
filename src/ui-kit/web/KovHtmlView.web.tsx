import { closedPage, type KovHtmlViewProps } from './closed-page';

const frame = { flex: 1, width: '100%', border: 0 };

/** A server's HTML, to read only: nothing in it runs, or reaches beyond its frame. */
export const KovHtmlView = ({ html, accessibilityLabel }: KovHtmlViewProps) => (
  <iframe srcDoc={closedPage(html)} title={accessibilityLabel} sandbox="" referrerPolicy="no-referrer" style={frame} />
);
