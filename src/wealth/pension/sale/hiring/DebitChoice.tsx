import type { Quote } from '@/insurance';
import { tell } from '@/journeys/asking/ask';
import { DayPicker, EVERY_MONTH } from '@/journeys/day/DayPicker';
import { checkDeclaration, NO_DECLARATION, OriginDeclaration } from '../../shared/OriginDeclaration';
import { isExposed, type SaleDraft } from '../draft';
import { monthlyTotal } from './hiring';

/** Returns false after telling the customer what is missing. */
export function checkDebit(draft: SaleDraft, mayLackDay = false): boolean {
  if (isExposed(draft) && !checkDeclaration(draft.declaration ?? NO_DECLARATION)) return false;
  if (draft.debitDay || mayLackDay || monthlyTotal(draft) === 0) return true;
  tell({
    title: 'Escolha o dia do débito',
    text: 'É nele que a contribuição sai da sua conta, todo mês.',
  });
  return false;
}

interface Props {
  quote: Quote<SaleDraft>;
  suggested?: number;
  /** Shown instead of the suggested day. */
  hint?: string;
}

/** The day of the monthly debit. Politically exposed persons also state where the money comes from. */
export function DebitChoice({ quote: { draft, change }, suggested, hint }: Props) {
  return (
    <>
      {monthlyTotal(draft) > 0 && (
        <DayPicker
          label="Dia do débito"
          // The company may suggest a day that not every month has.
          days={suggested && !EVERY_MONTH.includes(suggested) ? [...EVERY_MONTH, suggested] : EVERY_MONTH}
          value={draft.debitDay}
          suggested={suggested}
          hint={hint}
          onChange={(debitDay) => change({ debitDay })}
        />
      )}
      {isExposed(draft) && (
        <OriginDeclaration value={draft.declaration ?? NO_DECLARATION} onChange={(declaration) => change({ declaration })} />
      )}
    </>
  );
}
