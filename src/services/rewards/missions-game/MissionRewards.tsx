import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { countOf } from '@/core/text';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { showToast } from '@/design-system/components/overlay/showToast';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { LoadedRows } from '@/journeys/lists/LoadedRows';
import { order } from '@/journeys/order/order';
import { type Reward, redeemReward } from './operations';
import { isUnlocked, loadRewards } from './seasons';

const states: Record<string, string> = {
  BLOQUEADO: 'Complete a missão para liberar',
  DESBLOQUEADO: 'Toque para resgatar',
  RESGATADO: 'Resgatada',
};

export default function MissionRewards({ route }: ScreenProps<{ gameId: string }>) {
  const query = useAnswer(loadRewards, route.params.gameId);

  async function redeem({ codigoRecompensa }: Reward) {
    const done = await order({ send: () => redeemReward({ codigoRecompensa }) });
    if (!done) return;
    showToast({ message: `Agora você tem ${countOf(done.answer.quantidadePonto, 'ponto')}.` });
  }

  return (
    <ScreenContainer header={<NavbarHeader title="Recompensas" />}>
      <LoadedRows
        query={query}
        empty={{ iconName: 'rewards-gift', title: 'Nenhuma recompensa', text: 'Esta temporada ainda não tem recompensas.' }}
      >
        {(reward) => (
          <NavigationLine
            key={reward.codigoRecompensa}
            chevron={isUnlocked(reward)}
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
