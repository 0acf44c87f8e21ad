/*
 * Quote step that asks for the day of the later debits. The day lives in the quote's draft, not in
 * the screen: the picker writes it with `quote.change`, and the next button stays disabled until
 * one is there.
 */
import { DayPicker } from '@/journeys/day/DayPicker';
import type { FlowProps } from '@/journeys/flow/flow';
import { QuoteScreen } from '../quote/QuoteScreen';
import { useQuote } from '../quote/quote';

export default function LifeDebitDayScreen(props: FlowProps) {
  const quote = useQuote(props);
  const { debitDay } = quote.draft;
  return (
    <QuoteScreen
      quote={quote}
      title="Qual é o melhor dia para o débito?"
      subtitle="A primeira parcela é paga na contratação, as outras neste dia."
      next={{ disabled: !debitDay, onPress: () => quote.next() }}
    >
      <DayPicker accessibilityLabel="Dia do débito" value={debitDay} onChange={(day) => quote.change({ debitDay: day })} />
    </QuoteScreen>
  );
}
