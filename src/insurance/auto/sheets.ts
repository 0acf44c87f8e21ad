import { tellInSheet } from '@/journeys/asking/tellInSheet';

const tell = (id: string, title: string) => tellInSheet({ id, lead: 'Preenchimento incompleto', title, close: 'VOLTAR' });

export const tellIncomplete = () =>
  tell('BOTTOM_SHEET_INCOMPLETE_INFO_ID', 'Para prosseguir, vamos precisar do preenchimento de todos os campos.');

/** Shown if the customer opens a field that depends on an earlier one. */
export const tellFieldsAbove = () =>
  tell('BOTTOM_SHEET_INCOMPLETE_FIELDS_ID', 'Para prosseguir, vamos precisar do preenchimento dos campos anteriores.');
