/*
 * Draws the fields for a series without keeping the choice: the parent owns it, and each selection
 * goes up through `onChange` as a complete new one. Both ways to choose an end result in a number
 * of payments, because a last day has its number as id. So another frequency keeps the count, and
 * the last day moves.
 */
import { useMemo } from 'react';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import {
  amountOptions,
  describeSeries,
  ENDLESS,
  lastDayOptions,
  type Repetition,
  RepetitionFrequency,
  RepetitionLimit,
} from './series';

const { WEEKLY, MONTHLY } = RepetitionFrequency;
const { AMOUNT, DATE, UNDETERMINED } = RepetitionLimit;

export interface SeriesChoice {
  frequency: RepetitionFrequency;
  /**
   * Goes together with `count`: `UNDETERMINED` with `ENDLESS`, the others with a number or 0. A
   * series that was chosen by its last day comes back from `choiceOf` as `AMOUNT`.
   */
  limit: RepetitionLimit;
  /** 0 if nothing has been chosen, `ENDLESS` for a series without an end. */
  count: number;
}

/** The initial values of the fields. */
export const choiceOf = ({ frequency, count = 0 }: Repetition = { frequency: MONTHLY }): SeriesChoice => ({
  frequency,
  count,
  limit: count === ENDLESS ? UNDETERMINED : AMOUNT,
});

interface Picker {
  label: string;
  selectionLabel: string;
  missing: string;
}

interface Props {
  /** Date of the first payment. */
  first: string;
  choice: SeriesChoice;
  onChange(choice: SeriesChoice): void;
  texts: { limits: string; amount: Picker; date: Picker };
  frequencies?: RepetitionFrequency[];
}

const frequencyLabels = { [WEEKLY]: 'Toda semana', [MONTHLY]: 'Todo mês' };
const limits = [
  { id: String(AMOUNT), label: 'Quantidade' },
  { id: String(DATE), label: 'Data final' },
  { id: String(UNDETERMINED), label: 'Sem fim' },
];

/** Fields for how often and until when a payment is repeated. */
export function SeriesFields({ first, choice, onChange, texts, frequencies = [WEEKLY, MONTHLY] }: Props) {
  const { frequency, limit, count } = choice;
  // The list of dates is calculated payment by payment up to the 998th, so it is kept until
  // something it depends on changes.
  const ends = useMemo(() => (limit === DATE ? lastDayOptions(first, frequency) : amountOptions()), [limit, first, frequency]);

  function changeLimit(chosen: RepetitionLimit) {
    // Otherwise the series would remain endless although the field is empty.
    if (chosen !== limit) onChange({ frequency, limit: chosen, count: chosen === UNDETERMINED ? ENDLESS : 0 });
  }

  // The select field has the limit as its key, so it starts afresh when amounts give way to dates.
  // A weekly series has a sentence below it even at count 0, a monthly one only from two payments
  // on.
  return (
    <>
      <SelectButtons
        label="Periodicidade"
        options={frequencies.map((each) => ({ id: String(each), label: frequencyLabels[each] }))}
        checkedIds={new Set([String(frequency)])}
        onSelect={([id]) => id && onChange({ ...choice, frequency: Number(id) as RepetitionFrequency })}
      />
      <SelectButtons
        label={texts.limits}
        options={limits}
        stacked
        checkedIds={new Set([String(limit)])}
        onSelect={([id]) => id && changeLimit(Number(id) as RepetitionLimit)}
      />
      {limit !== UNDETERMINED && (
        <SelectField
          key={limit}
          {...(limit === DATE ? texts.date : texts.amount)}
          name="count"
          optionsList={ends}
          value={String(count)}
          onSelect={(id) => onChange({ ...choice, count: Number(id) })}
        />
      )}
      {(frequency === WEEKLY || count > 1) && <Paragraph soft>{describeSeries(first, frequency, count)}</Paragraph>}
    </>
  );
}
