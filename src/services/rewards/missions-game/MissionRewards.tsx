/*
 * Lists the rewards of one season and redeems an unlocked one when it is pressed. Sending and
 * looking up are both given to `order`, and a toast reports its result.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { countOf } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { order } from '@/journeys/order/order';
import { type Reward, redeemReward } from './operations';
import { isRedeemed, isUnlocked, loadRewards } from './seasons';

/**
 * A state that isn't listed here leaves the row without a description.
 */
const states: Record<string, string> = {
  BLOQUEADO: 'Complete a missão para liberar',
  DESBLOQUEADO: 'Toque para resgatar',
  RESGATADO: 'Resgatada',
};

export default function MissionRewards({ route }: ScreenProps<{ gameId: string }>) {
  const { gameId } = route.params;
  const query = useAnswer(loadRewards, gameId);

  async function redeem({ codigoRecompensa }: Reward) {
    const done = await order({
      repeatable: true,
      // The points are typed as optional so that this answer and the one from `lookUp` have the
      // same shape.
      send: (): Promise<{ quantidadePonto?: number }> => redeemReward({ codigoRecompensa }),
      async lookUp() {
        // Loads the rewards afresh instead of using `query`, whose data may date from before the
        // redemption.
        const reward = (await loadRewards(gameId)).find((each) => each.codigoRecompensa === codigoRecompensa);
        // A redeemed reward proves success but doesn't tell the points, so they are set to
        // undefined. A missing or unredeemed reward gives no result.
        return reward && isRedeemed(reward) ? { ...reward, quantidadePonto: undefined } : undefined;
      },
    });
    if (!done) return;
    const { quantidadePonto: points } = done.answer;
    // Compared with undefined, because a balance of 0 is still worth telling.
    showToast({ message: points === undefined ? 'Recompensa resgatada.' : `Agora você tem ${countOf(points, 'ponto')}.` });
  }

  return (
    <ScreenContainer header="Recompensas">
      <LoadedRows
        query={query}
        empty={{ iconName: 'rewards-gift', title: 'Nenhuma recompensa', text: 'Esta temporada ainda não tem recompensas.' }}
      >
        {(reward) => (
          <NavigationLine
            key={reward.codigoRecompensa}
            label={reward.nomeRecompensa}
            description={states[reward.textoEstadoRecompensa]}
            prefixIconProps={{ name: 'rewards-gift' }}
            onPress={isUnlocked(reward) ? () => void redeem(reward) : undefined}
          />
        )}
      </LoadedRows>
    </ScreenContainer>
  );
}
