/*
 * Asks for the unit first and then for the amount in that unit, keeping both in the draft of the
 * quote. Choosing a unit clears the amount, because a number typed for one unit would mean
 * something else in another. The field is also keyed by unit, so it starts afresh.
 */
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { TextField } from '@/design-system/components/field/TextField';
import type { FlowProps } from '@/journeys/flow/flow';
import { QuoteScreen } from '../quote/QuoteScreen';
import { useQuote } from '../quote/quote';
import type { ClaimDraft } from './product';
import { getItemByMeasuredUnit, MEASUREMENT_UNITS, problemOfQuantity } from './units';

/** The customer enters how much of a harvest was lost. */
export default function ClaimQuantityScreen(props: FlowProps) {
  const quote = useQuote<ClaimDraft>(props);
  // Before the first choice both are empty, which selects no option and hides the amount field, so
  // `label` and `placeholder` aren't used yet.
  const { unit = '', written = '' } = quote.draft.quantity ?? {};
  const { label, placeholder } = getItemByMeasuredUnit(unit);
  return (
    <QuoteScreen quote={quote} title="Quanto da safra se perdeu?" next={{}} onSubmit={() => void quote.next()}>
      <RadioButtonGroup
        name="unit"
        label="Contado em"
        required
        options={MEASUREMENT_UNITS.map((each) => ({ id: each.value, label: each.label }))}
        selectedId={unit}
        onSelect={(id) => quote.change({ quantity: { unit: id, written: '' } })}
      />
      {unit && (
        <TextField
          key={unit}
          name="quantity"
          label={label}
          placeholder={placeholder}
          type="numeric"
          required
          value={written}
          onChangeText={(typed) => quote.change({ quantity: { unit, written: typed } })}
          customValidation={(typed) => problemOfQuantity(typed, unit)}
        />
      )}
    </QuoteScreen>
  );
}
