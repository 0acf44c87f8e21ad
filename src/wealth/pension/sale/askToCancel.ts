import { askInSheet } from '@/journeys/asking/askInSheet';

/** The main button, and closing the sheet, keep what was entered. */
export const askToCancel = async () =>
  !(await askInSheet({
    id: 'CancelSimulationSheet',
    title: 'Deseja cancelar a simulação?',
    text: 'Saindo agora, todas as informações serão perdidas.',
    yes: 'CONTINUAR',
    no: 'SIM, CANCELAR',
    closingAgrees: true,
  }));
