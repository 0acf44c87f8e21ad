import type { ComponentProps } from 'react';
import { DateUtil } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import type { RecordList } from '@/journeys/lists/RecordList';
import { byMonth } from '@/journeys/lists/sections';
import { byDay } from '@/payments/statement/list/AccountEntryList';
import { DayHeading } from '@/payments/statement/list/DayHeading';
import { dayTitle } from '@/payments/statement/list/days';
import { EntryRow } from '@/payments/statement/list/EntryRow';
import { sortDays } from '@/payments/statement/newer/filters';
import { search as accountSearch } from '@/payments/statement/newer/search';
import { type AccountEntry, PREVIOUS_BALANCE } from '@/payments/statement/record/entry';
import { ORDER } from '@/payments/statement/record/order';
import { readStatement } from '@/payments/statement/record/statement';
import type { WireEntry } from '@/payments/statement/record/types';
import { DATES } from '@/pix/shared/tables';
import { idOfEntry } from '@/pix/statement/entries';
import { statementSearch } from '@/pix/statement/filters';
import type { PixStatementEntry } from '@/pix/statement/operations';
import { PixStatementRow } from '@/pix/statement/PixStatementRow';
import { products } from '@/services/marketplace/search/lists';
import { ProductRow } from '@/services/marketplace/search/ProductRow';
import type { Product } from '@/services/marketplace/shared/records';
import { EntryRow as FinanceRow } from '@/wealth/finance/entries/EntryRow';
import { type FinanceEntry, idOf } from '@/wealth/finance/entries/entry';
import { byDay as byFinanceDay } from '@/wealth/finance/entries/FinanceEntryList';

/** A statement with its own rows, sections and search. */
export interface Statement<T, Wire = T>
  extends Pick<ComponentProps<typeof RecordList<T, never>>, 'renderRow' | 'renderHeading' | 'grouping' | 'search'> {
  /**
   * Creates an entry. Numbers start at 1, and each day has ten entries (see `dayOf`). The row must show "Lançamento" and the
   * number.
   */
  entryOf(number: number): Wire;
  /** What the screen does with the server's response before showing it. */
  read?(entries: Wire[]): T[];
  idOf(entry: T): string;
}

const navigation = {} as Navigation;

const days: string[] = [];
/** "YYYY-MM-DD". Every date is only formatted once, so that creating the entries isn't slower than parsing a response. */
function dayOf(number: number) {
  const ago = Math.floor(number / 10);
  days[ago] ??= DateUtil.format(new Date(2026, 11, 25 - ago), DATES.BASE_DATE);
  return days[ago];
}

const pix: Statement<PixStatementEntry> = {
  entryOf: (number) => ({
    codigo: `E${number}`,
    natureza: number % 3 ? 'D' : 'C',
    codigoEstadoPagamento: 0,
    descricao: `Lançamento ${number}`,
    complemento: 'MERCADO DA PRAÇA LTDA',
    timestamp: `${dayOf(number)}-10.30.00.000`,
    valor: 87.32,
  }),
  idOf: idOfEntry,
  grouping: byMonth(({ timestamp }) => timestamp),
  search: statementSearch,
  renderRow: (entry) => <PixStatementRow transaction={entry} navigation={navigation} />,
};

const december = Array.from({ length: 31 }, (_, past) => `${String(past + 1).padStart(2, '0')}/12/2026`);

/** All entries are in the same month, oldest first. */
const account: Statement<AccountEntry, WireEntry> = {
  entryOf: (number) => ({
    data: december[Math.floor(number / 330)],
    textoHistorico: `Lançamento ${number}`,
    textoSubHistorico: 'Mercado da Praça',
    valor: number % 3 ? '87,32 D' : '1.087,32 C',
  }),
  read(rows) {
    const opening = { data: '30/11/2026', textoHistorico: PREVIOUS_BALANCE, valor: '0,00 C' };
    return sortDays(readStatement({ contas: [{ lancamentos: [opening].concat(rows) }] }).entries, ORDER.MOST_RECENT);
  },
  idOf: ({ id }) => id,
  grouping: byDay(dayTitle),
  search: accountSearch,
  renderHeading: ({ title = '' }) => <DayHeading title={title} balance={Money.cents(3120.55)} />,
  renderRow: ({ title, note, cents }) => <EntryRow title={title} note={note} cents={cents} hasArrow onPress={() => {}} />,
};

/** Several years at three banks, as if the customer had chosen the longest period and scrolled through every page. */
const multibank: Statement<FinanceEntry> = {
  entryOf: (number) => ({
    numeroTransacaoInstituicaoParticipante: number,
    codigoTransacaoInclusao: 'A',
    codigoNaturezaContabilTransacao: number % 4 ? 'D' : 'C',
    valorTransacao: 87.32,
    textoDescricaoTransacao: `Compra no débito - Lançamento ${number}`,
    dataTransacao: dayOf(number),
    codigoGrupoCategoriaTransacao: 1 + (number % 9),
    nomeInstituicao: ['Kovara', 'Serra Azul', 'Nuvem'][number % 3],
  }),
  idOf,
  grouping: byFinanceDay,
  renderRow: (entry) => <FinanceRow entry={entry} navigation={navigation} />,
};

// Use photographs rather than drawings: browsers decode them outside the main thread.
const photograph =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAABAAAAAMCAIAAADkharWAAAAFUlEQVR42mOwz99KEmIY1TCqATsCAIErClANM/eYAAAAAElFTkSuQmCC';

/** The result of a search in the marketplace after loading many pages. */
const marketplace: Statement<Product> = {
  entryOf: (number) => ({
    textoNomeProduto: `Lançamento ${number}, com um nome que pede a segunda linha`,
    textoCodigoIdentificadorProduto: String(number),
    textoCodigoIdentificadorUnidadeEstoqueProduto: String(number),
    textoCodigoNomeVendedorItemProduto: 'feira',
    textoUniversalResourceLocatorImagemProduto: photograph,
    valorPrecoOriginalProduto: 99.9,
    valorPrecoFimProduto: number % 2 ? 79.9 : 99.9,
    porcentagemCashbackItemProduto: 5,
    listaPromocaoProduto: number % 3 ? [] : [{ textoDescricaoPromocaoProduto: '20% de desconto' }],
  }),
  idOf: products.idOf,
  renderRow: (product) => <ProductRow product={product} onPress={() => {}} />,
};

/** To add a statement, add it here and add its name in `lists.bench.ts`. */
export const statements: Record<string, Statement<any, any>> = { pix, account, multibank, marketplace };
