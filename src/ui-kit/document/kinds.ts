/** How the preview is told what it shows. */
export const PREVIEW_TYPES = { PDF_BASE64: 'base64', PDF_BASE: 'base64', PDF_URL: 'url', IMAGE: 'image' } as const;

/** What the customer can be asked for. */
export const PICKED_TYPES = { IMAGE: 'image', PDF: 'pdf' } as const;

/** The preview and the selector call a PDF differently; both names count everywhere. */
export const isPdf = (type?: string) => type === PICKED_TYPES.PDF || type === PREVIEW_TYPES.PDF_BASE64;

const beginnings: Record<string, string> = {
  JVBERi: 'application/pdf',
  '/9j/': 'image/jpeg',
  iVBORw0KGgo: 'image/png',
  R0lGOD: 'image/gif',
  UklGR: 'image/webp',
};

/** What a file is by its content, whatever its name says; undefined for a kind that nobody asks for. */
export const mimetypeOf = (base64: string) =>
  beginnings[Object.keys(beginnings).find((beginning) => base64.startsWith(beginning)) ?? ''];
