import { type Cents, writeReais } from '@/core/text';
import { AmountField } from '@/journeys/amounts/AmountField';
import type { FlowProps } from '@/journeys/flow/flow';
import { ASEDocumentType } from '../kinds';
import { RequestStep } from './RequestStep';
import { useDescribed } from './useDescribed';

export default function SetDocumentValue(props: FlowProps) {
  const { draft, document, keep } = useDescribed(props);

  function check(value: Cents) {
    if (value <= 0) return 'Digite o valor que está no documento.';
    const isEstimate = document.object.type === ASEDocumentType.Budget;
    if (isEstimate && value < draft.value) return `O orçamento precisa chegar aos ${writeReais(draft.value)} que você pediu.`;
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
