/*
 * Asks for the tax refund and stores it in the draft, where it caps an advance on that refund. If
 * the journey begins here, the refund must reach the line's minimum, otherwise the amount already
 * asked for.
 */
import { Money, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountField } from '@/journeys/amounts/AmountField';
import type { FlowProps } from '@/journeys/flow/flow';
import { CreditPage } from '../../shared/CreditPage';
import { lineOf } from '../draft';
import { useJourney } from '../useJourney';

/** The customer enters the tax refund shown on the receipt of their tax return. */
export default function RefundStep(props: FlowProps) {
  const { draft, next, page } = useJourney(props);
  // The progress below follows from this pair: 1 of 2 gives 50, and 3 of 4 gives 75.
  const [step, steps] = draft.beginsWithRefund ? [1, 2] : [3, 4];
  const least = draft.beginsWithRefund ? Money.cents(lineOf(draft).valorMinimoOperacao ?? 0) : draft.amount;
  // Zero is refused separately because `least` can be 0 too. A refund equal to `least` passes.
  const check = (refund: number) => {
    if (refund <= 0) return 'Digite o valor da sua restituição.';
    return refund < least ? `Para antecipar, a restituição deve ser de pelo menos ${writeMoney(least)}.` : undefined;
  };
  return (
    <CreditPage
      {...page}
      onSubmit={(_, { refund }) => void next({ refund })}
      progress={(100 * step) / steps}
      step={`PASSO ${step} DE ${steps} - VALOR DA RESTITUIÇÃO`}
      title="Qual o valor da sua restituição do IRPF?"
      text={'Você pode encontrar esse valor no campo "imposto a restituir" no seu recibo.'}
      footer={<Button label="AVANÇAR" onPressFormBehavior="submit" />}
    >
      <AmountField autoFocus name="refund" accessibilityLabel="Valor da restituição" initialValue={draft.refund} check={check} />
    </CreditPage>
  );
}
