import { inPilot } from '@/core/features';
import { pixProfile } from '../../shared/profile';
import type { TransactionDetail } from '../detail/operations';
import { firstBlockOf, shouldContestingAppear } from './medView';
import { consultSpecialRefundMechanism, consultTransactionMed, type MedRecord } from './operations';

export interface MedState {
  consultMed?: MedRecord;
  isContesting: boolean;
}

/** Whether the customer has the newer version with the history. */
export const hasMedHistory = () => pixProfile().statement.med === 'by pilot' && inPilot('PIX_MED_TEIMOSINHA');

/** A blocked amount shows that there is a dispute, even before the history contains it. */
async function verifyMedDispute(codigoIdentificadorTransacao: string): Promise<MedState> {
  const consultMed = await consultSpecialRefundMechanism({ codigoIdentificadorTransacao });
  return { consultMed, isContesting: shouldContestingAppear(consultMed) || firstBlockOf(consultMed) !== undefined };
}

/** For refunds, this finds the dispute of the original payment. */
export async function consultMedOf(detail: TransactionDetail): Promise<MedState> {
  if (pixProfile().statement.med === 'none') return { isContesting: false };
  const id = detail.codigoIdentificadorPagamentoPai || detail.codigoIdentificadorPagamento;
  if (hasMedHistory()) return verifyMedDispute(id);
  const consultMed = await consultTransactionMed({ codigoIdentificadorTransacao: id });
  return { consultMed, isContesting: shouldContestingAppear(consultMed) };
}
