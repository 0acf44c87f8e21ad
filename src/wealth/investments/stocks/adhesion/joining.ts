import { isYes } from '@/core/text';
import { defineMark } from '@/journeys/task/mark';
import { unlessRefused } from '@/journeys/task/unlessRefused';
import { getAdhesion, type ProfileNotification } from './operations';

const joined = defineMark('CORVANE', 'ADHESION_TSB', 'S');

export interface Adhesion {
  hasJoined: boolean;
  notificacao?: ProfileNotification;
}

/**
 * If the bank refuses the question, the customer hasn't joined yet. If its answer doesn't say whether they have, the phone remembers
 * it. Otherwise they would have to join again on each visit.
 */
export async function loadAdhesion(): Promise<Adhesion> {
  const { indicadorAdesao, notificacao } = await unlessRefused(getAdhesion(), () => ({
    indicadorAdesao: 'N',
    notificacao: undefined,
  }));
  return { notificacao, hasJoined: indicadorAdesao === undefined ? await joined.isSet() : isYes(indicadorAdesao) };
}

export const rememberJoining = joined.set;
