/*
 * Supplies the invoice feature's part of the sandbox: the operation and menu entry that lead to
 * the "Invoice" screen, and the answer to a PDF download. The answer looks up the invoice the
 * request names, turns it into facts, entry rows and possibly a payment slip, and draws a real PDF
 * from them, so shareBill can be tried without a bank.
 */
import { BUNDLES } from '@/core/bundles/names';
import { formatTypedLine } from '@/core/text/bill-code';
import { ANY, answer, billedIn, dayText, drawPdf, type FeatureSandbox, formatCents, type MenuEntry, writeMoney } from '@/sandbox';
import { requestDownloadFatura } from '../model/operations';
import { invoiceOf, restsOf, slipOf } from '../model/records/sandbox';

export const operations: FeatureSandbox['operations'] = [
  { opr: 'faturas', rn: true, target: 'Invoice', targetBundle: BUNDLES.CARTAO, loginRequired: true },
];

export const menu: MenuEntry[] = [
  {
    group: 'Cartões',
    place: 15,
    text: 'Faturas',
    screen: 'Invoice',
    description: 'Consultar, pagar e parcelar',
    kinds: ['PF', 'PJ', 'NC'],
  },
];

export const answers = [
  answer(
    requestDownloadFatura,
    async (visit) => {
      const invoice = invoiceOf(visit);
      const { card, due, closes, items, total, paid, minimum, state } = invoice;
      // Object.entries keeps the order in which these keys are written, so this is also the order
      // of the facts in the PDF.
      const facts = Object.entries({
        Titular: card.holder.name,
        Cartão: `${card.name} final ${card.ending}`,
        Fechamento: dayText(closes),
        Vencimento: dayText(due),
        'Pagamento mínimo': writeMoney(minimum),
        'Valor pago': writeMoney(paid),
      }).map(([label, value]) => ({ label, value }));
      // Each row has three cells, matching the three columns declared below. A purchase in one
      // instalment shows its plain description; the second of three ends in "(2/3)".
      const rows = items.map(({ purchase: { date, description, instalments }, number, amount }) => [
        dayText(date),
        instalments > 1 ? `${description} (${number}/${instalments})` : description,
        formatCents(amount),
      ]);
      // The amounts of restsOf are negated, so a positive one is printed as a deduction among the
      // purchases.
      rows.push(...restsOf(invoice).map(({ date, description, amount }) => [dayText(date), description, formatCents(-amount)]));
      // Becomes false when the invoice is fully paid or still in the future, and the PDF then ends
      // after the entries.
      const slip = paid < total && state !== 'FUTURA' && slipOf(invoice, visit.bank);
      const base64Pdf = await drawPdf({
        title: 'Fatura do cartão',
        amount: writeMoney(billedIn(invoice)),
        issuedAt: visit.bank.clock.now(),
        blocks: [
          { facts },
          { heading: 'Lançamentos' },
          { columns: [{ title: 'Data' }, { title: 'Transação', share: 3 }, { title: 'Valor (R$)', align: 'right' }], rows },
          ...(slip ? [{ heading: 'Boleto' }, { text: formatTypedLine(slip.typedLine) }, { bars: slip.barCode }] : []),
        ],
      });
      // The field name is part of the contract: shareBill reads `base64Pdf` from the answer.
      return { base64Pdf };
    },
    { fields: { numeroContaCartao: ANY, numeroSequencialFaturaContaCartao: ANY } },
  ),
];
