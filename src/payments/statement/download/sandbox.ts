/*
 * Answers the download requests in the sandbox with files built from the bank's ledger. The month
 * of a request becomes a span, and `linesOf` turns the ledger of that span into rows that the PDF,
 * the spreadsheet and the CSV file share. Each builder then writes these rows in its own format,
 * and `fileOf` wraps the result as the answer. Amounts stay in cents until a builder writes them.
 */
import { KovAccountType } from '@/core/accounts';
import { DateUtil } from '@/core/date';
import { type Account, ANY, answer, dayText, drawPdf, formatCents, holdersOf, reais, refuse } from '@/sandbox';
import { PREVIOUS_BALANCE } from '../record/entry';
import { accountOf, ledgerOf, monthSpan, type Span } from '../record/sandbox';
import { checkingPdf, requestDownloadCsv, requestDownloadExcel, salaryPdf } from './operations';

/**
 * The order has to match the cells of each row: the three `texts`, then the amount, then the
 * balance. The PDF also picks the share and alignment of a column by its place here.
 */
const TITLES = ['Data', 'Lançamento', 'Detalhes', 'Valor', 'Saldo'];

interface Line {
  texts: [day: string, description: string, counterpart: string];
  /**
   * In cents, like the balance. A row without it gets an empty amount cell.
   */
  amount?: number;
  balance: number;
}

/**
 * Puts the opening balance before the entries and the closing one after them, as rows of their
 * own. A month without entries therefore still gives two rows.
 */
function linesOf(account: Account, span: Span): Line[] {
  const { opening, entries, closing } = ledgerOf(account, span);
  return [{ ...opening, description: PREVIOUS_BALANCE }, ...entries, { ...closing, description: 'Saldo' }].map(
    (line: { date: Date; description: string; counterpart?: string; amount?: number; balance: number }) => ({
      ...line,
      texts: [dayText(line.date), line.description, line.counterpart ?? ''],
    }),
  );
}

function pdfOf(account: Account | undefined, span: Span) {
  // A customer may have no salary account. The refusal is thrown before anything is drawn.
  if (!account) throw refuse(422, 'Você não tem conta salário');
  const facts = [
    { label: 'Cliente', value: holdersOf(account) },
    { label: 'Agência e conta', value: `${account.branch} · ${account.number}` },
    { label: 'Valores em', value: account.currency === 'USD' ? 'US$' : 'R$' },
  ];
  // Places 3 and 4, the amount and the balance, are aligned to the right so that their digits line
  // up.
  const columns = TITLES.map((title, place) => ({
    title,
    share: [1.1, 2, 2, 1.4, 1.4][place],
    align: place > 2 ? ('right' as const) : undefined,
  }));
  const rows = linesOf(account, span).map(({ texts, amount, balance }) => [
    ...texts,
    amount ? formatCents(amount) : '',
    formatCents(balance),
  ]);
  // The brackets keep their words out of the date pattern: a span that starts in May 2026 gives
  // "Extrato de maio de 2026".
  const title = DateUtil.format(span.from, '[Extrato de] MMMM [de] YYYY');
  return drawPdf({ title, issuedAt: span.now, blocks: [{ facts }, { columns, rows }] });
}

async function xlsxOf(lines: Line[]) {
  const { default: writeXlsxFile } = await import('write-excel-file/node');
  // Stores a real number, so that a spreadsheet can calculate with it: 123456 cents become
  // 1234.56, and the format only affects the display. A missing amount gives an empty cell, but
  // zero is written.
  const number = (cents?: number) => (cents === undefined ? null : { type: Number, value: cents / 100, format: '#,##0.00' });
  // Texts are declared as `String`, so one that starts with an equals sign is stored as text and
  // needs no apostrophe as in the CSV file.
  const rows = [
    TITLES.map((value) => ({ value, fontWeight: 'bold' as const })),
    ...lines.map(({ texts, amount, balance }) => [
      ...texts.map((value) => ({ type: String, value })),
      number(amount),
      number(balance),
    ]),
  ];
  const columns = [12, 30, 36, 14, 14].map((width) => ({ width }));
  return (await writeXlsxFile(rows, { sheet: 'Extrato', columns }).toBuffer()).toString('base64');
}

/** The texts come from other people. A spreadsheet would execute one that starts like a formula. */
const asText = (text: string) => (/^\s*[=+\-@]|^[\t\r]/.test(text) ? `'${text}` : text);

function csvOf(lines: Line[]) {
  // 123456 cents become 1234,56. Amounts don't go through `asText`, so a negative one keeps its
  // minus sign without an apostrophe in front.
  const amountOf = (cents?: number) => (cents === undefined ? '' : reais(cents).toFixed(2).replace('.', ','));
  const rows = [
    TITLES,
    ...lines.map(({ texts, amount, balance }) => [...texts.map(asText), amountOf(amount), amountOf(balance)]),
  ];
  // Every cell is quoted, because the decimal comma would otherwise split an amount into two
  // columns. A quote inside a cell is doubled, so that it doesn't end the cell.
  const text = rows.map((cells) => `${cells.map((cell) => `"${cell.replaceAll('"', '""')}"`).join(',')}\r\n`).join('');
  // Without this byte order mark, spreadsheets show accents incorrectly.
  return Buffer.from(`\uFEFF${text}`).toString('base64');
}

/**
 * Accepts finished and pending content alike: `csvOf` returns a string, `xlsxOf` a promise.
 */
const fileOf = async (content: string | Promise<string>) => ({ stringBase64: await content });
const needs = { fields: { periodo: ANY } };
const ofMonth = { fields: { mesAno: ANY } };

/**
 * The salary PDF looks up its account through the customer. The other answers use the `account`
 * that the sandbox hands them.
 */
export const answers = [
  answer(checkingPdf, ({ body, bank, account }) => fileOf(pdfOf(account, monthSpan(bank, body.mesAno))), ofMonth),
  answer(
    salaryPdf,
    ({ body, bank, customer }) => fileOf(pdfOf(accountOf(customer, KovAccountType.CONTA_SALARIO), monthSpan(bank, body.mesAno))),
    ofMonth,
  ),
  answer(
    requestDownloadExcel,
    ({ body, bank, account }) => fileOf(xlsxOf(linesOf(account, monthSpan(bank, body.periodo)))),
    needs,
  ),
  answer(requestDownloadCsv, ({ body, bank, account }) => fileOf(csvOf(linesOf(account, monthSpan(bank, body.periodo)))), needs),
];
