/*
 * Shows the gifts of a plan and writes the choice straight into the draft. If asked for, a second
 * group for the delivery address appears once a gift is selected. A plan without gifts shows
 * nothing.
 */
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import type { Quote } from '../../quote/quote';
import type { PropertyDraft } from '../draft';
import { NO_BENEFIT, type Plan, premiumBenefit, SelectPremiumBenefitAddressEnum } from './plans';

const { Risco, Correspondencia } = SelectPremiumBenefitAddressEnum;
/**
 * The radio group works with text ids, so the numbers become texts here and are turned back with
 * Number when one is selected.
 */
const ADDRESSES = [
  { id: String(Risco), label: 'No imóvel segurado' },
  { id: String(Correspondencia), label: 'No endereço de correspondência' },
];

interface Props {
  plan: Plan;
  quote: Quote<PropertyDraft>;
  /** Without it, the gift is sent to the insured property. */
  asksAddress?: boolean;
}

/** The customer chooses one of the plan's gifts. */
export function BenefitChoice({ plan, quote, asksAddress }: Props) {
  const { draft, change } = quote;
  // Without a benefit the entry for none is marked. Choosing that entry stores NO_BENEFIT in the
  // draft, not an empty value.
  const benefit = premiumBenefit(plan, draft.benefit);
  if (plan.benefits.length === 0) return null;
  return (
    <>
      <RadioButtonGroup
        label="Escolha um benefício, sem custo"
        options={[
          ...plan.benefits.map(({ id, name, text }) => ({ id, label: name, description: text })),
          { id: NO_BENEFIT, label: 'Nenhum' },
        ]}
        selectedId={benefit?.id ?? NO_BENEFIT}
        onSelect={(id) => change({ benefit: id })}
      />
      {asksAddress && benefit && (
        <RadioButtonGroup
          label="Onde você quer receber o benefício?"
          options={ADDRESSES}
          selectedId={String(draft.benefitAddress ?? Risco)}
          onSelect={(id) => change({ benefitAddress: Number(id) })}
        />
      )}
    </>
  );
}
