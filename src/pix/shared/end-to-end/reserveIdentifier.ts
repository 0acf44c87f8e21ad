import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import { KovUser } from '@/core/user';
import { getCurrentDate, getCurrentDateCobolFormat, isoDay } from '../customer';
import { SOMETHING_WRONG } from '../gateway';
import { inPilot } from '../pilots';
import { pixProfile } from '../profile';
import { DATES, PAYMENT_TYPE_END_TO_END } from '../tables';
import { getBacenCode, getBacenCodeV2, getScheduleBacenCode } from './operations';

interface Purpose {
  /** "DD/MM/YYYY". Absent: today. */
  date?: string;
  isRefund?: boolean;
}

function ask({ date = getCurrentDate(), isRefund = false }: Purpose) {
  const { endToEndPilot } = pixProfile();
  const pjLogado = KovUser.isPJ();
  const day = { pjLogado, dataAgendamento: isRefund ? getCurrentDateCobolFormat() : isoDay(date), horarioAgendamento: '' };
  if (endToEndPilot && inPilot(endToEndPilot)) {
    return getBacenCodeV2({
      ...day,
      tipoPagamentoGeracaoEndToEnd: PAYMENT_TYPE_END_TO_END[isRefund ? 'DEVOLUCAO' : 'PAGAMENTO'],
    });
  }
  const isLater = !isRefund && DateUtil.isAfter(date, getCurrentDate(), DATES.DATE);
  // No login tells the phone the document of an account's holder: 0 leaves it to the bank.
  return isLater ? getScheduleBacenCode({ ...day, cpfCnpjPagador: 0 }) : getBacenCode({ pjLogado, tipoPagDevolucao: isRefund });
}

/** The end-to-end identifier of a payment to come. It is known before anything is paid, so that a lost answer can be looked up. */
export async function reserveIdentifier(purpose: Purpose = {}): Promise<string> {
  const { identificadorBacen } = await ask(purpose);
  if (!identificadorBacen) throw new KovError(SOMETHING_WRONG);
  return identificadorBacen;
}
