/*
 * Query options for whether the exchange is closed, and the notice for customers.
 */
import { isExchangeClosed } from './operations';

export const availability = { queryKey: ['exchange closed'], queryFn: isExchangeClosed, staleTime: 0 };

export const CLOSED = 'O câmbio está fechado agora. Você pode enviar e receber em dias úteis, no horário do mercado.';
