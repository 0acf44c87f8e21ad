import type { ScreenProps } from '@/core/navigation';
import { choose } from '@/journeys/asking/choose';
import { FinancingChoice } from '../financings/FinancingChoice';
import type { FinancingOperation } from '../financings/operations';
import { type FgtsDraft, newDraft, purposes } from './draft';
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

export default function FgtsUse({ navigation }: ScreenProps) {
  async function begin(operation: FinancingOperation) {
    const option = await choose({ title: 'O que você quer fazer com seu FGTS?', options });
    if (!option) return;
    const isLeft = (draft: FgtsDraft) =>
      draft.option === option &&
      draft.operationData.operationSystemNumber === operation.operationSystemNumber &&
      !draft.registered;
    if (!fgtsFlow.continue(isLeft, {}, navigation)) fgtsFlow.begin(newDraft(operation, option), navigation);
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
