/*
 * Lets the customer set the share and the day, starting from the terms in the draft. The flow
 * skips this step when the choice ends the conversion, as there is nothing to set.
 */
import { useState } from 'react';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { DayPicker } from '@/journeys/day/DayPicker';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { ConversionStep } from './ConversionStep';
import { conversionFlow } from './flow';

/**
 * Each of these days exists in every month, February included.
 */
const DAYS = [5, 10, 15, 20, 25];
/**
 * The ids are the percentages as text, which onSelect turns back into numbers.
 */
const shares = [
  { id: '100', label: 'Todos os pontos' },
  { id: '50', label: 'Metade dos pontos', description: 'A outra metade continua guardada' },
];

/** The customer chooses the share of points to convert, and the day. */
export default function Step2CashbackAutomatic(props: FlowProps) {
  const { draft, next } = useFlow(conversionFlow, props);
  // A local copy: changes reach the draft only when the customer continues.
  const [terms, setTerms] = useState(draft.terms);
  return (
    <ConversionStep step={2} title="Quanto e quando?" footer={<Button label="Continuar" onPress={() => void next({ terms })} />}>
      <RadioButtonGroup
        label="Quanto converter"
        options={shares}
        selectedId={String(terms.percentualConversao)}
        onSelect={(share) => setTerms({ ...terms, percentualConversao: Number(share) })}
      />
      <DayPicker
        label="Dia do mês"
        days={DAYS}
        value={terms.diaConversao}
        onChange={(diaConversao) => setTerms({ ...terms, diaConversao })}
      />
    </ConversionStep>
  );
}
