/*
 * Asks for the years at the address and, for customers who don't own their home, the monthly or
 * other cost in the account's currency. Two steps of the flow share this form, and `ownsHome`
 * decides from the draft which fields it has. The footer's button submits the form, and only the
 * form's `onSubmit` goes on to the next step.
 */
import { NumberField } from '@/design-system/components/field/NumberField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { AbroadScreen } from '../../frame/AbroadScreen';
import { AmountField } from '../../frame/AmountField';
import { useConta, useRotulos } from '../../frame/store';
import { ownsHome, requestFlow } from './flow';

/** How long the customer has lived at the address and, unless they own the home, what it costs. */
export default function HousingFields(props: FlowProps) {
  const rotulos = useRotulos();
  const { moeda } = useConta();
  const { draft, change, next } = useFlow(requestFlow, props);
  // Both fields write straight into the draft and read their value back from it. The check on the
  // years compares with `undefined` instead of testing for a falsy value, so 0 years counts as an
  // answer.
  return (
    <AbroadScreen
      title={rotulos.moradia}
      onClose={() => props.navigation.navigate('Home')}
      footer={<Button label={rotulos.continuar} onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={() => void next()}>
        <NumberField
          name="anosHabitacao"
          label={rotulos.anosHabitacao}
          maxLength={2}
          value={draft.anosHabitacao}
          customValidation={() => (draft.anosHabitacao === undefined ? rotulos.campoObrigatorio : undefined)}
          onChange={({ value }) => change({ anosHabitacao: value })}
        />
        {!ownsHome(draft) && (
          <AmountField
            name="valorHabitacao"
            label={rotulos.valorHabitacao}
            currency={moeda}
            missing={rotulos.campoObrigatorio}
            amount={draft.valorHabitacao}
            onChange={(valorHabitacao) => change({ valorHabitacao })}
          />
        )}
      </ScreenForm>
    </AbroadScreen>
  );
}
