/*
 * Shows payment sources as radio buttons. The group works with ids and the callers with positions,
 * so a pressed id is translated back into its place in `sources`.
 */
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { useReais } from '@/journeys/amounts/amounts';
import { describeSource, type PaymentSource, sourceId } from '@/journeys/source';

interface Props {
  label: string;
  sources: PaymentSource[];
  chosen?: PaymentSource;
  /** Also called if the chosen source is tapped, because the screen then closes. */
  onSelect(place: number): void;
}

/**
 * The first source with the pressed id is taken, so two sources with the same id couldn't be told
 * apart.
 */
export function SourceOptions({ label, sources, chosen, onSelect }: Props) {
  const reais = useReais();
  return (
    <RadioButtonGroup
      accessibilityLabel={label}
      selectedId={chosen && sourceId(chosen)}
      onPress={(id) => onSelect(sources.findIndex((source) => sourceId(source) === id))}
      options={sources.map((source) => {
        // This `label` describes one source and hides the outer one, which names the whole group.
        const { label, description } = describeSource(source, reais);
        return { id: sourceId(source), label, description };
      })}
    />
  );
}
