/*
 * Shows the amount that the calculator suggested and takes it back to the plans. It needs
 * `calculated` in the draft, so it can't be opened before the calculator has answered.
 */
import { inReais } from '@/core/text';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import type { FlowProps } from '@/journeys/flow/flow';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { mustHave, useQuote } from '../../quote/quote';
import type { LifeDraft } from '../draft';

export default function CalculatorResultScreen(props: FlowProps) {
  const quote = useQuote<LifeDraft>(props);
  const { valorCapitalSugerido, textoExplicacao } = mustHave(quote.draft.calculated, 'the calculator');
  // A new `wanted` object is written on each press, and the plans screen reacts to that change.
  const take = () => quote.goTo('LifePlansScreen', { wanted: { valorCapital: valorCapitalSugerido } });
  return (
    <QuoteScreen
      quote={quote}
      title="A cobertura que sugerimos"
      progress={100}
      next={{ label: 'Ver planos com este valor', onPress: take }}
    >
      <AmountHead amount={inReais(valorCapitalSugerido)} text={textoExplicacao} />
    </QuoteScreen>
  );
}
