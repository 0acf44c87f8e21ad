/*
 * Plays the bank's part for ratings: it stores them for each customer and offers a menu entry that
 * opens the screen with a sample survey.
 */
import { answer, type Customer, type MenuEntry, refuse } from '@/sandbox';
import { type ServiceRating, sendRating } from './operations';
import type { Survey } from './survey';

export const ratingsOf = (customer: Customer) => customer.records('service ratings', (): ServiceRating[] => []);

export const answers = [
  answer(sendRating, ({ body, customer }) => {
    // Refuses 0, 6 or 2.5 before anything is stored.
    if (![1, 2, 3, 4, 5].includes(body.quantidadeEstrela)) throw refuse(422, 'Escolha de 1 a 5 estrelas.');
    ratingsOf(customer).push(body);
  }),
];

/**
 * The position, counted from 1, becomes a reason's code, so inserting one before others changes
 * their codes.
 */
const reasons: [text: string, stars: number[]][] = [
  ['Demorou para responder', [1, 2, 3]],
  ['Não resolveu o meu problema', [1, 2, 3]],
  ['Respondeu rápido', [4, 5]],
  ['Resolveu o meu problema', [4, 5]],
];

/**
 * Each reason gets one link per star, here 3 + 3 + 2 + 2 = 10.
 */
const survey: Survey = {
  pesquisaAvaliacaoAtendimento: {
    arrayNumTxtTags: reasons.map(([text], at) => ({ codigoTipoMotivoSelecao: at + 1, textoTipoMotivoSelecao: text })),
    relacaoEstrelaTag: reasons.flatMap(([, stars], at) =>
      stars.map((star) => ({ numeroItemEscalaPesquisaLista: star, codigoTipoMotivoSelecaoLista: at + 1 })),
    ),
  },
};

export const menu: MenuEntry[] = [
  {
    group: 'Serviços',
    text: 'Avaliar o último atendimento',
    screen: 'ServiceRatingScreen',
    kinds: ['PF'],
    params: { conteudo: JSON.stringify(survey) },
  },
];
