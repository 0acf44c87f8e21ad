import { gateway } from '@/core/request';
import type { Priced } from '../invoices/model';

export interface TimelineItem extends Omit<Priced, 'valorTransacaoReal'> {
  /** "HEADER", "FINANCIAL" or "ISSUED_CREDIT_CARD". The bank may add others. */
  tipo: string;
  /** Only for headers: "Maio de 2026" */
  mesString?: string;
  descricao?: string;
  /** "DD/MM" */
  data?: string;
  /** In reais. Payments are negative. */
  valor?: number;
}

/** Newest first. Each month comes after its header. */
export const requestTimeline = gateway('mbp').get<{ numeroContaCartao: number }, TimelineItem[], { listaItem?: TimelineItem[] }>(
  'v1/conta-cartao/linha-do-tempo',
  { empty: 'A linha do tempo está indisponível no momento.', read: ({ listaItem = [] }) => listaItem },
);
