/*
 * Asks for the expected yield, saves the proposal and leads on to its first step. The yields come
 * from the options that the previous step left in the draft. Saving comes first because everything
 * after it needs the proposal's number.
 */
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { continueProposal } from '../proposal/flow';
import { RuralPage } from '../RuralPage';
import { fundingFlow } from './flow';
import { preselected, productivityOptions } from './productivity';
import { saveFunding, startOf } from './save';

export default function ProductivityScene(props: FlowProps) {
  const { draft, change } = useFlow(fundingFlow, props);
  // Each id is the option's position in this array, which is why `onSelect` can use it as an
  // index.
  const options = productivityOptions(draft.options);
  // A choice in the draft wins. Otherwise a single option counts as chosen, though the draft
  // doesn't hold it yet.
  const productivity = draft.productivity ?? preselected(options);

  async function proceed() {
    // The draft may lack a preselected yield, so it is added here for both saving and starting.
    const chosen = { ...draft, productivity };
    const saved = await saveFunding(chosen, props.navigation);
    if (!saved) return;
    // Kept before the next request, so that if that one fails, another try finds the saved
    // proposal instead of creating a second one.
    change({ productivity, saved });
    const start = await run(() => startOf(saved.numeroProposta, chosen));
    if (start) continueProposal(start, props.navigation);
  }

  return (
    <RuralPage
      progress={10}
      step={draft.options[0]?.textoDescricaoItem}
      title="Qual produtividade você espera?"
      text="O banco calcula seu orçamento com base nela."
      onSubmit={() => void proceed()}
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <RadioButtonGroup
        name="productivity"
        accessibilityLabel="Produtividade esperada"
        required
        options={options.map(({ id, nomeItem }) => ({ id: String(id), label: nomeItem }))}
        selectedId={options.find(({ realItem }) => realItem === productivity)?.id.toString()}
        onSelect={(id) => change({ productivity: options[Number(id)].realItem })}
      />
    </RuralPage>
  );
}
