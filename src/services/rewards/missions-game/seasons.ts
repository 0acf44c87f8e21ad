import { fetchAnswer, optional } from '@/core/query';
import { isYes } from '@/core/text';
import { findMissions, findRewards, type Game, type Group, type Reward } from './operations';

/** The season on display. */
export interface Place {
  activeGroupIndex: number;
  seasonIndex: number;
}

export const gameAt = (groupData: Group[], { activeGroupIndex, seasonIndex }: Place): Game | undefined =>
  groupData[activeGroupIndex]?.listaJogo?.[seasonIndex];

/** Returns undefined before the first and after the last season. */
export function stepSeason(groupData: Group[], place: Place, step: 1 | -1): Place | undefined {
  const next = { ...place, seasonIndex: place.seasonIndex + step };
  return gameAt(groupData, next) && next;
}

export const otherGroup = ({ activeGroupIndex }: Place): Place => ({
  activeGroupIndex: activeGroupIndex === 1 ? 0 : 1,
  seasonIndex: 0,
});

const [LOCKED, UNLOCKED] = ['BLOQUEADO', 'DESBLOQUEADO'];
export const isUnlocked = ({ textoEstadoRecompensa }: Reward) => textoEstadoRecompensa === UNLOCKED;
export const isRedeemed = ({ textoEstadoRecompensa }: Reward) => textoEstadoRecompensa === 'RESGATADO';
export const getRewardCount = (rewards: Reward[] = []) => rewards.filter(isUnlocked).length;

/** Undefined if customers have nothing to do, for example because they have redeemed all rewards. */
export function describeRewards(rewards: Reward[]): string | undefined {
  const count = getRewardCount(rewards);
  if (count > 0) return `${count} para resgatar`;
  const isLocked = rewards.some(({ textoEstadoRecompensa }) => textoEstadoRecompensa === LOCKED);
  return isLocked ? 'Complete uma missão para liberar' : undefined;
}

export const loadMissions = async (codigoJogo: string) => (await findMissions({ codigoJogo })).listaMissao ?? [];
export const loadRewards = async (codigoJogo: string) => (await findRewards({ codigoJogo })).listaRecompensa ?? [];

/** The season hasn't started, so it has no missions yet. */
export const isAhead = ({ indicadorFilaEspera }: Game) => isYes(indicadorFilaEspera);

/** Loads what the season shows, so that it can appear at once. */
export async function prepareSeason(game: Game): Promise<true> {
  const { codigoJogo } = game;
  if (!isAhead(game)) await Promise.all([fetchAnswer(loadMissions, codigoJogo), optional(fetchAnswer(loadRewards, codigoJogo))]);
  return true;
}
