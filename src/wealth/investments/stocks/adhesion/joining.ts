import { isYes } from '@/core/text';
import { orNone } from '@/journeys/task/orNone';
import { getAdhesion, type ProfileNotification } from './operations';

export interface Adhesion {
  hasJoined: boolean;
  notificacao?: ProfileNotification;
}

/** If the bank refuses the question, the customer hasn't joined yet. */
export async function loadAdhesion(): Promise<Adhesion> {
  const { indicadorAdesao, notificacao } = await orNone(getAdhesion(), () => ({
    indicadorAdesao: 'N',
    notificacao: undefined,
  }));
  return { notificacao, hasJoined: isYes(indicadorAdesao) };
}
