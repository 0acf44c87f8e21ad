import { gateway } from '@/core/request';

interface Faq {
  numeroQuestaoHabitual: number;
  textoQuestao: string;
  textoResposta?: string;
  /** The questions inside this one. */
  listaQuestao?: Faq[];
}

/** Question "0" contains all others. */
export const fetchFaqData = gateway('ndp-faq').get<{ numeroQuestaoHabitual: string; numeroQuestaoOrigem: 0 }, Faq>(
  'v1/faq/pesquisar-faq-id',
  { empty: 'Não foi possível carregar as dúvidas frequentes.' },
);
