/*
 * Sorts a purchase's instalments into paid and remaining ones, and prepares what the screens show
 * and send about them. `anticipationOf` builds on `organizeParcels`: the size of its second group
 * decides whether anything can be paid early, and becomes the number sent to the bank. The state
 * from the bank comes first, and the server's date steps in for states that `QuotaEnum` doesn't
 * list.
 */
import { DateUtil, daysBetween } from '@/core/date';
import { inReais } from '@/core/text';
import { KovUser } from '@/core/user';
import { QuotaEnum } from '../../codes';
import type { Transaction } from '../../invoices/model';
import type { ShownPurchase } from '../receipt';
import type { Parcel, ParcelList } from './operations';

export const TEXT_ANTECIPACAO_PARCELAS = {
  pagas: 'PAGAS',
  restantes: 'RESTANTES',
  valorAntecipado: 'VALOR A SER ANTECIPADO',
  descricaoAntecipacao:
    'Você pode antecipar as parcelas pendentes para liberar o limite de compras do seu cartão. O valor total será antecipado para a próxima fatura.',
};

export const isParcelAlreadyPaid = (state: string) => state === QuotaEnum.PAID;

/**
 * Typed as `string[]` so that `includes` accepts whatever state the bank sends.
 */
const known: string[] = Object.values(QuotaEnum);
/** If we don't know an instalment's state, the day decides on which it's added to an invoice. */
const isBehind = ({ codigoEstadoParcela: state, dataTransferenciaPrevisto: day }: Parcel) =>
  known.includes(state)
    ? isParcelAlreadyPaid(state)
    : Boolean(day) && daysBetween(DateUtil.newDate(day), KovUser.serverNow()) > 0;

/**
 * Each instalment lands in exactly one group, and both keep the bank's order. One with an unknown
 * state and no date goes to `other`, as nothing shows that its day has passed.
 */
export const organizeParcels = (parcels: Parcel[]) => ({
  paid: parcels.filter(isBehind),
  other: parcels.filter((parcel) => !isBehind(parcel)),
});

/** "2 de 6 - maio/2026" */
export const nameParcel = ({ numeroParcela, dataTransferenciaPrevisto: day }: Parcel, count: number) =>
  `${numeroParcela} de ${count} - ${DateUtil.format(day, 'MMMM/YYYY')}`;

/**
 * What the caller already knows about the purchase and its invoice. The instalments themselves
 * come separately, as a `ParcelList`.
 */
export interface AnticipationParams {
  transaction: Pick<Transaction, 'codigoAprovacaoTransacao' | 'dataMovimentoContaCartao' | 'textoMovimentoContaCartao'>;
  cardAccountNumber: number;
  /** "DD/MM/YYYY" */
  billDueDate?: string;
  cardModalityName?: string;
}

/** Parameters for "ConfirmParcelAnticipation". Undefined if no instalments are left. */
export function anticipationOf({ listaTransacao = [], valorAntecipacao }: ParcelList, params: AnticipationParams) {
  const { length } = organizeParcels(listaTransacao).other;
  // Besides hiding the option, this makes sure that the list has a first entry to read below.
  if (length === 0) return undefined;
  const { codigoAprovacaoTransacao, dataMovimentoContaCartao } = params.transaction;
  // With three instalments of which one is paid, `numberOfParcelsToAnticipate` is 2. A due date of
  // "10/06/2026" becomes "Vence dia 10/06", and a missing one stays undefined. The sequential
  // number may come from a paid instalment, since it stands for the purchase.
  return {
    purchase: { codigoAprovacaoTransacao, dataMovimentoContaCartao, numeroContaCartao: params.cardAccountNumber },
    purchaseTitle: params.transaction.textoMovimentoContaCartao,
    cardName: params.cardModalityName,
    dueDate: params.billDueDate && `Vence dia ${params.billDueDate.slice(0, 5)}`,
    anticipatedValue: valorAntecipacao,
    numberOfParcelsToAnticipate: length,
    sequentialNumber: listaTransacao[0].numeroSequencialCompraParcelado,
  };
}

export type Anticipation = NonNullable<ReturnType<typeof anticipationOf>>;

/** The original purchase that the customer later split into instalments. */
export interface LinkedPurchase {
  /**
   * Used if the purchase has no cash price of its own. A price of 0 counts as known, because `??`
   * skips just null and undefined.
   */
  valorCompra?: number | string;
}

/** The price once the instalments are cancelled, in reais or already formatted. */
export const cashPriceOf = (
  purchase: Pick<ShownPurchase, 'valorCompraAVistaOriginal' | 'valorTransacao'>,
  linked?: LinkedPurchase,
) => purchase.valorCompraAVistaOriginal ?? linked?.valorCompra ?? inReais(purchase.valorTransacao);
