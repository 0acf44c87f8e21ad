import { useMemo } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useFlow } from '@/journeys/flow/flow';
import { goHome } from '@/journeys/flow/goHome';
import { Loaded } from '@/journeys/pages/Loaded';
import { BillHeader } from '../shared/BillHeader';
import { givenCode, typedCode } from '../shared/code';
import { BillForm } from './BillForm';
import { type DetailParameters, draftOf } from './draft';
import { billFlow } from './flow';
import { type PaymentData, requestPrePayment } from './operations';

type Props = ScreenProps<DetailParameters & { flow?: string }>;

/** The details of a person's bill, with everything that can be chosen. */
export default function PaymentDetail(props: Props) {
  const { params = {} } = props.route;
  const { paymentData, isConvenio = false, noRender } = params;
  const code = givenCode(params);
  const isGiven = paymentData && !code;
  const query = useAskedOnce(() => requestPrePayment(typedCode(code ?? '')), { of: code, enabled: !noRender && !isGiven });
  const bill = isGiven ? { paymentData, isConvenio } : query.data;
  if (bill && !noRender) return <Bill key={code} {...props} {...bill} />;
  return (
    <ScreenContainer header={<BillHeader onClose={goHome} />}>
      {!noRender && <Loaded query={query}>{() => null}</Loaded>}
    </ScreenContainer>
  );
}

function Bill({ navigation, route, paymentData, isConvenio }: Props & { paymentData: PaymentData; isConvenio: boolean }) {
  // If the open screen receives another code, a new payment begins.
  const params = useMemo(() => {
    const { params: given = {} } = route;
    const begun = billFlow.drafts.getState()[given.flow ?? ''];
    return begun && givenCode(begun.opener) !== givenCode(given) ? { ...given, flow: undefined } : given;
  }, [route]);
  const flow = useFlow(billFlow, { navigation, route: { ...route, params } }, (opener) =>
    draftOf(opener, paymentData, isConvenio),
  );
  return <BillForm key={flow.draft.resets} {...flow} />;
}
