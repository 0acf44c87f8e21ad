import { SelectField } from '@/design-system/components/choice/SelectField';
import { Switch } from '@/design-system/components/choice/Switch';
import { Button } from '@/design-system/components/press/Button';
import { DayField } from '@/journeys/day/DayField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { CardRows } from '@/journeys/pages/CardRows';
import { bankDay } from '@/journeys/source/bankDay';
import { CreditPage } from '../../shared/CreditPage';
import { stepIn } from '../stepOf';
import { CIVIL_STATES, type MaritalData, maritalDataOf, maritalProblems, PROPERTY_REGIME } from './draft';
import { fgtsFlow, steps } from './flow';

// The bank sends this value without its accent.
const labels: Record<string, string | undefined> = { [CIVIL_STATES.WIDOWED]: 'Viúvo' };
const optionsOf = (table: Record<string, string>) => Object.values(table).map((id) => ({ id, label: labels[id] ?? id }));

/** The fund needs to know who else owns the home. */
export default function FgtsMaritalStatusStep(props: FlowProps) {
  const { draft, change, next } = useFlow(fgtsFlow, props);
  const problems = maritalProblems(draft);
  const isMarried = draft.civilState === CIVIL_STATES.MARRIED;
  const field = (name: keyof MaritalData, label: string) => ({
    name,
    label,
    inlineValidation: false,
    customValidation: () => problems[name],
  });
  const dayField = (name: 'marryDate' | 'stableUnionDate', label: string) => (
    <DayField {...field(name, label)} value={draft[name]} last={bankDay()} onChange={(day) => change({ [name]: day })} />
  );

  return (
    <CreditPage
      heading="Usar FGTS"
      {...stepIn(steps, 'FgtsMaritalStatusStep')}
      title="Qual é o seu estado civil?"
      onSubmit={() => void next(maritalDataOf(draft))}
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <SelectField
        {...field('civilState', 'Estado civil')}
        optionsList={optionsOf(CIVIL_STATES)}
        value={draft.civilState}
        onSelect={(civilState: string) => change({ civilState })}
      />
      {draft.civilState !== '' && !isMarried && (
        <CardRows>
          <Switch
            label="Vivo em união estável"
            value={draft.haveStableUnion}
            onValueChange={(haveStableUnion) => change({ haveStableUnion })}
          />
        </CardRows>
      )}
      {isMarried && dayField('marryDate', 'Data do casamento')}
      {!isMarried && draft.haveStableUnion && dayField('stableUnionDate', 'Data da união')}
      {(isMarried || draft.haveStableUnion) && (
        <SelectField
          {...field('propertyRegime', 'Regime de bens')}
          optionsList={optionsOf(PROPERTY_REGIME)}
          value={draft.propertyRegime}
          onSelect={(propertyRegime: string) => change({ propertyRegime })}
        />
      )}
    </CreditPage>
  );
}
