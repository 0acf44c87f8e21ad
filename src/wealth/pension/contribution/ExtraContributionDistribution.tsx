/*
 * Step of the contribution flow that decides how the amount is divided over the plan's funds.
 * `load` gathers funds and balances and derives a suggestion; the editor shows that until the
 * customer makes a distribution of their own. The result goes into the draft, where undefined
 * leaves the division to the pension company.
 */
import { useState } from 'react';
import { optional, useAnswer } from '@/core/query';
import { writeMoney } from '@/core/text';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { alertError } from '@/journeys/task/run';
import { DistributionEditor, PercentageLeft } from '../distribution/DistributionEditor';
import {
  type Distribution,
  distributionOf,
  distributionProblem,
  fundsOfPlan,
  percentageLeft,
} from '../distribution/distribution';
import { PensionPage } from '../shared/PensionPage';
import { currentWalletRequest, type Registration } from '../shared/plan';
import { informationText } from '../shared/texts';
import { contributionFlow } from './flow';

async function load(registration: Registration) {
  // The requests run side by side and each is optional: without funds the list is empty, and
  // without balances the suggestion can't fall back on what the plan holds.
  const [funds = [], balances] = await Promise.all([
    optional(fundsOfPlan(registration, { ownSuffice: true })),
    optional(currentWalletRequest(registration.textoMatricula)),
  ]);
  // A fund without a percentage counts as 0.
  const current = distributionOf(funds.map(({ id, percentualDirecionamento = 0 }) => [id, percentualDirecionamento]));
  // If the bank doesn't say how contributions are distributed now, the amount is added in proportion to what the plan holds.
  const held = balances && distributionOf(funds.map(({ id }) => [id, balances.find((slice) => slice.id === id)?.value ?? 0]));
  // The current distribution wins if it leaves nothing to distribute. Otherwise the held
  // proportions replace it, but only if the balances came; without them the incomplete
  // distribution is returned, and `goOn` deals with it.
  return { funds, balances, suggestion: percentageLeft(current) === 0 || !held ? current : held };
}

export default function ExtraContributionDistribution(props: FlowProps) {
  const { draft, next } = useFlow(contributionFlow, props);
  const { registration, amount } = draft;
  const query = useAnswer(load, registration);
  const [own, setOwn] = useState<Distribution>();
  // `own` is undefined until the customer switches to their own distribution, and again after
  // switching back, so the suggestion then returns. Before the query has answered both are
  // missing, and the page offers no button.
  const distribution = own ?? query.data?.suggestion;

  // The same problem has two outcomes. In the customer's own distribution it is reported and the
  // screen stays, because only they can correct it. In a suggestion it isn't their mistake, so the
  // flow goes on with no distribution.
  function goOn() {
    const problem = distribution && distributionProblem(distribution);
    if (own && problem) alertError(problem);
    // If the current distribution isn't known, the pension company applies it itself.
    else void next({ distribution: problem ? undefined : distribution });
  }

  return (
    <PensionPage
      title="Distribuição do aporte"
      aboveNext={<PercentageLeft own={own} />}
      next={distribution && { label: 'Continuar', onPress: goOn }}
    >
      <AmountHead
        amount={writeMoney(amount)}
        text={own ? registration.textoNomePlano : informationText.informativeContributionAmount}
      />
      <Loaded query={query} listIn={({ funds }) => funds} empty={null}>
        {(loaded) => <DistributionEditor {...loaded} amount={amount} own={own} onChange={setOwn} />}
      </Loaded>
    </PensionPage>
  );
}
