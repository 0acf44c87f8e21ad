import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import type { Agency } from '../operations';

interface Props {
  title?: string;
  agencies: Agency[];
  /** Branches that are listed above. They are left out, or they would be marked twice. */
  above?: (Agency | undefined)[];
  chosen?: Agency;
  onChoose(agency?: Agency): void;
}

/** A list of branches to choose from. If it is empty, only the title is shown. */
export function AgencyRows({ title, agencies, above = [], chosen, onChoose }: Props) {
  const others = agencies.filter(({ codigoAgencia }) => !above.some((each) => each?.codigoAgencia === codigoAgencia));
  if (agencies.length > 0 && others.length === 0) return null;
  return (
    <>
      {title && <SectionHeading>{title}</SectionHeading>}
      {others.length > 0 && (
        <RadioButtonGroup
          accessibilityLabel={title ?? 'Agências'}
          selectedId={String(chosen?.codigoAgencia ?? '')}
          onSelect={(id) => onChoose(others.find(({ codigoAgencia }) => String(codigoAgencia) === id))}
          options={others.map(({ codigoAgencia, nomeAgencia, textoEndereco }) => ({
            id: String(codigoAgencia),
            label: nomeAgencia,
            description: textoEndereco,
          }))}
        />
      )}
    </>
  );
}
