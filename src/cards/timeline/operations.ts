import { gateway } from '@/core/request';
import type { Priced, Purchase } from '../invoices/model';

/** A purchase comes as in its receipt. Payments are negative. */
export interface TimelineItem
  extends Priced,
    Partial<Pick<Purchase, 'textoTituloTransacao' | 'dataDiaTransacao' | 'dataMesTransacao'>> {
  /** "HEADER", "FINANCIAL" or "ISSUED_CREDIT_CARD". The bank may add others. */
  tipo: string;
  /** Only for headers: "Maio de 2026" */
  mesString?: string;
}

/** Newest first. Each month comes after its header. */
export const requestTimeline = gateway('mbp').get<{ numeroContaCartao: number }, TimelineItem[], { listaItem?: TimelineItem[] }>(
  'v1/conta-cartao/linha-do-tempo',
  { empty: 'A linha do tempo está indisponível no momento.', read: ({ listaItem = [] }) => listaItem },
);
