import { gateway } from '@/core/request';

interface Faq {
  textoQuestao: string;
  textoResposta?: string;
}

/** Returns the questions inside the given one. "0" contains all. */
export const fetchFaqData = gateway('ndp-faq').get<
  { numeroQuestaoHabitual: string; numeroQuestaoOrigem: 0 },
  Faq[],
  { listaQuestao?: Faq[] }
>('v1/faq/pesquisar-faq-id', {
  empty: 'Não foi possível carregar as dúvidas frequentes.',
  read: ({ listaQuestao = [] }) => listaQuestao,
});
