/*
 * Lets the customer tick payment methods and continue by one of two buttons. Both lead to goOn,
 * which asks obstacleOf for a reason to stop, fetches the minimum slip amount if that is what is
 * missing, and then either hands the reason to tellObstacle or moves the flow on. Choosing a Pix
 * key leads to another route, whose callback resumes goOn for the same button.
 */
import { useRef } from 'react';
import { type Cents, Money } from '@/core/text';
import { Title } from '@/design-system/components/text/Title';
import type { FormCore } from '@/design-system/form';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { run } from '@/journeys/task/run';
import { KindChoice } from '../covenant/KindChoice';
import { withPixKey } from '../covenant/kinds';
import { type PixKeyParams, SOURCE_SCREEN } from '../covenant/pix-key';
import { Page } from '../shared/Page';
import { NEXT } from '../shared/words';
import type { ChargeDraft } from './draft';
import { type IssuingProps, useIssuing } from './flow';
import { hasSlip, obstacleOf, type Way } from './kind-rules';
import { noticeSinglePayment } from './notice';
import { tellObstacle } from './obstacles';
import { getBankslipMinValue } from './operations';

/** Payment methods, and whether the charge has a due date. */
export default function ChargePaymentKindsSelection(props: IssuingProps) {
  const { draft, change, next, goTo } = useIssuing(props);
  // In cents. It is kept across renders, so that a fetched amount is not asked for again;
  // undefined means that there is none yet.
  const minimum = useRef<Cents>(undefined);
  const form = useRef<FormCore>(null);
  const kinds = draft.paymentKindsAvailableList;

  const choosePixKey = (way: Way) =>
    props.navigation.navigate('CovenantPixKeySelection', {
      receiveTypeList: kinds,
      receiveSourceScreen: way === 'continue' ? SOURCE_SCREEN.SIMPLE_RECEIVE : SOURCE_SCREEN.CUSTOMIZE_RECEIVE,
      covenantNumber: draft.covenantNumber,
      callbackUpdatePix(key) {
        const paymentKindsAvailableList = withPixKey(kinds, key);
        change({ paymentKindsAvailableList });
        // The new list is passed along because draft in this closure is still the one from before
        // change.
        void goOn(way, { ...draft, paymentKindsAvailableList });
      },
    } satisfies PixKeyParams);

  async function goOn(way: Way, charge: ChargeDraft = draft): Promise<void> {
    const obstacle = obstacleOf(charge, way, minimum.current);
    if (obstacle === 'minimum unknown') {
      minimum.current = await run(async () => Money.cents((await getBankslipMinValue()).valorMinimoBoleto));
      // Without an amount it stops here, and the next press tries again. With one, the repeated
      // call can't meet 'minimum unknown' any more, so it doesn't go round a second time.
      return minimum.current === undefined ? undefined : goOn(way, charge);
    }
    if (obstacle) {
      // Marks the question if nothing is ticked.
      form.current?.submit();
      return tellObstacle(obstacle, {
        way,
        hasSlip: hasSlip(charge),
        minimum: minimum.current,
        changeValue: () => goTo('ChargeInitial'),
        choosePixKey: () => choosePixKey(way),
        untick: (fits) =>
          change({
            paymentKindsAvailableList: charge.paymentKindsAvailableList.map((kind) =>
              fits(kind.paymentKindCode) ? { ...kind, checked: false } : kind,
            ),
          }),
      });
    }
    // Pix alone with 'continue' gives a charge without a due date. If a slip is ticked, the same
    // button goes through the notice and sets hasDueDate, just as 'due date' does.
    if (way === 'continue' && !hasSlip(charge)) return next({ hasDueDate: false });
    return noticeSinglePayment(hasSlip(charge), () => void next({ hasDueDate: true }));
  }

  return (
    <Page
      title="Nova cobrança"
      next={{ label: NEXT, onPress: () => void goOn('continue') }}
      other={{ label: 'Incluir vencimento', onPress: () => void goOn('due date') }}
    >
      <Title>Como você quer receber?</Title>
      <ScreenForm ref={form}>
        <KindChoice kinds={kinds} onChange={(paymentKindsAvailableList) => change({ paymentKindsAvailableList })} />
      </ScreenForm>
    </Page>
  );
}
