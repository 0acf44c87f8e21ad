import { inReais, writeDecimal } from '@/core/text';
import { type Card, holdNumber, numberOf } from '../../store/card';
import type { CardRecord } from '../../store/operations';
import type { Bill } from './invoice';
import { translate } from './texts';

/** The `codigoTipoTransacao` of purchases that are authorised but not posted yet. */
export const BASE_1_TRANSACTION = 1;
const POSTED_TRANSACTION = 2;

/** The purchase data that receipts and disputes need. Amounts are in reais, except the one in the original currency. */
export interface Purchase {
  numeroContaCartao: number;
  /** The card's last digits. Purchases are passed through routes, so `cardNumberOf` returns the full number. */
  finalCartao: string;
  idCartao: string;
  numeroSequencialTitularidadePortador?: number;
  nomeModalidade?: string;
  textoTituloTransacao?: string;
  dataDiaTransacao: number;
  dataMesTransacao: number;
  dataAnoTransacao: number;
  /** "HHmmss" */
  horaTransacao: string;
  codigoAprovacaoTransacao: string;
  codigoTipoTransacao: number;
  codigoModuloProcessador: string;
  codigoForma: string;
  /** ISO 4217 code. Undefined, 0 and 986 all mean reais. */
  codigoMoedaOriginal?: number;
  valorTransacaoMoedaOriginal?: number;
  /** The whole purchase, including all its instalments. */
  valorTransacaoReal?: number;
  /** The price before the purchase was split into instalments. */
  valorCompraAVistaOriginal?: number;
  /** Undefined or 0 for purchases without instalments. */
  quantidadeParcelaTransacao?: number;
}

/** An entry on an invoice, in reais. Credits are negative. */
export interface InvoiceMovement {
  /** "DD/MM/YYYY" */
  dataMovimentoContaCartao: string;
  textoMovimentoContaCartao?: string;
  valorMovimentoContaCartao: number;
  numeroParcelaMovimentoCompra?: number;
  quantidadeParcelaMovimentoCompra?: number;
  quantidadePontoTransacao?: number;
  textoData?: string;
  tipoCompra?: string;
}

/** The parameter `data` of "PurchaseDetails", and `invoice` of "Receit". */
export type Transaction = InvoiceMovement & Purchase;

/**
 * As the bank sends it, with the card's number. Entries of an invoice may only have the approval code, and leave out what follows
 * from their date or their invoice.
 */
export type TransactionRecord = InvoiceMovement &
  Pick<Purchase, 'codigoAprovacaoTransacao'> &
  Partial<Omit<Purchase, 'finalCartao' | 'idCartao'>> & { numeroCartaoCredito?: CardRecord['numeroPlastico'] };

type CardAccount = Pick<Purchase, 'numeroContaCartao' | 'numeroSequencialTitularidadePortador' | 'nomeModalidade'>;

/** A purchase that the card network has authorised. */
export interface Authorization {
  numeroPlastico: CardRecord['numeroPlastico'];
  nomeEstabelecimento: string;
  valorOriginalAutorizacao: number;
  /** "DD.MM.YYYY" */
  dataAutorizacao: string;
  horaAutorizacaoOriginal: number;
  codigoAprovacaoTransacao: string;
}

/** The `numeroCartaoCredito` for the body of a request. */
export const cardNumberOf = ({ idCartao }: Purchase) => numberOf({ id: idCartao });

/** The bank may not say which card has paid. If the account has only one, it was that one, and its purchases can be disputed. */
export function onlyCardOf({ numeroContaCartao: account }: Pick<CardAccount, 'numeroContaCartao'>, cards: Card[]) {
  const [card, another] = cards.filter(({ numeroContaCartao }) => numeroContaCartao === account);
  return card && !another ? { numeroCartaoCredito: numberOf(card) } : {};
}

export function readTransaction({ numeroCartaoCredito = '', ...open }: TransactionRecord, account: CardAccount): Transaction {
  const [dataDiaTransacao = 0, dataMesTransacao = 0, dataAnoTransacao = 0] = open.dataMovimentoContaCartao
    .split(/\D/)
    .map(Number);
  const finalCartao = String(numeroCartaoCredito).slice(-4);
  return {
    numeroContaCartao: account.numeroContaCartao,
    numeroSequencialTitularidadePortador: account.numeroSequencialTitularidadePortador,
    nomeModalidade: account.nomeModalidade,
    dataDiaTransacao,
    dataMesTransacao,
    dataAnoTransacao,
    codigoForma: '',
    codigoModuloProcessador: '',
    codigoTipoTransacao: POSTED_TRANSACTION,
    quantidadeParcelaTransacao: open.quantidadeParcelaMovimentoCompra,
    ...open,
    horaTransacao: String(open.horaTransacao ?? ''),
    finalCartao,
    idCartao: holdNumber(`${account.numeroContaCartao}-purchase-${finalCartao}`, String(numeroCartaoCredito)),
  };
}

/** Converts authorised purchases, so that they can be listed, opened and disputed like posted ones. */
export const mapAuthorizationsToPurchases = (authorizations: Authorization[], bill: Bill): Transaction[] =>
  authorizations.map((each) => {
    const date = each.dataAutorizacao.replaceAll('.', '/');
    const record = {
      numeroCartaoCredito: each.numeroPlastico,
      textoTituloTransacao: each.nomeEstabelecimento,
      valorTransacaoMoedaOriginal: each.valorOriginalAutorizacao,
      horaTransacao: String(each.horaAutorizacaoOriginal),
      codigoMoedaOriginal: 0,
      codigoAprovacaoTransacao: each.codigoAprovacaoTransacao,
      codigoTipoTransacao: BASE_1_TRANSACTION,
      dataMovimentoContaCartao: date,
      textoMovimentoContaCartao: each.nomeEstabelecimento,
      valorMovimentoContaCartao: each.valorOriginalAutorizacao,
      textoData: date.slice(0, 5),
    };
    return readTransaction(record, bill);
  });

const REAL = 986;
const symbols: Record<number, string | undefined> = {
  [REAL]: 'R$',
  840: 'US$',
  978: '€',
  826: '£',
  392: '¥',
  32: 'AR$',
  124: 'C$',
};

export const getTransactionCurrencySymbol = (code?: number) => symbols[code || REAL] ?? `Moeda ${code}`;
export const isForeign = ({ codigoMoedaOriginal }: Priced) => Boolean(codigoMoedaOriginal) && codigoMoedaOriginal !== REAL;

export type Priced = Pick<
  Purchase,
  'codigoMoedaOriginal' | 'quantidadeParcelaTransacao' | `valorTransacao${'MoedaOriginal' | 'Real'}`
>;

/** The two lines below a purchase's name. `amount` is the formatted price. */
export function getPurchaseLineTexts(purchase: Priced, amount: string): { subtitle: string; description: string } {
  const { quantidadeParcelaTransacao: count, valorTransacaoMoedaOriginal: original } = purchase;
  const instalments = count ? `${translate('timeline.in')} ${count}x` : undefined;
  if (!isForeign(purchase)) return { subtitle: instalments ?? amount, description: instalments ? amount : '' };
  const subtitle = original
    ? `${getTransactionCurrencySymbol(purchase.codigoMoedaOriginal)} ${writeDecimal(original)}`
    : inReais(purchase.valorTransacaoReal);
  return { subtitle, description: instalments ?? amount };
}
