import { useEffect, useRef } from 'react';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Button } from '@/design-system/components/press/Button';
import { type ChoiceList, useDependentChoices } from './useDependentChoices';

interface Props {
  /** From the first to the last. */
  lists: ChoiceList[];
  /** The ids that were chosen before. */
  initial?: string[];
  /** Gets the ids that are chosen, as far as the customer has come, and what they are called. */
  onChange?(chosen: string[], labels: string[]): void;
}

/** Fields of which each offers what fits the choices before it. The form gets the ids by the names of the lists. */
export function DependentChoices({ lists, initial, onChange }: Props) {
  const { options, chosen, choose, begin } = useDependentChoices(lists, initial);
  const report = useRef(onChange);
  useEffect(() => {
    report.current = onChange;
  });
  useEffect(() => {
    const labels = chosen.map((id, place) => options[place]?.find((option) => option.id === id)?.label ?? '');
    report.current?.(chosen, labels);
  }, [chosen, options]);

  return (
    <>
      {lists.map(({ name, label, none, missing = 'Campo obrigatório' }, place) => (
        <SelectField
          key={name}
          name={name}
          label={label}
          selectionLabel={none}
          inlineValidation={false}
          // What waits for an earlier choice can't be missing yet.
          customValidation={(id) => (id || none || (place > 0 && !options[place]) ? '' : missing)}
          disabled={!options[place]}
          optionsList={options[place] ?? []}
          value={chosen[place] ?? ''}
          onSelect={(id) => void choose(place, id)}
        />
      ))}
      {options.length === 0 && <Button label="Tentar de novo" kind="transparent" size="small" onPress={begin} />}
    </>
  );
}
