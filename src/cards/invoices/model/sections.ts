import { newestFirst } from '@/core/request';
import type { CardSection } from '@/journeys/lists/SectionCards';
import type { Card } from '../../store/card';
import type { Bill } from './invoice';
import type { BillEntries } from './operations';
import {
  type InvoiceMovement,
  mapAuthorizationsToPurchases,
  onlyCardOf,
  readTransaction,
  type Transaction,
  type TransactionRecord,
} from './purchase';

/** Credits have no purchase, so they can't be opened. */
export interface EntryRow {
  key: string;
  entry: InvoiceMovement;
  purchase?: Transaction;
}

const isOwed = ({ valorMovimentoContaCartao }: InvoiceMovement) => valorMovimentoContaCartao > 0;

/**
 * Groups the entries: pending purchases, the holder's purchases, those of each additional card, and credits. Newest first in each
 * group. `cards` are all of the customer's.
 */
export function createSections(entries: BillEntries, bill: Bill, cards: Card[] = []): CardSection<EntryRow>[] {
  const { autorizacoes = [], lancamentosTitular = [], lancamentosAdicionais = [], creditos = [] } = entries;
  const read = (record: TransactionRecord) => readTransaction(record, bill);
  const ofHolder = onlyCardOf(bill, cards);
  const bought = (purchases: Transaction[]) => purchases.map((purchase) => ({ entry: purchase, purchase }));
  const groups: [title: string | undefined, rows: Omit<EntryRow, 'key'>[]][] = [
    [entries.valorTotalPendente === 0 ? undefined : 'Em processamento', bought(mapAuthorizationsToPurchases(autorizacoes, bill))],
    ['Compras do titular', bought(lancamentosTitular.map((record) => read({ ...ofHolder, ...record })))],
    ...lancamentosAdicionais.map(({ nomePortador, lancamentos = [] }): (typeof groups)[number] => [
      nomePortador,
      bought(lancamentos.map(read)),
    ]),
    // What is owed from the previous invoice, or given to the next one, is in the same list as the payments.
    ['Saldo entre faturas', creditos.filter(isOwed).map((entry) => ({ entry }))],
    ['Pagamentos e créditos', creditos.filter((entry) => !isOwed(entry)).map((entry) => ({ entry }))],
  ];
  return groups
    .map(([title, rows], place) => ({
      key: String(place),
      title,
      data: newestFirst(
        rows.map((row, index) => ({ ...row, key: `${place} ${index}` })),
        ({ entry }) => entry.dataMovimentoContaCartao,
      ),
    }))
    .filter(({ data }) => data.length > 0);
}
