import { AmountField } from '@/journeys/amounts/AmountField';
import type { FlowProps } from '@/journeys/flow/flow';
import { RequestStep } from './RequestStep';
import { useDescribed } from './useDescribed';

export default function SetDocumentValue(props: FlowProps) {
  const { draft, document, keep } = useDescribed(props);
  return (
    <RequestStep
      navigation={props.navigation}
      draft={draft}
      title="Qual é o valor do documento?"
      onNext={({ value }) => keep({ value })}
    >
      <AmountField
        name="value"
        accessibilityLabel="Valor do documento"
        initialValue={document.value}
        check={(value) => (value > 0 ? undefined : 'Digite o valor que está no documento.')}
      />
    </RequestStep>
  );
}
