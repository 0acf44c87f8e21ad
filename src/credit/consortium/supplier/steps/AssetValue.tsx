/*
 * Asks what the purchase costs and what it is, then compares the price with the chosen letters. If
 * they don't cover it, the customer must agree to pay the rest to the seller before the journey
 * goes on. The name is written to the draft while it is typed, but the price only reaches it on
 * submit, through next.
 */
import { writeMoney } from '@/core/text';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import type { Amounts, Values } from '@/design-system/form';
import { AmountField } from '@/journeys/amounts/AmountField';
import { ask } from '@/journeys/asking/ask';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CreditPage } from '../../../shared/CreditPage';
import { ConsortiumTexts as Texts } from '../../constants';
import { missingFor, supplierFlow } from '../flow';
import { valueOfLetters } from '../letters';

const BOTTOMSHEET_ENTRANCE_VALUE_TITLE = 'O bem custa mais que suas cartas';
const BUTTON_PAY = 'Dar entrada';
const BUTTON_NOT_PAY = 'Mudar o valor';

export default function CreditLetterAssetValue(props: FlowProps) {
  const { draft, change, next } = useFlow(supplierFlow, props);

  // The form hands over text fields in the first argument and money in the second, which is why
  // the two answers are read from different objects.
  async function submit({ assetName }: Values, { assetValue }: Amounts) {
    // The submitted price is laid over the draft, which still holds the price from an earlier
    // visit. Without this, the shortfall would be worked out from the old price.
    const missing = missingFor({ ...draft, assetValue });
    const pays = () =>
      ask({
        title: BOTTOMSHEET_ENTRANCE_VALUE_TITLE,
        text: `Faltam ${writeMoney(missing)}, que você paga como entrada diretamente ao vendedor.`,
        yes: BUTTON_PAY,
        no: BUTTON_NOT_PAY,
      });
    // The question opens only if something is missing, because the check for zero comes first.
    // With R$ 10.000 missing, a yes moves on and a no leaves the customer on this step to change
    // the price.
    if (missing === 0 || (await pays())) await next({ assetName: assetName.trim(), assetValue });
  }

  return (
    <CreditPage
      heading={draft.purpose.nomeTipoPagamento}
      title="Quanto custa o bem?"
      onSubmit={submit}
      footer={<Button label={Texts.ADVANCE_TEXT} onPressFormBehavior="submit" />}
    >
      <AmountField
        name="assetValue"
        accessibilityLabel="Valor do bem"
        initialValue={draft.assetValue}
        hint={`Suas cartas pagam até ${writeMoney(valueOfLetters(draft.letters))}`}
        check={(cents) => (cents > 0 ? undefined : 'Informe quanto custa o bem.')}
      />
      <TextField
        name="assetName"
        label="O que é?"
        placeholder="Carro, moto, reforma…"
        required
        value={draft.assetName}
        onChangeText={(assetName) => change({ assetName })}
        maxLength={60}
      />
    </CreditPage>
  );
}
