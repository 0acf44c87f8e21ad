/*
 * Asks for the amount on the document being described and keeps the document with it. The amount
 * is stored only after the check passes and the employee continues.
 */
import type { Cents } from '@/core/text';
import { AmountField } from '@/journeys/amounts/AmountField';
import type { FlowProps } from '@/journeys/flow/flow';
import { estimateProblem } from '../documents';
import { RequestStep } from './RequestStep';
import { useDescribed } from './useDescribed';

export default function SetDocumentValue(props: FlowProps) {
  const { draft, document, keep } = useDescribed(props);

  function check(value: Cents) {
    if (value <= 0) return 'Digite o valor que está no documento.';
    // The document still has its old amount while the employee types, so the check gets a copy
    // with the new one. It is judged against the amount requested in the draft.
    return estimateProblem({ ...document, value }, draft.value);
  }
  return (
    <RequestStep
      navigation={props.navigation}
      draft={draft}
      title="Qual é o valor do documento?"
      onNext={(_, { value }) => keep({ value })}
    >
      <AmountField name="value" accessibilityLabel="Valor do documento" initialValue={document.value} check={check} />
    </RequestStep>
  );
}
