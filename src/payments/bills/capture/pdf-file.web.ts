/** Browsers have no files that others can read, so the address contains the PDF. */
export const withPdfFile = (base64: string, read: (uri: string) => Promise<string>): Promise<string> =>
  read(`data:application/pdf;base64,${base64}`);
