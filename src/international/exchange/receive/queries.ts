/*
 * Describes the query for payment orders, whose result is stale at once.
 */
import { EXCHANGED } from '../remittances/queries';
import { listarOrdensPagamento } from './operations';

export const orders = { queryKey: [EXCHANGED, 'orders'], queryFn: () => listarOrdensPagamento(), staleTime: 0 };
