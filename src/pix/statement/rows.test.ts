import { afterEach, beforeEach, expect, it } from 'vitest';
import { BASE_BUNDLE, BUNDLES } from '@/core/bundles';
import { KovUser } from '@/core/user';
import { beginIn } from '../shared/testing';
import { statementFilters } from './filters';
import type { PixStatementEntry } from './operations';
import { getAccessibilityLabel, getTransactionInfo } from './rowTexts';

beforeEach(() => void Object.assign(KovUser, { serverDate: '2024-06-01-10.00.00.000' }));
afterEach(() => void Object.assign(KovUser, { serverDate: null }));

const entry = (codigoEstadoPagamento: number, more?: Partial<PixStatementEntry>): PixStatementEntry => ({
  natureza: 'D',
  codigoEstadoPagamento,
  descricaoEstadoPagamento: 'Do banco',
  descricao: 'Pix',
  complemento: 'ANA DE SOUZA',
  timestamp: '2024-03-15-14.30.00.000',
  valor: 50,
  ...more,
});
const [insurance, base] = [BUNDLES.SEGUROS, BASE_BUNDLE];

it.each<[string, PixStatementEntry, object]>([
  ['', entry(0, { valorTarifa: 1 }), { amount: '− R$ 50,00', date: '15/03 • 14:30', party: 'Ana de Souza', fee: undefined }],
  ['', entry(8), { amount: 'R$ 50,00', date: '15/03', tone: 'muted', state: 'Do banco' }],
  ['', entry(31, { natureza: 'C' }), { amount: 'R$ 50,00', tone: 'credit' }],
  ['', entry(9, { timestamp: '2025-01-02-00.00.00.000' }), { date: '02/01/2025', tone: 'debit' }],
  ['', entry(5), { title: 'Pix - Pend. de assinatura', state: '', tone: 'muted', canBeOpened: false }],
  [insurance, entry(5), { title: 'Pix', state: 'Do banco', tone: 'debit', canBeOpened: true }],
  [base, entry(3, { valorTarifa: 1.5 }), { state: 'Rejeitado', fee: '− R$ 1,50' }],
  [base, entry(4), { state: 'Em processamento', fee: undefined }],
  ['', entry(0, { timestamp: undefined }), { amount: '− R$ 50,00', date: '' }],
  [base, entry(31), { state: 'Do banco' }],
])('row %# in "%s"', (host, transaction, texts) => {
  beginIn(host);
  expect(getTransactionInfo(transaction)).toMatchObject(texts);
});

it('screen readers only get the status if the customer has paid', () => {
  const when = 'ANA DE SOUZA em 15/03/2024 • 14:30 no valor de R$ 50,00';
  expect(getAccessibilityLabel(entry(9))).toBe(`Movimentação de pagamento chamada 'Pix' paga para ${when} com estado Agendado`);
  expect(getAccessibilityLabel(entry(0, { natureza: 'C' }))).toBe(
    `Movimentação de recebimento chamada 'Pix' efetuada por ${when}`,
  );
});

it('every status belongs to exactly one filter', () => {
  const entries = [entry(0, { natureza: 'C' }), ...[0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 31, 32, 33].map((state) => entry(state))];
  const kept = statementFilters(true).flatMap(({ title, keeps }) =>
    keeps
      ? `${title}: ${entries.filter(keeps).map(({ natureza, codigoEstadoPagamento }) => natureza + codigoEstadoPagamento)}`
      : [],
  );
  expect(kept).toEqual([
    'Pagamentos: D0',
    'Recebimentos: C0',
    'Agendados: D9',
    'Não realizadas: D2,D3,D6,D7,D8',
    'Pagamentos contestados: D31,D32,D33',
    'Em processamento: D1,D4,D5',
  ]);
});
