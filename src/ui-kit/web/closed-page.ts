const HEAD = `<meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; style-src 'unsafe-inline'; img-src data:">
<style>body { margin: 16px; font: 16px/1.5 system-ui, sans-serif; overflow-wrap: anywhere } table { width: 100% }</style>`;

export interface KovHtmlViewProps {
  /** As a server sends it: a whole page, or only what stands in one. */
  html: string;
  accessibilityLabel: string;
}

/** It loads nothing from elsewhere. */
export const closedPage = (html: string) => `<!doctype html>${HEAD}${html}`;
