import { KovError } from '@/core/errors';
import { KovNavigation, type Navigation, type ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { run } from '@/journeys/task/run';
import { requestPrePayment } from '../../bills/person/operations';
import { typedCode, UNKNOWN_KIND } from '../../bills/shared/code';
import { type BillDetail, getObligationDetail } from '../slip/operations';
import { SlipScreen } from '../slip/SlipScreen';
import type { Obligation } from './operations';

/** The screens for paying a bill are above the stack of DDA. */
const backToSlip = () => KovNavigation.navigation?.popToTop();

/** The normal screen for paying a bill, with all its payment methods. */
async function wayToPay(line = ''): Promise<(navigation: Navigation) => void> {
  const code = typedCode(line);
  if (!code.paymentType) throw new KovError(UNKNOWN_KIND);
  const { barCodeParams, paymentType: _paymentType } = code;
  if (KovUser.isPJ()) return (navigation) => navigation.navigate('PaymentDetailPJ', { barCodeParams, _paymentType });
  const bill = { ...(await requestPrePayment(code)), paymentModuleCallback: backToSlip };
  return (navigation) => navigation.navigate('PaymentDetail', bill);
}

export default function BankSlipData({ navigation, route }: ScreenProps<{ obligation: Obligation }>) {
  const { idServiceNumber, originSystem } = route.params.obligation;
  const keys = { numeroUnicoServicoEletronico: idServiceNumber, siglaSistemaOrigem: originSystem };

  async function pay({ linhaDigitavel }: BillDetail) {
    const open = await run(() => wayToPay(linhaDigitavel));
    open?.(navigation);
  }
  return <SlipScreen navigation={navigation} query={useAnswer(getObligationDetail, keys)} onPay={pay} />;
}
