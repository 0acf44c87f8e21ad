import { tellInSheet } from '@/journeys/asking/tellInSheet';

export const tellAllFields = (screen: string) =>
  tellInSheet({
    id: `DENTAL_BOTTOM_SHEET_ALL_FIELDS${screen}`,
    lead: 'Preenchimento incorreto',
    title: 'Para prosseguir, vamos precisar do preenchimento de todos os campos.',
    close: 'OK',
  });
