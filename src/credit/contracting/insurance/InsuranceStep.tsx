/*
 * Lets the customer add one of the draft's plans to the loan or go on without insurance. The
 * selected id is local state, from which the plan is looked up on each render; the draft is
 * updated only on submission. A selected plan also brings up a health declaration, and the answer
 * "ill" leads to the question whether to continue uninsured.
 */
import { useState } from 'react';
import { inReais } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { Button } from '@/design-system/components/press/Button';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { ask } from '@/journeys/asking/ask';
import type { FlowProps } from '@/journeys/flow/flow';
import { CreditPage } from '../../shared/CreditPage';
import { useJourney } from '../useJourney';
import { coverageText } from './plans';

const NONE = 'none';
const HEALTH = [
  { id: 'healthy', label: 'Declaro que estou em boas condições de saúde' },
  { id: 'ill', label: 'Tenho uma doença ou lesão, ou estou em tratamento' },
];

const goesOnUninsured = () =>
  ask({
    title: 'Não podemos incluir o seguro',
    text: 'Com esta declaração o seguro não pode ser contratado. O empréstimo continua disponível, nas mesmas condições.',
    yes: 'Continuar sem seguro',
    no: 'Voltar',
  });

/** Insurance is never preselected, since the loan doesn't depend on it. */
export default function InsuranceStep(props: FlowProps) {
  const { draft, next, page, show } = useJourney(props);
  const { plans = [], deadline } = draft;
  const [chosen, setChosen] = useState(String(draft.insurance?.codigoPlanoSeguro ?? NONE));
  // Undefined for "none", and also if the draft doesn't list the selected plan.
  const insurance = plans.find(({ codigoPlanoSeguro }) => String(codigoPlanoSeguro) === chosen);

  async function submit(healthDeclaration?: string) {
    // Without a plan the declaration doesn't matter. The explicit false is there for a customer
    // who was uninsurable in an earlier attempt.
    if (!insurance || healthDeclaration !== HEALTH[1].id) await next({ insurance, isUninsurable: false });
    else if (await goesOnUninsured()) {
      // Reached only if the customer agrees; otherwise selection and draft stay as they were. The
      // reset keeps the selection in line with the draft, which gets no plan.
      setChosen(NONE);
      await next({ insurance: undefined, isUninsurable: true });
    }
  }

  // The option without insurance takes its figure from the chosen term and the others from their
  // plan, so whole instalments are compared, not surcharges.
  const instalment = (reais?: number) => ({ value: inReais(reais), unit: 'por parcela' });
  // The trim removes the line break that coverageText leaves at the end if a plan has coverages
  // but no benefits.
  const options = plans.map((plan) => ({
    id: String(plan.codigoPlanoSeguro),
    label: plan.nomePlano,
    description: coverageText(plan).trim(),
    ...instalment(plan.valorParcela),
  }));
  return (
    <CreditPage
      {...page}
      onSubmit={({ healthDeclaration }) => void submit(healthDeclaration)}
      progress={70}
      title="Quer proteger o seu empréstimo?"
      text="O seguro é opcional e paga as parcelas se acontecer um imprevisto."
      footer={<Button label={insurance ? 'Continuar com seguro' : 'Continuar sem seguro'} onPressFormBehavior="submit" />}
    >
      <RadioButtonGroup
        accessibilityLabel="Seguro"
        options={[{ id: NONE, label: 'Sem seguro', ...instalment(deadline?.valorParcela) }, ...options]}
        selectedId={chosen}
        onSelect={setChosen}
      />
      {insurance && (
        <>
          <LinkNavigation
            label="Ver o que o seguro cobre"
            onPress={() => show('CentralCreditAccountHolderAboutInsurance', { insurance })}
          />
          <RadioButtonGroup required name="healthDeclaration" label="Declaração de saúde" options={HEALTH} />
        </>
      )}
    </CreditPage>
  );
}
