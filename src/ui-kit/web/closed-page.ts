// Long words break only where a line would be too long otherwise. With "anywhere", amounts would break in the cells of a table.
const HEAD = `<meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; style-src 'unsafe-inline'; img-src data:">
<style>body { margin: 16px; font: 16px/1.5 system-ui, sans-serif; overflow-wrap: break-word } table { width: 100% }</style>`;

export interface KovHtmlViewProps {
  /** As the server sends it: a whole page or a fragment. */
  html: string;
  accessibilityLabel: string;
}

/** The page can't load anything from other addresses. */
export const closedPage = (html: string) => `<!doctype html>${HEAD}${html}`;
