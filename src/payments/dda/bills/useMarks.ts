import { useState } from 'react';
import type { PeriodChoice } from './list';
import type { Bill } from './operations';

/** The bills selected for payment. They stay selected when the period changes, but not if they disappear from the list. */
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
