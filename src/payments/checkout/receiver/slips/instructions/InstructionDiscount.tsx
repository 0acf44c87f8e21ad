/*
 * Edits the discount with `AmountOrShare`, adding the last day on which it applies. The day lives
 * in this component's state, since `AmountOrShare` passes only the amount and the percentage to
 * `save`.
 */
import { useState } from 'react';
import { withDots, withSlashes } from '@/core/date';
import { DayField } from '@/journeys/day/DayField';
import { bankDay } from '@/journeys/source';
import { AmountOrShare } from './AmountOrShare';
import { type EditorProps, saveInstruction } from './editor';

export default function InstructionDiscount(props: EditorProps) {
  const { billValue, discountValue, discountPercentage, discountDate, expirationDate } = props.route.params;
  const [day, setDay] = useState(withSlashes(discountDate || expirationDate));
  // All three fields are written each time, so the option that wasn't chosen is reset to 0. With
  // "none" both numbers are 0 and the date becomes empty as well.
  const save = (amount: number, share: number) =>
    void saveInstruction(props, {
      valorDescontoTitulo: amount,
      percentualDescontoTitulo: share,
      dataDescontoTitulo: amount || share ? withDots(day) : '',
    });
  return (
    <AmountOrShare
      title="Desconto"
      labels={{ none: 'Sem desconto', amount: 'Um valor', share: 'Um percentual' }}
      amount={discountValue}
      share={discountPercentage}
      billValue={billValue}
      onSave={save}
    >
      <DayField
        name="day"
        label="Para quem paga até"
        first={bankDay()}
        last={withSlashes(expirationDate)}
        value={day}
        onChange={setDay}
      />
    </AmountOrShare>
  );
}
