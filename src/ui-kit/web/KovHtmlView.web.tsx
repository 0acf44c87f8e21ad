import figtree from '@fontsource-variable/figtree/files/figtree-latin-wght-normal.woff2?inline';
import { useTokens } from '@/design-system/theme';
import { closedPage, type KovHtmlViewProps } from './closed-page';

// The page can't load the app's typeface by itself.
const font = `<style>@font-face { font-family: KovaraTextos; font-weight: 300 900; src: url(${figtree}) }</style>`;
const frame = { flex: 1, width: '100%', border: 0 };

/** Shows HTML from a server. Scripts don't run, and it can't access anything outside of its frame. */
export const KovHtmlView = ({ html, accessibilityLabel }: KovHtmlViewProps) => (
  <iframe
    srcDoc={closedPage(font + html, useTokens())}
    title={accessibilityLabel}
    sandbox=""
    referrerPolicy="no-referrer"
    style={frame}
  />
);
