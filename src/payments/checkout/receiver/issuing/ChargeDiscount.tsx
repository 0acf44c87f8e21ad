/*
 * Asks for the discounts for early payment and stores them in the draft. Both buttons run through
 * `goOn`, which checks whatever was entered before it either keeps the discounts or clears them.
 */
import { writeMoney } from '@/core/text';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { DiscountRows } from '@/journeys/amounts/DiscountRows';
import { registerCCKEvent } from '../../shared/tracking';
import { Page } from '../shared/Page';
import { tellProblem } from '../shared/tellProblem';
import { NEXT } from '../shared/words';
import { isUntouched } from './discount-rules';
import { type IssuingProps, useIssuing } from './flow';
import { useDiscountRows } from './useDiscountRows';

/** Discounts for early payment. */
export default function ChargeDiscount(props: IssuingProps) {
  const { draft, next } = useIssuing(props);
  const { check, props: list } = useDiscountRows(draft);

  /** An incomplete discount must never be dropped silently, not even by the button that continues without discounts. */
  function goOn(isWanted: boolean) {
    // Untouched rows skip the check, so the main button also continues from an empty form, without
    // a discount.
    const isEntered = !isUntouched(list.rows);
    if (isEntered && !check()) return tellProblem('Confira o valor e a data de cada desconto.');
    // Only date and value of each row go into the draft; anything else a row holds stays on this
    // screen.
    if (isEntered && isWanted)
      return void next({ discountSelected: true, discounts: list.rows.map(({ date, value }) => ({ date, value })) });
    registerCCKEvent('DISCOUNT', 'ADVANCED_WITHOUT_DISCOUNT');
    // The empty list replaces discounts saved on an earlier visit. Complete rows are dropped here
    // too if the customer chose to go on without a discount.
    void next({ discounts: [] });
  }

  return (
    <Page
      title="Nova cobrança"
      next={{ label: NEXT, onPress: () => goOn(true) }}
      other={{ label: 'Seguir sem desconto', onPress: () => goOn(false) }}
    >
      <Title>Qual o desconto para quem paga antes?</Title>
      <DiscountRows {...list} />
      <Caption>{`A cobrança é de ${writeMoney(draft.chargeValue)} e vence em ${draft.dueDate}. O maior desconto vem primeiro.`}</Caption>
    </Page>
  );
}
