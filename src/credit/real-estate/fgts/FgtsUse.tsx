import type { ScreenProps } from '@/core/navigation';
import { choose } from '@/journeys/asking/choose';
import { FinancingChoice } from '../financings/FinancingChoice';
import type { FinancingOperation } from '../financings/operations';
import { newDraft, purposes } from './draft';
import { fgtsFlow } from './flow';

const options = [
  {
    label: 'Diminuir as parcelas',
    description: 'Você escolhe quanto usar de cada conta.',
    iconName: 'percent-box',
    value: purposes.AMORTIZE,
  },
  {
    label: 'Quitar o financiamento',
    description: 'O FGTS paga tudo o que falta.',
    iconName: 'check',
    value: purposes.SETTLE,
  },
];

/** If the customer returns to the same purpose, continue with the earlier draft for this loan. */
function draftFor(operation: FinancingOperation, option: number) {
  const left = Object.values(fgtsFlow.drafts.getState()).findLast(
    (draft) =>
      draft?.option === option &&
      draft.operationData.operationSystemNumber === operation.operationSystemNumber &&
      !draft.proposalNumber,
  );
  return left ?? newDraft(operation, option);
}

export default function FgtsUse({ navigation }: ScreenProps) {
  async function begin(operation: FinancingOperation) {
    const option = await choose({ title: 'O que você quer fazer com seu FGTS?', options });
    if (option) fgtsFlow.begin(draftFor(operation, option), navigation);
  }
  return (
    <FinancingChoice
      heading="Usar FGTS"
      title="Em qual financiamento?"
      text="O dinheiro sai do seu FGTS direto para o financiamento."
      onChoose={(operation) => void begin(operation)}
    />
  );
}
