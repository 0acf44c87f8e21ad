import { useState } from 'react';
import type { PeriodChoice } from './list';
import type { Bill } from './operations';

/** The bills marked for payment. Marks outlast a change of period, and go with a bill that its list no longer has. */
export function useMarks(choice: PeriodChoice, listed?: Bill[]) {
  const [marks, setMarks] = useState<{ bill: Bill; choice: PeriodChoice }[]>([]);
  const isListed = ({ chaveOBR }: Bill) => !listed || listed.some((bill) => bill.chaveOBR === chaveOBR);
  const kept = marks.filter((mark) => mark.choice !== choice || isListed(mark.bill));
  if (kept.length < marks.length) setMarks(kept);

  const isMarked = ({ chaveOBR }: Bill) => kept.some(({ bill }) => bill.chaveOBR === chaveOBR);
  return {
    marked: kept.map(({ bill }) => bill),
    isMarked,
    onSelectBill: (bill: Bill) =>
      setMarks(isMarked(bill) ? kept.filter((mark) => mark.bill.chaveOBR !== bill.chaveOBR) : [...kept, { bill, choice }]),
  };
}
