/*
 * Lets the customer choose a benefit for the card, from a list that depends on the offer. The
 * choice goes straight into the draft, and the loaded list follows when the customer continues, so
 * that the confirmation can offer the same choice again.
 */
import { useAnswer } from '@/core/query';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { requestFlow } from './flow';
import { fetchModalityBenefits } from './operations';
import { RequestPage } from './RequestPage';

const WITHOUT_BENEFITS = 'Faltam os benefícios para escolher\nVocê pode continuar o pedido.';

export default function CardOnboardingBenefits(props: FlowProps) {
  const { draft, change, next } = useFlow(requestFlow, props);
  const { codigoModalidade, codigoSubmodalidade, ordemBeneficios } = draft.offer;
  // These three fields of the offer determine which benefits are loaded.
  const modality = { codigoModalidade, codigoSubmodalidade, ordemBeneficios };
  const query = useAnswer(fetchModalityBenefits, modality);
  // Only loading holds the customer back; a failure or an empty list doesn't. After a failure
  // `benefits` stays undefined, and the confirmation leaves the choice out. The radio buttons need
  // text as ids while the draft holds numbers, and a `newBenefit` of 0 means no choice, so no
  // button is selected.
  return (
    <RequestPage
      page="benefits"
      offer={draft.offer}
      {...props}
      // Without a choice, the card has the benefit of the offer.
      onSubmit={!query.isLoading && (() => next({ benefits: query.data }))}
    >
      <Loaded
        query={query}
        isPart
        why={() => WITHOUT_BENEFITS}
        empty={{ iconName: 'rewards-gift', title: 'Nenhum benefício para escolher', text: 'Você pode continuar o pedido.' }}
      >
        {(benefits) => (
          <RadioButtonGroup
            name="benefit"
            label="Escolha seu benefício"
            required
            options={benefits.map((each) => ({
              id: String(each.codigoBeneficio),
              label: each.tituloBeneficio,
              description: each.textoBeneficio,
            }))}
            selectedId={draft.newBenefit ? String(draft.newBenefit) : undefined}
            onSelect={(id) => change({ newBenefit: Number(id) })}
          />
        )}
      </Loaded>
    </RequestPage>
  );
}
