/*
 * Renders a fixed note about scheduled payments from other banks.
 */
import { Note } from '@/journeys/pages/Note';

export const OtherBanksNote = () => (
  <Note>Agendamentos de outros bancos informados pela instituição de origem, disponíveis para os próximos 7 dias.</Note>
);
