import { KovError } from '@/core/errors';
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

/** One Pix as one of its two parties sees it. */
export interface Transaction extends MedState {
  direction: Direction;
  /** As the entry named it: the end-to-end identifier, or the bank's own one where another detail has led here. */
  id: string;
  detail: TransactionDetail;
  refunds: Refund[];
}

async function refundsOf(detail: TransactionDetail, direction: Direction) {
  const { codigoIdentificadorPagamento, codigoIdentificadorPagamentoPai, codigoEstadoPagamento } = detail;
  if (codigoIdentificadorPagamentoPai || !hasBeenPaid(codigoEstadoPagamento)) return [];
  const codigoTipoSolicitacao = direction === 'payment' ? TypeSolicitation.PAYMENT : TypeSolicitation.RECEIVEMENT;
  return (await consultRefunds({ codigoIdentificadorPagamento, codigoTipoSolicitacao })).listaDevolucoes ?? [];
}

/** All or nothing: a contested Pix must never show as an ordinary one. */
export async function consultTransaction(entry: EntryName | undefined, direction: Direction): Promise<Transaction> {
  const id = entry?.codigo || entry?.codigoIdentificadorPagamento;
  if (!id) throw new KovError(SOMETHING_WRONG);
  const { cashPilot, statement } = pixProfile();
  const older = passesPilot(cashPilot) ? getTransactionDetailV4 : getTransactionDetail;
  const detail = await (statement.hasPlainDetails ? older : consultStatementEntry)({ codigoIdentificadorPagamento: id });
  const [med, refunds] = await Promise.all([consultMedOf(detail), refundsOf(detail, direction)]);
  return { ...med, direction, id, detail, refunds };
}
