import type { Tokens } from '@/design-system/theme/tokens';

export interface KovHtmlViewProps {
  /** As the server sends it: a whole page or a fragment. */
  html: string;
  accessibilityLabel: string;
}

/**
 * The page can't load anything from other addresses. What it doesn't style itself looks like the app: a table is a card with rows. Long
 * words break only where a line would be too long otherwise. With "anywhere", amounts would break in the cells of a table.
 */
export const closedPage = (html: string, tokens: Tokens) => `<!doctype html>
<meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; style-src 'unsafe-inline'; img-src data:; font-src data:">
<style>
  body { margin: 16px; font: 16px/1.4 KovaraTextos, system-ui, sans-serif; color: ${tokens.ColorTextDefault}; overflow-wrap: break-word }
  h1, h2, h3 { margin: 0 0 12px; font-size: 18px }
  table { width: 100%; padding: 4px 20px; border-spacing: 0; border-radius: 20px; background: ${tokens.ColorBackgroundNeutralDefault} }
  td, th { padding: 12px 0; text-align: left }
  tr + tr > * { border-top: 1px solid ${tokens.ColorBorderDefault} }
  td:has(+ td) { color: ${tokens.ColorTextSoft}; font-size: 14px }
  td + td { padding-left: 12px; text-align: right; font-weight: 600 }
</style>${html.replaceAll('R$ ', 'R$\u00a0')}`;
