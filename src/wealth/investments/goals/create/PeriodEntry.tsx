/*
 * Lets the customer enter a period as digits plus a unit, months or years. It keeps no state of
 * its own: the parent owns the text and the unit, and receives both together on each change.
 */
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { FieldInput } from '@/design-system/components/field/FieldInput';
import { keyboards } from '@/design-system/masks';
import { cutPeriod, describePeriod, type PeriodUnit } from '../../plan/period';

export interface Period {
  text: string;
  unit: PeriodUnit;
}

const UNITS = [
  { id: 'M', label: 'Meses' },
  { id: 'y', label: 'Anos' },
];

export function PeriodEntry({ period: { text, unit }, onChange }: { period: Period; onChange(period: Period): void }) {
  // The text is cut again for the unit it will belong to. When the unit changes, the digits
  // already typed therefore have to fit the new unit, and the parent never gets a text cut for the
  // old one.
  const change = (typed: string, given: PeriodUnit) => onChange({ text: cutPeriod(typed, given), unit: given });
  return (
    <>
      <SelectButtons
        label="Em quanto tempo?"
        options={UNITS}
        checkedIds={new Set([unit])}
        onSelect={([chosen]) => chosen && change(text, chosen as PeriodUnit)}
      />
      <FieldInput
        name="period"
        label={unit === 'y' ? 'Prazo em anos' : 'Prazo em meses'}
        hint={describePeriod(text, unit)}
        value={text}
        format={(typed) => cutPeriod(typed, unit)}
        inputProps={keyboards.digits}
        onChangeText={(typed) => change(typed, unit)}
      />
    </>
  );
}
