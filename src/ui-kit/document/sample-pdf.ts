/**
 * Writes a small PDF by hand and exports it as Base64. `createPdf` numbers the objects by their
 * place in the list from `objects`, so the references inside them only hold while catalog, page
 * tree and font stay first, in this order.
 */
const line = (text: string, index: number) => `BT /F1 18 Tf 60 ${760 - index * 32} Td (${text}) Tj ET`;

const objects = (pages: string[][]) => {
  // Each page takes two objects, itself and its content: two pages are 4 and 6, with their
  // contents in 5 and 7.
  const kids = pages.map((_, index) => `${4 + 2 * index} 0 R`).join(' ');
  return [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${kids}] /Count ${pages.length} >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((texts, index) => {
      const stream = texts.map(line).join('\n');
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Resources << /Font << /F1 3 0 R >> >> /Contents ${5 + 2 * index} 0 R >>`,
        `<< /Length ${stream.length} >>\nstream\n${stream}\nendstream`,
      ];
    }),
  ];
};

/** Creates a small PDF with these lines of text on its pages, as Base64. */
function createPdf(pages: string[][]): string {
  let file = '%PDF-1.4\n';
  const places = objects(pages).map((object, index) => {
    // Taken before the object is appended, since the table needs its start. The first one is at 9,
    // the length of the header line.
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    // A table entry has to be exactly 20 bytes long, hence the space before the line break.
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const table = file.length;
  file += `xref\n0 ${places.length + 1}\n0000000000 65535 f \n${places.join('')}`;
  file += `trailer\n<< /Size ${places.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF`;
  return btoa(file);
}

export const samplePdf = createPdf([
  ['Comprovante de pagamento', 'Valor: R$ 120,00', 'Para: Paulo Menezes'],
  ['Segunda folha', 'Guarde este documento.'],
]);
