/** Types for the preview screen. */
export const PREVIEW_TYPES = { PDF_BASE64: 'base64', PDF_BASE: 'base64', PDF_URL: 'url', IMAGE: 'image' } as const;

/** Types that a screen can ask for. */
export const PICKED_TYPES = { IMAGE: 'image', PDF: 'pdf' } as const;

/** The preview and the selector use different names for PDFs. This accepts both. */
export const isPdf = (type?: string) => type === PICKED_TYPES.PDF || type === PREVIEW_TYPES.PDF_BASE64;

const beginnings: Record<string, string> = {
  JVBERi: 'application/pdf',
  '/9j/': 'image/jpeg',
  iVBORw0KGgo: 'image/png',
  R0lGOD: 'image/gif',
  UklGR: 'image/webp',
};

/** Detects the type by the file's content, not its name. Undefined for types that we don't support. */
export const mimetypeOf = (base64: string) =>
  beginnings[Object.keys(beginnings).find((beginning) => base64.startsWith(beginning)) ?? ''];
