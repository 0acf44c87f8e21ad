import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import type { Agency } from '../operations';

interface Props {
  title?: string;
  agencies: Agency[];
  chosen?: Agency;
  onChoose(agency?: Agency): void;
}

/** A list of branches to choose from. If it is empty, only the title is shown. */
export const AgencyRows = ({ title, agencies, chosen, onChoose }: Props) => (
  <>
    {title && <SectionHeading>{title}</SectionHeading>}
    {agencies.length > 0 && (
      <RadioButtonGroup
        accessibilityLabel={title ?? 'Agências'}
        selectedId={String(chosen?.codigoAgencia ?? '')}
        onSelect={(id) => onChoose(agencies.find(({ codigoAgencia }) => String(codigoAgencia) === id))}
        options={agencies.map(({ codigoAgencia, nomeAgencia, textoEndereco }) => ({
          id: String(codigoAgencia),
          label: nomeAgencia,
          description: textoEndereco,
        }))}
      />
    )}
  </>
);
