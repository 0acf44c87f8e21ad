/*
 * Keeps the discount rows while the customer edits them and decides which errors are visible.
 * Problems are worked out again at each render, while checked and left remember for which rows a
 * missing entry may be shown. check reveals the errors and reports whether there are any, and
 * onAdd relies on it before it adds a row. The rest is bundled as props for the fields.
 */
import { useState } from 'react';
import { type DiscountRow, withAnother } from '@/journeys/amounts/DiscountRows';
import { tell } from '@/journeys/asking/ask';
import { bankDay } from '@/journeys/source';
import { registerCCKEvent } from '../../shared/tracking';
import { OK_I_GOT_IT } from '../shared/words';
import { DISCOUNT_TEXTS, discountProblems, firstDayOf, rangeText } from './discount-rules';
import type { ChargeDraft } from './draft';

const { valueMandatory, dateMandatory, invalidValue, invalidDate, outsideDays } = DISCOUNT_TEXTS;

/** State of the discounts with their errors. Missing values are only reported after the customer has left the field. */
export function useDiscountRows({ discounts, chargeValue, dueDate }: ChargeDraft) {
  // The draft only supplies the rows to start with; edits stay in this state and are not written
  // back here. Without discounts, withAnother provides the start.
  const [rows, setRows] = useState<DiscountRow[]>(
    discounts.length > 0 ? discounts.map((each, id) => ({ ...each, id })) : withAnother([]),
  );
  // Both lists hold row ids and not places, because places shift when a row is removed.
  const [checked, setChecked] = useState<number[]>([]);
  const [left, setLeft] = useState<number[]>([]);
  const today = bankDay();
  const problems = discountProblems(rows, { chargeValue, dueDate, today });

  const errors = problems.map(({ value, date }, place) => {
    const { id } = rows[place];
    const range = rangeText(rows, place, chargeValue);
    const ifChecked = (text: string) => (checked.includes(id) ? text : undefined);
    // A missing value gets the mandatory text after a check, and before that the range if its
    // field was left. A missing date waits for the check. The other errors show at once.
    return {
      errorValue:
        value &&
        {
          missing: ifChecked(valueMandatory) ?? (left.includes(id) ? range : undefined),
          'too high': range,
          'out of order': invalidValue,
        }[value],
      errorDate: date && { missing: ifChecked(dateMandatory), outside: outsideDays, 'out of order': invalidDate }[date],
    };
  });

  /** Shows all errors. Returns true if there are none. */
  function check(): boolean {
    setChecked(rows.map(({ id }) => id));
    if (problems.some(({ value }) => value === 'out of order')) registerCCKEvent('DISCOUNT', 'DISCOUNT_HIGHER_THAN_PREVIOUS');
    if (problems.some(({ date }) => date === 'out of order')) registerCCKEvent('DISCOUNT', 'DUE_DATE_BEFORE_PREVIOUS');
    // Uses the problems of the current render. setChecked above only changes what the next render
    // shows, so it can't affect this result.
    return problems.every(({ value, date }) => !value && !date);
  }

  function onAdd() {
    if (!check()) {
      if (problems.some(({ value, date }) => value && date)) registerCCKEvent('DISCOUNT', 'ADDING_DISCOUNT_PREVIOUS_EMPTY');
    } else if (rows.at(-1)?.date === dueDate) {
      // A further discount would need a later date, and dates after the due date are refused.
      const text = 'O último desconto já vale até o vencimento. Antecipe a data dele para incluir outro.';
      tell({ icon: 'ui-calendar', title: 'Não cabe outro desconto', text, yes: OK_I_GOT_IT });
    } else {
      setRows(withAnother(rows));
      // rows is still the old list at this point, so going from 2 rows to 3 reports 3.
      registerCCKEvent('DISCOUNT', 'ADDED_DISCOUNT', { DiscountNumber: String(rows.length + 1) });
    }
  }

  function onLeaveValue(place: number) {
    setLeft([...left, rows[place].id]);
    const { value } = problems[place];
    if (value === 'missing') registerCCKEvent('DISCOUNT', 'DISCOUNT_LOWER_THAN_ALLOWED');
    if (value === 'too high') registerCCKEvent('DISCOUNT', 'DISCOUNT_HIGHER_THAN_RECEIVE_VALUE');
  }

  function onChange(changed: DiscountRow[]) {
    // A new row may reuse the id of one that is removed now.
    const staying = (ids: number[]) => ids.filter((id) => changed.some((row) => row.id === id));
    // React calls staying with the current ids, so the ids of removed rows drop out. Otherwise a
    // new row with the same id would show errors before it was touched.
    setChecked(staying);
    setLeft(staying);
    setRows(changed);
  }

  return {
    check,
    props: {
      rows,
      errors,
      dueDate,
      onChange,
      onAdd,
      onLeaveValue,
      // Fills in the current rows and today, so that the fields only have to pass a place.
      firstDayOf: (place: number) => firstDayOf(rows, place, today),
    },
  };
}
