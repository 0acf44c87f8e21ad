/*
 * Lets the customer add a whole investment to a goal. The list shows the assets that can still be
 * linked, and a press leads through a question to an order that sends the link request. If the
 * answer to that request is lost, the order can look up in the bank's lists whether the link was
 * made.
 */
import { useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { useReais } from '@/journeys/amounts/amounts';
import { ask } from '@/journeys/asking/ask';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { order } from '@/journeys/order/order';
import type { ContractKey } from '../../plan/contracts/operations';
import { GoalCard } from '../GoalCard';
import { type GoalProps, keyOf, readGoalBalances, useGoal } from '../goal';
import { type LinkableAsset, linkAsset, listLinkableAssets } from '../operations';

async function link(goal: ContractKey, asset: LinkableAsset) {
  const { codigoAtivoFinanceiro, nomeAtivoFinanceiro } = asset;
  const agrees = await ask({
    icon: 'ui-link',
    title: `Vincular ${nomeAtivoFinanceiro}?`,
    text: 'Todo o saldo passa a contar para este objetivo e continua rendendo. Ele sai do resgate automático da sua conta.',
    yes: 'Vincular',
    no: 'Agora não',
  });
  // Nothing has been sent up to here, so declining leaves the goal and the asset as they were.
  if (!agrees) return;
  const done = await order({
    // The route's params are reduced to the contract code, so nothing else from the route gets
    // into the request.
    send: () => linkAsset({ ...keyOf(goal), codigoAtivoFinanceiro }),
    repeatable: true,
    // The asset may have been linked to another goal or redeemed, and this goal may have had a part of it before.
    lookUp: async () => {
      const isIt = (each: { codigoAtivoFinanceiro: number }) => each.codigoAtivoFinanceiro === codigoAtivoFinanceiro;
      // Both lists are read at the same time, because neither alone proves the link. The default
      // covers an answer without a list of investments.
      const [left, { listaOcorrenciaTabela: linked = [] }] = await Promise.all([listLinkableAssets(), readGoalBalances(goal)]);
      // The asset must be in this goal and no longer among the linkable ones. If a part of it was
      // here before and the request failed, it's still linkable, so the result is undefined and
      // the link isn't taken as made.
      return linked.some(isIt) && !left.some(isIt) ? asset : undefined;
    },
  });
  if (done) showToast({ message: `${nomeAtivoFinanceiro} vinculado` });
}

export default function ChangeInvestmentScene({ route }: GoalProps) {
  const write = useReais();
  // The goal is loaded only for the card at the top. The rows have their own query and don't wait
  // for it.
  const goal = useGoal(route.params).data;
  const query = useAnswer(listLinkableAssets);
  return (
    <ScreenContainer header="Vincular investimentos">
      {goal && <GoalCard goal={goal} />}
      <LoadedRows
        query={query}
        title="Disponíveis para vincular"
        empty={{
          iconName: 'happy-sweat-face',
          title: 'Nada para vincular',
          text: 'Você não possui mais produtos com saldo disponível para vincular neste objetivo.',
        }}
      >
        {(asset) => (
          <NavigationLine
            key={asset.codigoAtivoFinanceiro}
            label={asset.nomeAtivoFinanceiro}
            description={write(Money.cents(asset.valorSaldoDisponivel))}
            onPress={() => link(route.params, asset)}
          />
        )}
      </LoadedRows>
    </ScreenContainer>
  );
}
