/*
 * Asks how much the customer pays directly to the seller. The shortfall from missingFor sets the
 * title, the first value in the field and the lower limit that checkEntrance applies, so all of
 * them follow the same price and letters.
 */
import { type Cents, Money, writeMoney } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { AmountField } from '@/journeys/amounts/AmountField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Note } from '@/journeys/pages/Note';
import { CreditPage } from '../../../shared/CreditPage';
import { ConsortiumTexts as Texts } from '../../constants';
import { type Draft, missingFor, supplierFlow } from '../flow';

/** Checks the part that the customer pays directly. It may be zero if the letters cover the whole price. */
export function checkEntrance(entrance: Cents, draft: Pick<Draft, 'assetValue' | 'letters'>): string | undefined {
  const missing = missingFor(draft);
  // With a price of R$ 60.000 and R$ 10.000 missing, R$ 9.999,99 is refused here and R$ 10.000 is
  // accepted. No returned text means that the amount is fine.
  if (entrance < missing) return `A entrada precisa ser de ${writeMoney(missing)} ou mais.`;
  // Equality is refused too, as an entrance of the full price would leave nothing for the letters
  // to pay.
  if (entrance >= draft.assetValue) return 'A entrada precisa ser menor que o valor do bem.';
}

export default function CreditLetterFormEntrance(props: FlowProps) {
  const { draft, next } = useFlow(supplierFlow, props);
  // Also the least that the field starts with. If the customer went back and raised the price, an
  // entrance stored earlier may now be too low, and Money.max lifts it to this amount.
  const missing = missingFor(draft);
  return (
    <CreditPage
      heading={draft.purpose.nomeTipoPagamento}
      title={missing > 0 ? 'De quanto é a entrada?' : 'Você deu alguma entrada?'}
      onSubmit={(_, { entrance }) => void next({ entrance })}
      footer={<Button label={Texts.ADVANCE_TEXT} onPressFormBehavior="submit" />}
    >
      <AmountField
        name="entrance"
        accessibilityLabel="Valor da entrada"
        initialValue={Money.max(draft.entrance, missing)}
        hint={missing > 0 ? undefined : 'Se não deu, é só avançar'}
        check={(cents) => checkEntrance(cents, draft)}
      />
      <Note>A entrada é paga por você ao vendedor. Depois pediremos o comprovante.</Note>
    </CreditPage>
  );
}
