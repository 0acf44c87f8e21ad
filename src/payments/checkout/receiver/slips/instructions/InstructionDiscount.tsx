import { useState } from 'react';
import { DayField } from '@/journeys/day/DayField';
import { bankDay } from '@/journeys/source';
import { fromDots, toDots } from '../../shared/days';
import { AmountOrShare } from './AmountOrShare';
import { type EditorProps, saveInstruction } from './editor';

export default function InstructionDiscount(props: EditorProps) {
  const { billValue, discountValue, discountPercentage, discountDate, expirationDate } = props.route.params;
  const [day, setDay] = useState(fromDots(discountDate || expirationDate));
  const save = (amount: number, share: number) =>
    void saveInstruction(props, {
      valorDescontoTitulo: amount,
      percentualDescontoTitulo: share,
      dataDescontoTitulo: amount || share ? toDots(day) : '',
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
        last={fromDots(expirationDate)}
        value={day}
        onChange={setDay}
      />
    </AmountOrShare>
  );
}
