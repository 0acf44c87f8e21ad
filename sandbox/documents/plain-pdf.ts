/**
 * Writes a one-page PDF by hand: four objects, then an index of their positions. Characters
 * outside a small set become octal codes, for example "ç" becomes \347, which keeps the file in
 * ASCII and brackets from ending a text early.
 */
const escaped = (line: string) => line.replace(/[^ \w.,]/g, (letter) => `\\${letter.charCodeAt(0).toString(8).padStart(3, '0')}`);

/** Creates a PDF with a few lines of text. It only contains ASCII characters, because the bank can't send binary responses. */
export function plainPdf(lines: string[]): string {
  const drawing = `BT /F 18 Tf 28 TL 56 790 Td ${lines.map((line) => `(${escaped(line)}) '`).join(' ')} ET`;
  const font = '<</Type/Font/Subtype/Type1/BaseFont/Helvetica/Encoding/WinAnsiEncoding>>';
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    `<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F ${font}>>>>>>`,
    `<</Length ${drawing.length}>>\nstream\n${drawing}\nendstream`,
  ];
  let file = '%PDF-1.4\n';
  let index = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  for (const [place, object] of objects.entries()) {
    // The position is noted before the object is appended. Characters can be counted as bytes
    // because everything is ASCII.
    index += `${String(file.length).padStart(10, '0')} 00000 n \n`;
    file += `${place + 1} 0 obj\n${object}\nendobj\n`;
  }
  return `${file}${index}trailer\n<</Size ${objects.length + 1}/Root 1 0 R>>\nstartxref\n${file.length}\n%%EOF`;
}
