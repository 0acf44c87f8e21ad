/*
 * Lists the health questions with the customer's answers for a last check, then moves on, which is
 * when the step's save function sends the declaration.
 */
import { useState } from 'react';
import type { FlowProps } from '@/journeys/flow/flow';
import { Figures } from '../../kit/Figures';
import { QuoteScreen } from '../../quote/QuoteScreen';
import { askedOf, writeAnswer } from '../../quote/questions/questions';
import { useQuote } from '../../quote/quote';
import type { LifeDraft } from '../draft';
import { healthQuestions } from './health';

export default function HealthDeclarationClosingScreen(props: FlowProps) {
  const quote = useQuote<LifeDraft>(props);
  const { answers } = quote.draft;
  // Passing the function itself makes React call it on the first render only.
  const [questions] = useState(healthQuestions);
  // Expanding one question at a time keeps its rows together, ahead of the next question's.
  const rows = questions
    .flatMap((question) => askedOf([question], answers))
    .map((asked) => ({ label: asked.title, value: writeAnswer(asked, answers) }));
  return (
    <QuoteScreen
      quote={quote}
      title="Está tudo certo?"
      subtitle="Uma resposta falsa ou omitida pode tirar o direito à indenização."
      next={{ label: 'Enviar declaração', onPress: () => quote.next() }}
    >
      <Figures sections={[{ rows }]} />
    </QuoteScreen>
  );
}
