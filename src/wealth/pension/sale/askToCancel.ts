import { askInSheet } from '@/journeys/asking/askInSheet';

/** The main button continues, and so does closing the sheet. Returns true only if the customer really wants to cancel. */
export const askToCancel = async () =>
  !(await askInSheet({
    id: 'CancelSimulationSheet',
    title: 'Deseja cancelar a simulação?',
    text: 'Saindo agora, todas as informações serão perdidas.',
    yes: 'CONTINUAR',
    no: 'SIM, CANCELAR',
    closingAgrees: true,
  }));
