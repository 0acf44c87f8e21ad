import { useQuery } from '@tanstack/react-query';
import { KovError } from '@/core/errors';
import { queryClient } from '@/core/query';
import { Note } from '@/journeys/pages/Note';
import { isExchangeClosed } from './operations';

export const availability = { queryKey: ['exchange closed'], queryFn: isExchangeClosed, staleTime: 0 };

const CLOSED = 'O câmbio está fechado agora. Você pode enviar e receber em dias úteis, no horário do mercado.';

/** Nothing while the exchange system takes new operations. */
export function ClosedNote() {
  const { data: isClosed } = useQuery(availability, queryClient);
  return isClosed ? <Note>{CLOSED}</Note> : null;
}

/** It may have closed since the screen was opened. */
export async function checkAvailability(): Promise<true> {
  if (await queryClient.fetchQuery(availability)) throw new KovError(CLOSED);
  return true;
}
