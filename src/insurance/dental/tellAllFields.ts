/*
 * Shows one fixed notice that every field must be filled in.
 */
import { tell } from '@/journeys/asking/ask';

export const tellAllFields = () =>
  tell({
    lead: 'Preenchimento incorreto',
    title: 'Para prosseguir, vamos precisar do preenchimento de todos os campos.',
    yes: 'OK',
  });
