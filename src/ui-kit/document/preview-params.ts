export const BUTTON_MODE = { DOWNLOAD_PDF: 'download', CONFIRM: 'confirm', DELETE: 'delete', NONE: 'none' } as const;

export interface PreviewParams {
  title?: string;
  documentType: string;
  /** Base64 text, or the document's address. */
  resource: string;
  /** For the customer who saves or shares it. Defaults to a PDF named "documento.pdf". */
  fileName?: string;
  mimetype?: string;
  buttonMode?: string;
  rigthButtonLabel?: string;
  rigthButtonAction?(): void;
  leftButtonLabel?: string;
  leftButtonAction?(): void;
  trackingOptions?: { eventPrefix?: string };
}
