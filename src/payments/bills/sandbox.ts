import { formatTypedLine } from '@/core/text/bill-code';
import {
  type Bank,
  type BankDocument,
  dayText,
  drawPdf,
  drawPng,
  type FeatureSandbox,
  formatCents,
  type MenuEntry,
  SAMPLE_SLIP,
  SAMPLE_UTILITY_BILL,
  type Slip,
} from '@/sandbox';
import { documentText } from './shared/sandbox';

export const menu: MenuEntry[] = [
  {
    group: 'Pagamentos',
    place: 20,
    text: 'Pagar boleto',
    screen: 'Payment',
    description: 'Contas, boletos e impostos com código de barras',
    kinds: ['PF', 'YOUTH'],
  },
  {
    group: 'Pagamentos',
    place: 10,
    text: 'Pagar boleto',
    screen: 'PaymentPJ',
    description: 'Contas, boletos e impostos da empresa',
    kinds: ['PJ'],
  },
];

export function billDocument(slip: Slip, issuedAt: Date, payer = slip.debtor?.name): BankDocument {
  const facts = {
    Beneficiário: slip.issuer.name,
    'CPF/CNPJ': documentText(slip),
    Pagador: payer,
    Vencimento: slip.due && dayText(slip.due),
  };
  return {
    title: slip.kind === 'TITULO' ? 'Boleto' : 'Conta',
    amount: slip.amount ? `R$ ${formatCents(slip.amount)}` : undefined,
    issuedAt,
    blocks: [
      { facts: Object.entries(facts).flatMap(([label, value]) => (value ? { label, value } : [])) },
      { text: formatTypedLine(slip.typedLine) },
      { bars: slip.barCode },
    ],
  };
}

const drawn = (draw: typeof drawPdf, code: string) => (bank: Bank) => draw(billDocument(bank.slips.find(code), bank.clock.now()));

export const files: FeatureSandbox['files'] = {
  'boleto.pdf': drawn(drawPdf, SAMPLE_SLIP),
  'boleto.png': drawn(drawPng, SAMPLE_SLIP),
  'conta.pdf': drawn(drawPdf, SAMPLE_UTILITY_BILL),
  'conta.png': drawn(drawPng, SAMPLE_UTILITY_BILL),
};
