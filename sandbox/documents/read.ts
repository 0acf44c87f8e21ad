/** The texts on each page of a PDF. The file is in Base64. */
export async function readPdf(base64: string): Promise<string[][]> {
  const { getDocument } = await import('pdfjs-dist/legacy/build/pdf.mjs');
  const pdf = await getDocument({ data: Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0)), verbosity: 0 }).promise;
  const pages = Array.from({ length: pdf.numPages }, async (_, index) => {
    const { items } = await (await pdf.getPage(index + 1)).getTextContent();
    return items.flatMap((item) => ('str' in item && item.str.trim() ? item.str : []));
  });
  return Promise.all(pages).finally(() => pdf.destroy());
}
