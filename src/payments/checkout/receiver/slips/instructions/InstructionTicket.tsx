/*
 * Edits the fine with `AmountOrShare` and a field for the days until it applies. The slip stores a
 * date, but the user enters days after the due date, so the value is converted on the way in and
 * out.
 */
import { useState } from 'react';
import { DateUtil } from '@/core/date';
import { DATE_FORMAT_WITH_DOTS, daysAfter } from '../../shared/days';
import { AmountOrShare } from './AmountOrShare';
import { DaysField } from './DaysField';
import { type EditorProps, saveInstruction } from './editor';

/** The fine for late payment. */
export default function InstructionTicket(props: EditorProps) {
  const { billValue, ticketValue, ticketPercentage, ticketDate, expirationDate, payableDate } = props.route.params;
  // With the due date on the 10th and the fine from the 13th, this starts at 3. Without a usable
  // fine date it is 1, the field's minimum.
  const [days, setDays] = useState(daysAfter(expirationDate, ticketDate) ?? 1);
  const save = (amount: number, share: number) =>
    void saveInstruction(props, {
      valorMultaTituloCobranca: amount,
      percentualMultaTitulo: share,
      dataMultaTitulo: amount || share ? DateUtil.add(expirationDate, days, 'd', DATE_FORMAT_WITH_DOTS) : '',
    });
  return (
    <AmountOrShare
      title="Multa"
      labels={{ none: 'Sem multa', amount: 'Um valor', share: 'Um percentual' }}
      amount={ticketValue}
      share={ticketPercentage}
      billValue={billValue}
      onSave={save}
    >
      <DaysField days={days} due={expirationDate} lastDay={payableDate} onChange={setDays} />
    </AmountOrShare>
  );
}
