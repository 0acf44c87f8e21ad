import { tell } from '@/journeys/asking/ask';

const incomplete = { lead: 'Preenchimento incompleto', yes: 'VOLTAR' };

export const tellIncomplete = () =>
  tell({ ...incomplete, title: 'Para prosseguir, vamos precisar do preenchimento de todos os campos.' });

/** Shown if the customer opens a field that depends on an earlier one. */
export const tellFieldsAbove = () =>
  tell({ ...incomplete, title: 'Para prosseguir, vamos precisar do preenchimento dos campos anteriores.' });
