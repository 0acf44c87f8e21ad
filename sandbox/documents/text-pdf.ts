import { Page } from '../bank/requests/letters';

/** Escapes brackets, backslashes and everything that isn't ASCII, using the character's Latin-1 code. */
const escaped = (text: string) =>
  text.replace(/[^ -~]|[()\\]/g, (sign) => `\\${(sign.charCodeAt(0) & 255).toString(8).padStart(3, '0')}`);

/** 70 letters fit on a line, even if many of them are wide. */
const wrapped = (line: string) => line.match(/.{1,70}(?: |$)|.{70}/g) ?? [''];

/** Creates a PDF for a public address. It only contains ASCII characters, because the bank can't send binary responses. */
export function drawTextPdf(title: string, lines: string[]): Page {
  const text = `BT /F 20 Tf 56 770 Td 26 TL (${escaped(title)}) Tj /F 13 Tf ${lines
    .flatMap(wrapped)
    .map((line) => `(${escaped(line)}) '`)
    .join(' ')} ET`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
  ];
  let file = '%PDF-1.4\n';
  let places = '0000000000 65535 f \n';
  for (const [index, object] of objects.entries()) {
    places += `${String(file.length).padStart(10, '0')} 00000 n \n`;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
  }
  const size = objects.length + 1;
  return new Page(
    `${file}xref\n0 ${size}\n${places}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF`,
    'application/pdf',
  );
}
