import { gateway } from '@/core/request';
import type { WireEntry } from '../record/types';
import type { Terms } from './terms';

export type SearchInput = Terms & { abrangencia: number };

interface SearchAnswer {
  metadados: { qtdRegistrosLocalizados: number };
  /** Oldest first. If there are too many, only the newest ones. */
  lancamentos?: WireEntry[];
}

export const fetchAdvancedSearch = gateway('sol-saldo-extrato').post<SearchInput, SearchAnswer>('v1/buscaAvancada', {
  empty: 'A busca não está disponível agora. Tente de novo em instantes.',
});
