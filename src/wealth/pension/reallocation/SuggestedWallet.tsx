/*
 * Shows the suggested wallet of a plan beside the current one, lets the customer change the
 * percentages, and signs the result. `load` gathers both wallets, the funds and the comparison
 * figures in one answer. The screen keeps the customer's own distribution apart from that answer,
 * and prefers it wherever it exists: in the figures, in the editor and in what is confirmed. After
 * signing, the wallet screens leave the navigation stack.
 */
import { useState } from 'react';
import { KovNavigation, routeTo, type ScreenProps } from '@/core/navigation';
import { optional, orFailure, useAnswer } from '@/core/query';
import { writeMoney } from '@/core/text';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { writePercent } from '@/journeys/amounts/writePercent';
import { sign } from '@/journeys/order/sign';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { alertError } from '@/journeys/task/run';
import { DistributionEditor, PercentageLeft } from '../distribution/DistributionEditor';
import {
  allocationsOf,
  type Distribution,
  distributionOf,
  distributionProblem,
  figuresOf,
  fundsOfPlan,
} from '../distribution/distribution';
import { PensionPage } from '../shared/PensionPage';
import { currentWalletRequest, requestPlan, worthOf } from '../shared/plan';
import { withCpf } from '../shared/withCpf';
import { comparativeWalletRequest, confirmRelocation, isReallocating, suggestedWalletRequest } from './operations';
import { findPlans, type WalletParams } from './reallocate';

/**
 * The four requests run side by side. The current wallet and the suggestion are essential, so a
 * failure of either rejects the whole load. The comparison may be missing, and a failure of the
 * funds is handed back as `failure` to be judged together with it: the load goes on if at least
 * one of those two is there.
 */
async function load({ selectedPlan: { numeroMatricula: matricula }, codigoPerfil }: WalletParams) {
  const [current, suggested, comparison, { data: funds = [], failure }] = await Promise.all([
    currentWalletRequest(matricula),
    suggestedWalletRequest({ matricula, codigoPerfil }),
    optional(withCpf({ matricula, codigoPerfil }).then(comparativeWalletRequest)),
    orFailure(fundsOfPlan({ textoMatricula: matricula })),
  ]);
  // Without the bank's own comparison, it's calculated from the funds. With it, those of the suggestion are enough.
  if (failure && !comparison) throw failure;
  // Only a plan without funds is worth what the list of plans says.
  const plan = current.length > 0 ? { total: 0 } : await requestPlan(matricula);
  // Turns the list into pairs of fund id and percentage, the form that `distributionOf` takes. The
  // same distribution serves the figures, the editor and the confirmation of an unchanged
  // suggestion.
  const suggestion = distributionOf(
    suggested.listaInvestimentos.map((each) => [each.codigoIdentificadorInvestimento, each.percentualDirecionamento]),
  );
  // Nobody signs for a fund that isn't shown.
  const further = suggested.listaInvestimentos
    .map((each) => ({ id: each.codigoIdentificadorInvestimento, textoNomeInvestimento: each.nomeProduto }))
    .filter(({ id }) => !funds.some((fund) => fund.id === id));
  // The suggested funds that the plan's list lacks come last, with nothing but an id and a name.
  // If the list of funds failed, `funds` is empty and these are all there is.
  const all = [...funds, ...further];
  // In `comparison`, the spread comes last so that the bank's figures replace the calculated ones
  // wallet by wallet. A wallet that the bank left out keeps the calculated figures. The current
  // wallet is weighted by amounts and the suggested one by percentages, both through
  // `distributionOf`.
  return {
    amount: worthOf(plan, current),
    suggestion,
    day: suggested.dataPrevistaReaplicacao,
    comparison: {
      carteiraAtual: figuresOf(all, distributionOf(current.map(({ id, value }) => [id, value]))),
      carteiraSugerida: figuresOf(all, suggestion),
      ...comparison,
    },
    funds: all,
    lacksFunds: failure !== undefined,
  };
}

/**
 * The current figure comes first: `change(1, 2)` reads "de … para …" with 1 before 2.
 */
const change = (now: number, then: number) => `de ${writePercent(now)} para ${writePercent(then)}`;

export default function SuggestedWallet({ navigation, route: { params } }: ScreenProps<WalletParams>) {
  const matricula = params.selectedPlan.numeroMatricula;
  const wallets = useAnswer(load, params);
  // Undefined until the customer changes something. That differs from a distribution equal to the
  // suggestion, because the title and the source of the figures depend on whether it is set.
  const [own, setOwn] = useState<Distribution>();

  // Checks the distribution before asking for a password, so a wallet with a problem leads to an
  // alert and nothing is sent.
  async function confirm(distribution: Distribution) {
    const problem = distributionProblem(distribution);
    if (problem) return alertError(problem);
    const body = { matricula, listaInvestimento: allocationsOf(distribution) };
    // `lookUp` finds the plan in a fresh list, and only if a reallocation is under way there. Both
    // the number and the state must match, since the plan is also listed when nothing was
    // accepted. The answer is thus either that of the confirmation or a list entry, and both can
    // carry `numeroSolicitacao`.
    const done = await sign({
      title: 'Realocar o plano',
      // Only one is possible at a time.
      repeatable: true,
      send: (password) => confirmRelocation(body, password),
      lookUp: async () => (await findPlans()).find((plan) => plan.numeroMatricula === matricula && isReallocating(plan)),
    });
    if (!done) return;
    // Both wallet screens go, so that going back from the next screen can't lead to a wallet that
    // has already been confirmed.
    const below = navigation.getState().routes.filter(({ name }) => name !== 'CurrentWallet' && name !== 'SuggestedWallet');
    // The first argument is the index of the active route. With two routes left below, the new one
    // has index 2, which is `below.length`.
    KovNavigation.reset(below.length, [...below, routeTo('FollowRealocation', { data: done.answer })], navigation);
  }

  // Undefined until the wallets have loaded, which also keeps the confirm button away until there
  // is a suggestion to fall back on.
  const { data } = wallets;
  return (
    <PensionPage
      title="Carteira sugerida"
      aboveNext={<PercentageLeft own={own} />}
      next={data && { label: 'Confirmar realocação', onPress: () => void confirm(own ?? data.suggestion) }}
    >
      <Loaded shape="amount" query={wallets} alert={{ leave: navigation.goBack }}>
        {({ amount, suggestion, day, funds, lacksFunds, comparison: { carteiraAtual, carteiraSugerida } }) => {
          // Own choices are calculated from the funds, as the bank's comparison covers just its
          // own suggestion. Going back to no own choice brings the loaded figures back.
          const then = own ? figuresOf(funds, own) : carteiraSugerida;
          return (
            <>
              <AmountHead amount={writeMoney(amount)} text={day && `Reaplicação prevista para ${day}`} />
              <Details
                title={own ? 'Da carteira atual para a sua escolha' : 'Da carteira atual para a sugerida'}
                details={[
                  { label: 'Rentabilidade 12 meses', value: change(carteiraAtual.valorRentabilidade, then.valorRentabilidade) },
                  { label: 'Taxa de administração', value: change(carteiraAtual.valorTarifa, then.valorTarifa) },
                ]}
              />
              {lacksFunds && <NotLoaded what="os outros fundos do plano" />}
              <DistributionEditor isCompared amount={amount} funds={funds} suggestion={suggestion} own={own} onChange={setOwn} />
            </>
          );
        }}
      </Loaded>
    </PensionPage>
  );
}
