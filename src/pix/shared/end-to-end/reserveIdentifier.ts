import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import { inPilot } from '@/core/features';
import { KovUser } from '@/core/user';
import { bankDay, isAhead } from '@/journeys/source/bankDay';
import { getCurrentDateCobolFormat } from '../customer';
import { SOMETHING_WRONG } from '../gateway';
import { pixProfile } from '../profile';
import { PAYMENT_TYPE_END_TO_END } from '../tables';
import { getBacenCode, getBacenCodeV2, getScheduleBacenCode } from './operations';

interface Purpose {
  /** "DD/MM/YYYY", by default today. */
  date?: string;
  isRefund?: boolean;
  /** Finds the payer's CPF or CNPJ. Only called for a later date. */
  findPayer?(): Promise<number | undefined>;
}

async function ask({ date = bankDay(), isRefund = false, findPayer }: Purpose) {
  const { endToEndPilot } = pixProfile();
  const pjLogado = KovUser.isPJ();
  const day = {
    pjLogado,
    dataAgendamento: isRefund ? getCurrentDateCobolFormat() : DateUtil.format(date, 'YYYY-MM-DD'),
    horarioAgendamento: '',
  };
  if (endToEndPilot && inPilot(endToEndPilot)) {
    const tipoPagamentoGeracaoEndToEnd = PAYMENT_TYPE_END_TO_END[isRefund ? 'DEVOLUCAO' : 'PAGAMENTO'];
    return getBacenCodeV2({ ...day, tipoPagamentoGeracaoEndToEnd });
  }
  const isLater = !isRefund && isAhead(date);
  if (!isLater) return getBacenCode({ pjLogado, tipoPagDevolucao: isRefund });
  return getScheduleBacenCode({ ...day, cpfCnpjPagador: (await findPayer?.()) ?? 0 });
}

/**
 * Reserves the end-to-end identifier of a payment. It is known before the payment is sent, so that the payment can be looked up
 * if its answer is lost.
 */
export async function reserveIdentifier(purpose: Purpose = {}): Promise<string> {
  const { identificadorBacen } = await ask(purpose);
  if (!identificadorBacen) throw new KovError(SOMETHING_WRONG);
  return identificadorBacen;
}
