import { NumberField } from '@/design-system/components/field/NumberField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { AbroadScreen } from '../../frame/AbroadScreen';
import { AmountField } from '../../frame/AmountField';
import { useConta, useRotulos } from '../../frame/store';
import { requestFlow } from './flow';

/** How long the customer has lived at the address and, unless they own the home, what it costs. */
export function HousingFields({ hasPrice, ...props }: FlowProps & { hasPrice: boolean }) {
  const { navigation } = props;
  const rotulos = useRotulos();
  const { moeda } = useConta();
  const { draft, change, next } = useFlow(requestFlow, props);
  return (
    <AbroadScreen
      title={rotulos.moradia}
      onClose={() => navigation.navigate('Home')}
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
        {hasPrice && (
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
