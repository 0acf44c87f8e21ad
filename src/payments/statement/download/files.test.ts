/*
 * Runs each download format against the sandbox bank and reads the resulting file back, so that it
 * can be compared with the entries that the statement itself gives for the same month. The helper
 * books two movements, replaces the phone's share call with a spy, and decodes the file that this
 * call receives. One movement has a counterpart that looks like a formula, so the table formats
 * also have to prove that it stays plain text.
 */
import { strFromU8, unzipSync } from 'fflate';
import { expect, test, vi } from 'vitest';
import { Money } from '@/core/text';
import { preparePeriods } from '@/journeys/periods/periods';
import { pretendKit } from '@/journeys/testing';
import { formatCents, readPdf, startSandbox } from '@/sandbox';
import { consultPeriodChecking } from '../record/operations';
import { readStatement } from '../record/statement';
import { TYPES_OF_DOWNLOAD } from './share';

/**
 * Taken by position: another order in `TYPES_OF_DOWNLOAD` would run these tests on the wrong
 * formats.
 */
const [PDF, XLSX, CSV] = TYPES_OF_DOWNLOAD;
/**
 * Starts like a formula and contains quotes and a comma, so it tests both the protection against
 * formulas and the quoting of cells.
 */
const FORMULA = '=HYPERLINK("x"),1';

/** Downloads the current month as a file, and returns it together with the data on the screen. */
async function download(type: typeof PDF) {
  const { bank, phone, logIn } = startSandbox();
  pretendKit();
  const [account] = (await logIn('marina')).accounts;
  bank.move({ to: account, amount: 1, description: 'Pix recebido', counterpart: FORMULA });
  bank.move({ from: account, amount: 123_456, description: 'Pagamento de boleto' });
  // Has to be in place before `share` runs, because the file is only visible in the arguments of
  // this call.
  const shared = vi.spyOn(phone.KovRNFiles, 'shareFile').mockResolvedValue();
  const [{ mesAno }] = preparePeriods();
  await type.share(mesAno);
  const [[file]] = shared.mock.calls;
  const { entries } = readStatement(await consultPeriodChecking({ mesAno }));
  return { file, bytes: Buffer.from(file.base64Content, 'base64'), mesAno, entries, balance: account.balance };
}

test('the PDF contains every entry in order, and the balance', async () => {
  const { file, entries, balance } = await download(PDF);
  const text = (await readPdf(file.base64Content)).flat().join(' ');
  let from = 0;
  for (const piece of [...entries.flatMap(({ day, title, cents }) => [day, title, Money.format(cents)]), formatCents(balance)]) {
    // Each search starts where the previous piece was found. A piece that only occurs further up
    // gives -1, so a wrong order fails too.
    from = text.indexOf(piece, from);
    expect(from, piece).toBeGreaterThan(0);
  }
});

test('the spreadsheet contains amounts as numbers, and no formulas', async () => {
  const { file, bytes, mesAno, entries, balance } = await download(XLSX);
  expect(file).toMatchObject({ fileName: `Extrato conta - ${mesAno}.xlsx`, mimetype: 'application/xlsx' });
  const parts = unzipSync(bytes);
  const sheet = strFromU8(parts['xl/worksheets/sheet1.xml']);
  // Reads the stored values of one column. The first match is the heading, so it's dropped. Cells
  // without a value don't match at all.
  const column = (letter: string) =>
    [...sheet.matchAll(new RegExp(`<c r="${letter}\\d+"[^>]*><v>(.*?)</v>`, 'g'))].slice(1).map(([, value]) => Number(value));
  const texts = [...strFromU8(parts['xl/sharedStrings.xml']).matchAll(/<si>(.*?)<\/si>/g)].map(([, text]) =>
    text.replace(/<.*?>/g, ''),
  );
  // Text cells store an index into the shared strings, so the numbers of column B are looked up
  // there. The slice leaves out the previous and the closing balance, which aren't entries.
  expect(
    column('B')
      .slice(1, -1)
      .map((place) => texts[place]),
  ).toEqual(entries.map(({ title }) => title));
  expect(column('D')).toEqual(entries.map(({ cents }) => cents / 100));
  expect(column('E').at(-1)).toBe(balance / 100);
  expect(sheet).not.toContain('<f>');
});

test('the CSV file keeps its columns whatever a name contains, and a name always stays text', async () => {
  const { file, bytes, mesAno, entries, balance } = await download(CSV);
  expect(file).toMatchObject({ fileName: `Extrato conta - ${mesAno}.csv`, mimetype: 'application/csv' });
  // A doubled quote inside a cell stands for one quote: the line "a""b","1,00" gives the cells a"b
  // and 1,00.
  const cellsOf = (line: string) => [...line.matchAll(/"((?:[^"]|"")*)"/g)].map(([, cell]) => cell.replaceAll('""', '"'));
  const rows = bytes.toString().trim().split('\r\n').map(cellsOf);
  expect(rows.slice(2, -1).map(([day, title, , amount]) => [day, title, Money.cents(amount)])).toEqual(
    entries.map(({ day, title, cents }) => [day, title, cents]),
  );
  // The last row is the closing balance and the one before it the second movement, so the third
  // from the end is the Pix with the formula.
  expect(rows.at(-3)?.[2]).toBe(`'${FORMULA}`);
  expect(Money.cents(rows.at(-1)?.[4] ?? '')).toBe(balance);
});
