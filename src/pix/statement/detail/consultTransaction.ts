import { KovError } from '@/core/errors';
import { optional } from '@/core/query';
import { SOMETHING_WRONG } from '../../shared/gateway';
import { passesPilot } from '../../shared/pilots';
import { pixProfile } from '../../shared/profile';
import type { EntryName } from '../entries';
import { consultMedOf, type MedState } from '../med/consultMedOf';
import type { Direction } from '../med/medView';
import { hasBeenPaid } from '../status';
import {
  consultRefunds,
  consultStatementEntry,
  getTransactionDetail,
  getTransactionDetailV4,
  type Refund,
  type TransactionDetail,
  TypeSolicitation,
} from './operations';

/** A payment from the point of view of the payer or the recipient. */
export interface Transaction extends MedState {
  direction: Direction;
  /**
   * The id used in the list: the end-to-end identifier, or the bank's own one if the customer came from another payment's
   * details.
   */
  id: string;
  detail: TransactionDetail;
  /** Undefined if they couldn't be loaded. */
  refunds?: Refund[];
}

/** The details are also useful without the refunds. */
async function refundsOf(detail: TransactionDetail, direction: Direction): Promise<Refund[] | undefined> {
  const { codigoIdentificadorPagamento, codigoIdentificadorPagamentoPai, codigoEstadoPagamento } = detail;
  // What has been received was paid.
  if (codigoIdentificadorPagamentoPai || (direction === 'payment' && !hasBeenPaid(codigoEstadoPagamento))) return [];
  const codigoTipoSolicitacao = direction === 'payment' ? TypeSolicitation.PAYMENT : TypeSolicitation.RECEIVEMENT;
  const asked = consultRefunds({ codigoIdentificadorPagamento, codigoTipoSolicitacao });
  return optional(asked.then(({ listaDevolucoes = [] }) => listaDevolucoes));
}

/** If the dispute can't be loaded, the whole result fails. Otherwise a disputed payment could look like a normal one. */
export async function consultTransaction(entry: EntryName | undefined, direction: Direction): Promise<Transaction> {
  const id = entry?.codigo || entry?.codigoIdentificadorPagamento;
  if (!id) throw new KovError(SOMETHING_WRONG);
  const { cashPilot, statement } = pixProfile();
  const older = passesPilot(cashPilot) ? getTransactionDetailV4 : getTransactionDetail;
  const consult = statement.hasPlainDetails ? older : consultStatementEntry;
  const detail = await consult({ codigoIdentificadorPagamento: id });
  const [med, refunds] = await Promise.all([consultMedOf(detail), refundsOf(detail, direction)]);
  return { ...med, direction, id, detail, refunds };
}
