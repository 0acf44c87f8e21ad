/*
 * Shows one slip with its amount, details and charges, and leads on to the normal payment screens.
 * The slip is loaded from the route's obligation and filter. Paying first turns its typed line
 * into a way to pay, which may need a request, and navigates only when that has succeeded.
 */
import { KovError } from '@/core/errors';
import { KovNavigation, type Navigation, type ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { writeMoney } from '@/core/text';
import { KovUser } from '@/core/user';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { WaitingNote } from '@/journeys/pendencies/WaitingNote';
import { run } from '@/journeys/task/run';
import { requestPrePayment } from '../../bills/person/operations';
import { typedCode, UNKNOWN_KIND } from '../../bills/shared/code';
import { canBePaid } from '../shared/constants';
import { SlipHead, SlipScreen } from '../slip/SlipScreen';
import type { Obligation, ObligationFilter } from './operations';
import { RecognizedButtonsComponent } from './RecognizedButtonsComponent';
import { chargeLabels, loadSlip, mainLabels, priceOf } from './slip';

/** The screens for paying a bill are above the stack of DDA. */
const backToSlip = () => KovNavigation.navigation?.popToTop();

/** The normal screen for paying a bill, with all its payment methods. */
async function wayToPay(line = ''): Promise<(navigation: Navigation) => void> {
  // A slip without a line is read as an empty code. A code without a payment type ends here with
  // an error, before any request is sent.
  const code = typedCode(line);
  if (!code.paymentType) throw new KovError(UNKNOWN_KIND);
  const { barCodeParams, paymentType: _paymentType } = code;
  // Companies go straight to their own screen with the parsed code, without the pre-payment
  // request that persons need.
  if (KovUser.isPJ()) return (navigation) => navigation.navigate('PaymentDetailPJ', { barCodeParams, _paymentType });
  // The callback comes after the spread, so it wins over a field of the same name in the bank's
  // answer. It takes the customer back to the slip.
  const bill = { ...(await requestPrePayment(code)), paymentModuleCallback: backToSlip };
  return (navigation) => navigation.navigate('PaymentDetail', bill);
}

type Props = ScreenProps<{ obligation: Obligation; filter: ObligationFilter }>;

export default function BankSlipData({ navigation, route }: Props) {
  const query = useAnswer(loadSlip, route.params);
  const slip = query.data;

  async function pay() {
    // The preparation runs as a task and returns a function instead of navigating itself, so the
    // screen changes only after the task is over.
    const open = await run(() => wayToPay(slip?.linhaDigitavel));
    // Without a function to call, nothing happens and the customer stays on the slip.
    open?.(navigation);
  }
  // No way to pay is passed until the slip has loaded, nor when its state rules payment out.
  return (
    <SlipScreen navigation={navigation} line={slip?.linhaDigitavel} onPay={slip && canBePaid(slip.nameState) ? pay : undefined}>
      <Loaded shape="amount" query={query}>
        {(slip) => (
          <>
            <SlipHead state={slip.nameState} amount={writeMoney(priceOf(slip))} beneficiary={slip.beneficiaryName} />
            <WaitingNote about={slip.linhaDigitavel} />
            <Details title={slip.nameGroup} details={mainLabels(slip)} />
            <RecognizedButtonsComponent slip={slip} />
            {slip.lacksTerms ? (
              <NotLoaded what="os encargos e descontos" />
            ) : (
              <Details title="Encargos e descontos" details={chargeLabels(slip)} />
            )}
          </>
        )}
      </Loaded>
    </SlipScreen>
  );
}
