/*
 * Offers the type of plan and its taxation as two groups of radio buttons. The component keeps no
 * state: it reads the draft, and each choice goes to `onChange` as a change of one field, so the
 * caller has to merge it into the draft.
 */
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { PROGRESSIVE_TAX, REGRESSIVE_TAX } from '../shared/operations';
import type { SaleDraft } from './draft';

const KINDS = [
  {
    id: 'VGBL',
    label: 'VGBL',
    description: 'Para quem é isento ou faz a declaração simplificada. O imposto recai só sobre o rendimento.',
  },
  {
    id: 'PGBL',
    label: 'PGBL',
    description: 'Para quem faz a declaração completa. Deduz até 12% da renda, e o imposto recai sobre todo o resgate.',
  },
];

/**
 * The ids are texts made from the numeric constants, and `onSelect` turns them back with `Number`
 * before they reach the draft.
 */
const TAXATIONS = [
  { id: String(REGRESSIVE_TAX), label: 'Regressiva', description: 'O imposto cai de 35% para 10% em dez anos.' },
  { id: String(PROGRESSIVE_TAX), label: 'Progressiva', description: 'O imposto segue a tabela do Imposto de Renda.' },
];

/** The two choices that determine how the plan is taxed. */
export function PlanKind({ draft, onChange }: { draft: SaleDraft; onChange(changes: Partial<SaleDraft>): void }) {
  // The type has no default and shows its `missing` text, whereas an unset taxation appears as
  // regressive. Showing that default doesn't write it to the draft, which stays unset until the
  // customer picks an option.
  return (
    <>
      <RadioButtonGroup
        label="Tipo de plano"
        options={KINDS}
        selectedId={draft.typePlan}
        onSelect={(typePlan) => onChange({ typePlan })}
        missing="Escolha o tipo de plano."
      />
      <RadioButtonGroup
        label="Tributação"
        options={TAXATIONS}
        selectedId={String(draft.taxation ?? REGRESSIVE_TAX)}
        onSelect={(id) => onChange({ taxation: Number(id) })}
      />
    </>
  );
}
