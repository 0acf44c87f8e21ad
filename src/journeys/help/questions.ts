import { gateway, listIn, withMembers } from '@/core/request';

interface Faq {
  textoQuestao: string;
  textoResposta?: string;
}

/** The bank may call question and answer something else. */
const faqIn: (entry: object) => Faq = withMembers({
  textoQuestao: /^(texto|titulo|nome|descricao).*(questao|pergunta)/i,
  textoResposta: /^(texto|descricao).*resposta/i,
});

/** Returns the questions inside the given one. "0" contains all. */
export const fetchFaqData = gateway('ndp-faq').get<
  { numeroQuestaoHabitual: string; numeroQuestaoOrigem: 0 },
  Faq[],
  Record<string, any>
>('v1/faq/pesquisar-faq-id', {
  empty: 'Não foi possível carregar as dúvidas frequentes.',
  read: (answer) => listIn<object>(answer).map(faqIn),
});
