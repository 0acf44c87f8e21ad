import { useEffect, useState } from 'react';
import { KovError } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { answerAtHand, optional, useAnswer } from '@/core/query';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { goHome } from '@/journeys/flow/goHome';
import { run } from '@/journeys/task/run';
import { BillHeader } from '../shared/BillHeader';
import { type CodeRecord, UNKNOWN_KIND } from '../shared/code';
import { AgreementDetail } from './AgreementDetail';
import { BankSlipDetail } from './BankSlipDetail';
import { listCompanyCards, requestPreAgreementPayment, requestPreTitlePaymentSiloc } from './operations';
import { titleQuery } from './rules';

interface Parameters {
  _paymentType?: string;
  barCodeParams?: CodeRecord;
  isPaymentFromClipboard?: boolean;
}

async function load({ _paymentType, barCodeParams = {} }: Parameters) {
  if (_paymentType === 'CONVENIO') return { agreement: await requestPreAgreementPayment(barCodeParams) };
  if (_paymentType !== 'TITULO') throw new KovError(UNKNOWN_KIND);
  const query = titleQuery(barCodeParams);
  return { query, title: await requestPreTitlePaymentSiloc(query) };
}

/** The details of a company's bill. If it can't be loaded, the customer returns to the code. */
export default function PaymentDetailPJ({ navigation, route: { params } }: ScreenProps<Parameters>) {
  const [bill, setBill] = useState<Awaited<ReturnType<typeof load>>>();
  const { data: cards } = useAnswer(listCompanyCards);
  // The bank prepares the payment for this visit. The loader stays until the whole form can appear.
  useEffect(() => {
    let isOpen = true;
    const leave = () => isOpen && navigation.goBack();
    const loadAll = async () => {
      const loaded = await load(params ?? {});
      // If the cards can't be loaded, the bill can still be paid from an account.
      await optional(answerAtHand(listCompanyCards));
      return loaded;
    };
    void run(loadAll, { leave }).then((loaded) => isOpen && setBill(loaded));
    return () => {
      isOpen = false;
    };
  }, [navigation, params]);

  if (!bill) return <ScreenContainer header={<BillHeader onClose={goHome} />} />;
  const given = { navigation, cards, isPaymentFromClipboard: params?.isPaymentFromClipboard };
  if (bill.agreement) return <AgreementDetail key={bill.agreement.codigoBarra} {...given} bill={bill.agreement} />;
  return <BankSlipDetail key={bill.title.codigoBarra} {...given} first={bill.title} query={bill.query} />;
}
