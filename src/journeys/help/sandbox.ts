/*
 * Answers the request for frequent questions from a table, for whoever is logged in. The requested
 * number selects a group, and its pairs of question and answer become the list that `fetchFaqData`
 * reads.
 */
import { ANY, answerAnyone } from '@/sandbox';
import { fetchFaqData } from './questions';

/** Questions with their answers, by the number of the question that contains them. */
// biome-ignore format: a table
const questions: Record<string, string[][]> = {
  // Investments
  0: [
    ['O que é o CDI?', 'É a taxa dos empréstimos entre bancos. Serve de referência para comparar investimentos de renda fixa.'],
    ['Quando recebo um resgate?', 'Cada produto tem seu prazo. D+0 é no mesmo dia; D+4, quatro dias depois do pedido.'],
    ['Posso cancelar uma aplicação?', 'Sim, no mesmo dia. Um resgate pode ser cancelado enquanto o valor não chegou à conta.'],
    ['Para que serve o perfil de investidor?', 'Ele diz quanto risco combina com você. Avisamos quando um produto está fora dele.'],
  ],
  // Shopping
  7100: [
    ['Quando o cashback entra na minha conta?', 'Depois que a loja confirma a compra. O extrato de cashback mostra o dia previsto.'],
    ['Como uso um cartão-presente?', 'Digite o código no aplicativo da marca. Ele vale por um ano.'],
    ['Posso devolver o que comprei?', 'Sim, em até sete dias depois da entrega. O cashback da compra é desfeito.'],
  ],
};

/**
 * A number without a group gives an empty list, not an error. Places count from 1 within each
 * group, so the second question of 7100 gets number 2, as does the second one of 0. Both request
 * fields accept any value, since the number is looked up here.
 */
export const answers = [
  answerAnyone(
    fetchFaqData,
    ({ body: { numeroQuestaoHabitual } }) => ({
      numeroQuestaoHabitual: Number(numeroQuestaoHabitual),
      textoQuestao: 'Dúvidas frequentes',
      listaQuestao: (questions[numeroQuestaoHabitual] ?? []).map(([textoQuestao, textoResposta], place) => ({
        numeroQuestaoHabitual: place + 1,
        textoQuestao,
        textoResposta,
      })),
    }),
    { fields: { numeroQuestaoHabitual: ANY, numeroQuestaoOrigem: ANY } },
  ),
];
