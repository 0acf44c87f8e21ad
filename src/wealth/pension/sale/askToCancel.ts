import { ask } from '@/journeys/asking/ask';

/** The main button continues. */
export const askToCancel = async () =>
  (await ask({
    title: 'Deseja cancelar a simulação?',
    text: 'Saindo agora, todas as informações serão perdidas.',
    yes: 'CONTINUAR',
    no: 'SIM, CANCELAR',
  })) === false;
