import { queryClient, TELLS_MONEY } from '@/core/query';
import { findMissions, findRewards, type Group, type Reward } from './operations';

const MISSIONS = 'missions game';

/** Which season is shown. */
export interface Place {
  activeGroupIndex: number;
  seasonIndex: number;
}

export const gameAt = (groupData: Group[], { activeGroupIndex, seasonIndex }: Place) =>
  groupData[activeGroupIndex]?.listaJogo?.[seasonIndex];

/** Nothing beyond the first and the last season. */
export function stepSeason(groupData: Group[], place: Place, step: 1 | -1): Place | undefined {
  const next = { ...place, seasonIndex: place.seasonIndex + step };
  return gameAt(groupData, next) && next;
}

export const otherGroup = ({ activeGroupIndex }: Place): Place => ({
  activeGroupIndex: activeGroupIndex === 1 ? 0 : 1,
  seasonIndex: 0,
});

const UNLOCKED = 'DESBLOQUEADO';
export const isUnlocked = ({ textoEstadoRecompensa }: Reward) => textoEstadoRecompensa === UNLOCKED;
export const getRewardCount = (rewards: Reward[] = []) => rewards.filter(isUnlocked).length;

/** What is to be done in a season, and what it brings. */
export const seasonOf = (codigoJogo: string) => ({
  queryKey: [MISSIONS, 'season', codigoJogo],
  // An order may complete a mission.
  meta: TELLS_MONEY,
  async queryFn() {
    const [{ listaMissao = [] }, { listaRecompensa = [] }] = await Promise.all([
      findMissions({ codigoJogo }),
      findRewards({ codigoJogo }),
    ]);
    return { missions: listaMissao, rewards: listaRecompensa };
  },
});

export const refreshSeason = () => queryClient.invalidateQueries({ queryKey: [MISSIONS, 'season'] });
