import { inPilot } from '../../shared/pilots';
import { pixProfile } from '../../shared/profile';
import type { TransactionDetail } from '../detail/operations';
import { firstBlockOf, shouldContestingAppear } from './medView';
import { consultSpecialRefundMechanism, consultTransactionMed, type MedRecord } from './operations';

export interface MedState {
  consultMed?: MedRecord;
  isContesting: boolean;
}

/** The customer gets the newer consult, and the history that comes with it. */
export const hasMedHistory = () => pixProfile().statement.med === 'by pilot' && inPilot('PIX_MED_TEIMOSINHA');

/** A block on the money shows the contest even before its history does. */
async function verifyMedDispute(codigoIdentificadorTransacao: string): Promise<MedState> {
  const consultMed = await consultSpecialRefundMechanism({ codigoIdentificadorTransacao });
  return { consultMed, isContesting: shouldContestingAppear(consultMed) || firstBlockOf(consultMed) !== undefined };
}

/** The contest of a refund is that of the Pix which it gives back. */
export async function consultMedOf(detail: TransactionDetail): Promise<MedState> {
  if (pixProfile().statement.med === 'none') return { isContesting: false };
  const id = detail.codigoIdentificadorPagamentoPai || detail.codigoIdentificadorPagamento;
  if (hasMedHistory()) return verifyMedDispute(id);
  const consultMed = await consultTransactionMed({ codigoIdentificadorTransacao: id });
  return { consultMed, isContesting: shouldContestingAppear(consultMed) };
}
