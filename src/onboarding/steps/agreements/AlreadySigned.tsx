/*
 * Tells customers who have signed that only the sending remains.
 */
import { Note } from '@/journeys/pages/Note';

export const AlreadySigned = () => <Note>Você já assinou. Falta só enviar os documentos ao banco.</Note>;
