import { useState } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { today } from '@/design-system/calendar/months';
import { DateField } from '@/design-system/components/calendar/DateField';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Details } from '@/journeys/pages/Details';
import { type NewRule, ruleFacts, ruleOf } from './rule';
import { keepRule } from './signRule';

const ends = [
  { id: 'never', label: 'Até eu excluir' },
  { id: 'day', label: 'Até uma data' },
];

/** Last step of a new rule: its end, and the signature. */
export default function UntilWhenKeep({ navigation, route }: ScreenProps<NewRule>) {
  const [end, setEnd] = useState('never');
  const [lastDay, setLastDay] = useState<string>();
  const rule = ruleOf(route.params, end === 'day' ? lastDay : undefined);
  return (
    <ScreenContainer
      header="Até quando agendar?"
      footer={<Button label="Agendar sempre" debounceTime={500} onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={() => void keepRule(rule, navigation)}>
        <RadioButtonGroup accessibilityLabel="Até quando agendar" options={ends} selectedId={end} onSelect={setEnd} />
        {end === 'day' && (
          <DateField name="endDate" label="Último vencimento" required minDate={today()} value={lastDay} onChange={setLastDay} />
        )}
      </ScreenForm>
      <Details title="Resumo" details={ruleFacts(rule)} />
    </ScreenContainer>
  );
}
