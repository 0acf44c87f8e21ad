import { useEffect, useRef } from 'react';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Button } from '@/design-system/components/press/Button';
import { type ChoiceList, useDependentChoices } from './useDependentChoices';

interface Props {
  /** In the order in which they are chosen. */
  lists: ChoiceList[];
  /** Ids of a previous choice. */
  initial?: string[];
  /** Called with the ids and labels that have been chosen so far. */
  onChange?(chosen: string[], labels: string[]): void;
}

/**
 * A group of fields in which the options of each depend on the choices before it. The form receives the ids by the names of the
 * lists.
 */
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

  // Every list begins with the entry for no choice.
  const drawn = ({ mayBeEmpty }: ChoiceList, place: number) => !mayBeEmpty || options[place]?.length !== 1;

  return (
    <>
      {lists.filter(drawn).map(({ name, label, none, missing = 'Campo obrigatório' }, place) => (
        <SelectField
          key={name}
          name={name}
          label={label}
          selectionLabel={none}
          inlineValidation={false}
          // A field that still waits for a previous choice doesn't show an error.
          customValidation={(id) => (id || none || (place > 0 && !options[place]) ? '' : missing)}
          disabled={!options[place]}
          // The entry that removes a choice only appears when there is one.
          optionsList={(options[place] ?? []).filter(({ id }) => id || none || chosen[place])}
          value={chosen[place] ?? ''}
          onSelect={(id) => void choose(place, id)}
        />
      ))}
      {options.length === 0 && <Button label="Tentar de novo" kind="transparent" size="small" onPress={begin} />}
    </>
  );
}
