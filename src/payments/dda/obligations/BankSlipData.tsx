import { useRef } from 'react';
import { KovError } from '@/core/errors';
import { KovNavigation, type ScreenProps } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { run } from '@/journeys/task/run';
import { requestPrePayment } from '../../bills/person/operations';
import { typedCode, UNKNOWN_KIND } from '../../bills/shared/code';
import { useChangesOnReturn } from '../shared/queries';
import { type BillDetail, getObligationDetail } from '../slip/operations';
import { SlipScreen } from '../slip/SlipScreen';
import type { Obligation } from './operations';

/** The screens for paying a bill are above the stack of DDA. */
const backToSlip = () => KovNavigation.navigation?.popToTop();

/** The normal screen for paying a bill, with all its payment methods. */
async function billScreenFor(line = ''): Promise<[screen: string, params: object]> {
  const code = typedCode(line);
  if (!code.paymentType) throw new KovError(UNKNOWN_KIND);
  if (KovUser.isPJ()) return ['PaymentDetailPJ', { barCodeParams: code.barCodeParams, _paymentType: code.paymentType }];
  return ['PaymentDetail', { ...(await requestPrePayment(code)), paymentModuleCallback: backToSlip }];
}

export default function BankSlipData({ navigation, route }: ScreenProps<{ obligation: Obligation }>) {
  const { idServiceNumber, originSystem } = route.params.obligation;
  const keys = { numeroUnicoServicoEletronico: idServiceNumber, siglaSistemaOrigem: originSystem };
  const hasLeft = useRef(false);
  useChangesOnReturn(navigation, hasLeft);

  async function pay({ linhaDigitavel }: BillDetail) {
    const next = await run(() => billScreenFor(linhaDigitavel));
    if (!next) return;
    hasLeft.current = true;
    navigation.navigate(...next);
  }
  return <SlipScreen navigation={navigation} id={keys} load={() => getObligationDetail(keys)} onPay={pay} />;
}
