/*
 * Shows how the money is divided among the funds and lets the customer change it, for both the
 * junior and the education journey. The funds and their suggested shares are loaded for the
 * current simulation, and edits are stored in the draft at once. Going on checks the distribution
 * and sends it to the server, but only if there is something to send. The draft then notes in
 * `walletOf` which simulation the server has a distribution for.
 */
import { useAskedOnce } from '@/core/query';
import { QuoteScreen, useQuote } from '@/insurance';
import type { FlowProps } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { alertError, run } from '@/journeys/task/run';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { DistributionEditor, PercentageLeft } from '../../distribution/DistributionEditor';
import {
  allocationsOf,
  type Distribution,
  distributionOf,
  distributionProblem,
  fitsFunds,
} from '../../distribution/distribution';
import type { PensionFund } from '../../shared/operations';
import { isEducation, type SaleDraft, simulationOf } from '../draft';
import { postCustomizeSuggestedPortfolioJuniorEducation } from '../education/operations';
import { educationFunds } from '../education/product';
import { postCustomizeJuniorWallet, postFrameJunior } from './operations';

/**
 * Has the same result as `educationFunds`, so the screen can treat both alike. A failure here
 * rejects the query instead of being returned beside the list.
 */
async function juniorFunds(id: number): ReturnType<typeof educationFunds> {
  const { listaInvestimento: list = [] } = await postFrameJunior({ numeroIdentificarSimulacao: id });
  return { list, failure: undefined };
}

/**
 * A fund without a suggested share counts as 0.
 */
const suggestionOf = (funds: PensionFund[]) =>
  distributionOf(funds.map(({ id, percentualDirecionamento = 0 }) => [id, percentualDirecionamento]));

export default function JuniorWalletCustomization(props: FlowProps) {
  const quote = useQuote<SaleDraft>(props);
  const { draft } = quote;
  const { id, monthly, initial } = simulationOf(draft);
  const forEducation = isEducation(draft);
  const funds = useAskedOnce(() => (forEducation ? educationFunds(id) : juniorFunds(id)));
  useErrorAlert(funds.data?.failure);

  const list = funds.data?.list;
  // The customer may have gone back and chosen a plan with other funds.
  const own = draft.distribution && list && fitsFunds(draft.distribution, list) ? draft.distribution : undefined;

  async function save(distribution: Distribution) {
    // The count in the body is taken from this same list, so the two agree.
    const listaInvestimentoContribuicao = allocationsOf(distribution);
    const body = {
      quantidadeInvestimentoContribuicao: listaInvestimentoContribuicao.length,
      numeroIdentificarSimulacao: id,
      listaInvestimentoContribuicao,
    };
    const send = forEducation ? postCustomizeSuggestedPortfolioJuniorEducation : postCustomizeJuniorWallet;
    // `walletOf` is set only after the server has accepted the distribution. After a failure, the
    // junior journey has going back as its way out, while the education journey is given none.
    if (await run(() => send(body).then(() => true), { leave: forEducation ? undefined : props.navigation.goBack }))
      await quote.next({ walletOf: id });
  }

  function goOn(from: PensionFund[]) {
    // The server remembers a distribution that was sent earlier. To return to the suggested one, it must be sent too.
    const distribution = own ?? (draft.walletOf === id ? suggestionOf(from) : undefined);
    if (!distribution) return quote.next();
    const problem = distributionProblem(distribution);
    // A distribution with a problem is reported and never sent, and the customer stays on the
    // screen.
    return problem ? alertError(problem) : save(distribution);
  }

  return (
    <QuoteScreen
      quote={quote}
      title="Onde o dinheiro fica investido"
      aboveNext={<PercentageLeft own={own} />}
      next={list && { onPress: () => void goOn(list) }}
    >
      <Loaded
        query={{ ...funds, data: list }}
        alert={{ leave: props.navigation.goBack }}
        empty={{
          iconName: 'tv-investimentos',
          title: 'A Rodudoz escolhe os fundos',
          text: 'Depois da contratação, você pode mudar a distribuição.',
        }}
      >
        {(all) => (
          <DistributionEditor
            amount={monthly || initial}
            funds={all}
            suggestion={suggestionOf(all)}
            own={own}
            onChange={(distribution) => quote.change({ distribution })}
          />
        )}
      </Loaded>
    </QuoteScreen>
  );
}
