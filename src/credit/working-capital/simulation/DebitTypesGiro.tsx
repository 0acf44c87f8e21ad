/*
 * Lets the company tick the special conditions it authorises before the simulation. The screen
 * holds no state of its own: the ticks are read from the draft, and each change writes a new list
 * of entries back to it.
 */
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { askToLeave } from '../../shared/askToLeave';
import { workingCapitalFlow } from '../flow';
import { GiroPage } from '../GiroPage';

export default function DebitTypesGiro(props: FlowProps) {
  const { draft, change, next } = useFlow(workingCapitalFlow, props);
  // An entry's index is its place in the bank's full list, not among those shown. With treatments
  // 2, 1, 3, 1 the ids are "1" and "3", so they must not be replaced by positions in this list.
  const entries = draft.specialConditions;
  return (
    <GiroPage
      leave={askToLeave}
      progress={55}
      title="E se faltar saldo no vencimento?"
      text="As parcelas saem da conta da empresa. Marque o que mais você autoriza."
      footer={<Button label="Simular" onPress={() => void next()} />}
    >
      <CheckboxGroup
        options={entries.map(({ index, specialCondition }) => ({
          id: String(index),
          label: specialCondition.descricaoCondicaoEspecialMobilePj,
          description: specialCondition.textoCondicaoEspecialMobilePj,
        }))}
        checkedIds={new Set(entries.filter(({ selected }) => selected).map(({ index }) => String(index)))}
        onCheck={(ids) =>
          change({ specialConditions: entries.map((each) => ({ ...each, selected: ids.has(String(each.index)) })) })
        }
      />
    </GiroPage>
  );
}
