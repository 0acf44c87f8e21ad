/*
 * Shows the plans for the chosen asset as step three of joining, split into those with good
 * chances by bid and those that wait for the draw. An optional monthly limit narrows the fetched
 * list through offeredPlans without a new request. The limit and the choice are tied together: a
 * new limit drops the chosen plan. Going on first asks about life insurance, and the answer
 * decides whether LifeInsurance or PlanSimulation comes next.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import type { Cents } from '@/core/text';
import { inReais } from '@/core/text';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { CentsField } from '@/journeys/amounts/CentsField';
import { ask } from '@/journeys/asking/ask';
import { ChoiceButton } from '@/journeys/asking/ChoiceButton';
import { useChosen } from '@/journeys/asking/useChosen';
import { shortPercent } from '@/journeys/charts/axis';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { describeDeadline, termOption } from '../../shared/figures';
import { ConsortiumTexts as Texts } from '../constants';
import { buildNavigatorParams, type ConsortiumProps } from '../navigation';
import { listPlans } from '../operations';
import { assetName } from '../quotas/quota';
import type { Asset, Plan, Segment } from '../records';
import { JoiningPage } from './JoiningPage';
import { offeredPlans } from './plans';

const SELECTED_ASSET = 'Bem escolhido';

const NO_PLANS = { iconName: 'ui-search', title: 'Nenhum plano para este bem agora', action: { label: 'Escolher outro bem' } };
/**
 * Replaces NO_PLANS as soon as a monthly limit above zero is entered, because then raising the
 * limit may help.
 */
const NOT_FITTING = {
  iconName: 'ui-search',
  title: 'Nenhum plano com esta parcela',
  text: 'Aumente o valor por mês, ou volte e escolha um crédito menor.',
};

/**
 * Options and useChosen both identify a plan by this string, so what onSelect reports can be
 * matched to a plan again.
 */
const idOf = ({ codigoGrupo }: Plan) => String(codigoGrupo);

/**
 * A lowest bid of zero means that no bid has won yet, so it gets its own sentence instead of a
 * percentage.
 */
const describe = ({ quantidadeVaga, percentualMenorLanceContemplacao: lowest }: Plan) =>
  [
    `Vagas disponíveis no grupo: ${quantidadeVaga}`,
    lowest > 0 ? `Menor lance vencedor: ${shortPercent(lowest)}` : 'Nenhum lance venceu ainda',
  ].join('\n');

export default function ConsortiumPlans(props: ConsortiumProps<{ segment: Segment; asset: Asset; prefix: string }>) {
  const { navigation, route } = props;
  const { segment, asset, prefix } = route.params.customParam;
  const { codigoBem } = asset;
  const query = useAnswer(listPlans, { codigoBem }, { select: ({ listaPlano = [] }) => listaPlano });
  // Zero stands for no limit: offeredPlans then keeps every plan.
  const [parcelValue, setParcelValue] = useState<Cents>(0);
  // The choice is looked up in the whole fetched list, not in the narrowed one, so a plan that the
  // limit hides isn't dropped by the filter itself.
  const [plan, choosePlan] = useChosen(query.data, idOf, { suggested: null });
  const { plansLance, plansSorteio } = offeredPlans(query.data ?? [], parcelValue);

  function optionOf(plan: Plan) {
    const term = { quantidadeParcela: plan.quantidadeMesPrazoGrupo, valorParcela: plan.valorParcela };
    const spoken = `plano para ${assetName(asset)}, valor ${inReais(plan.valorBem)}, ${describeDeadline(term)}, botão`;
    return { id: idOf(plan), ...termOption(term), description: describe(plan), accessibilityLabel: spoken };
  }
  // Both groups share one choice. The group that doesn't hold the chosen plan gets an empty
  // selectedId, so picking in one unmarks the other. The test compares object identity, which
  // works as long as the plans in both groups are the very objects from query.data. A group
  // without plans isn't drawn.
  const choice = (label: string, plans: Plan[]) =>
    plans.length > 0 && (
      <RadioButtonGroup
        label={label}
        options={plans.map(optionOf)}
        selectedId={plan && plans.includes(plan) ? idOf(plan) : ''}
        onSelect={choosePlan}
      />
    );

  async function goOn(plan: Plan) {
    const wantsInsurance = await ask({
      title: 'Quer proteger sua cota com um seguro de vida?',
      text: 'Se algo acontecer com você, o seguro paga as parcelas que faltam.',
      yes: 'Quero o seguro',
      no: 'Continuar sem seguro',
    });
    // Undefined is neither yes nor no, so the customer stays here. Without this check it would
    // count as a refusal of the insurance.
    if (wantsInsurance === undefined) return;
    const chosen = { segment, asset, plan, prefix };
    // Refusing skips the health questions, so the three flags that PlanSimulation expects are
    // filled in here. After a yes, LifeInsurance adds the two health flags.
    const without = { indicadorSeguro: false, indicadorDoenca: false, indicadorTratamento: false };
    if (wantsInsurance) navigation.navigate('LifeInsurance', buildNavigatorParams({ ...chosen, indicadorSeguro: true }));
    else navigation.navigate('PlanSimulation', buildNavigatorParams({ ...chosen, ...without }));
  }

  return (
    <JoiningPage
      step={3}
      title="Escolha seu plano"
      footer={<ChoiceButton label={Texts.ADVANCE_TEXT} chosen={plan} onPress={goOn} />}
    >
      <Details title={SELECTED_ASSET} details={[{ label: assetName(asset), value: inReais(asset.valorBem) }]} />
      <CentsField
        name="parcelValue"
        label="Quanto cabe no seu mês? (opcional)"
        cents={parcelValue}
        onChange={(cents) => {
          // Reporting the same amount again must not clear the choice below.
          if (cents === parcelValue) return;
          setParcelValue(cents);
          // Clears the choice, as the plan may no longer fit. With a plan of R$ 300 chosen and the
          // limit lowered to R$ 200, the plan would leave the list while the footer button still
          // held it.
          choosePlan();
        }}
      />
      <Loaded query={query} listIn={() => [...plansLance, ...plansSorteio]} empty={parcelValue > 0 ? NOT_FITTING : NO_PLANS}>
        {() => (
          <>
            {choice('Com boas chances por lance', plansLance)}
            {choice('Para esperar o sorteio', plansSorteio)}
          </>
        )}
      </Loaded>
    </JoiningPage>
  );
}
