/*
 * Answers the selfie step's requests in the sandbox: three fixed tips with icons 1 to 3, and one
 * active registration for a known customer, otherwise none.
 */
import { ANY, answerAnyone, openings } from '@/sandbox';
import { checkDataPrev, listSelfieGuidelines } from './operations';

const TIPS = ['Procure um lugar claro', 'Tire óculos, boné e máscara', 'Deixe o rosto inteiro na tela'];

export const answers = [
  answerAnyone(listSelfieGuidelines, () => ({
    items: TIPS.map((textoOrientacao, place) => ({ icone: place + 1, textoOrientacao })),
  })),
  answerAnyone(checkDataPrev, (visit) => ({ quantidadeRegistroAtivo: openings.anyRequestOf(visit).known ? 1 : 0 }), {
    fields: { numeroProtocoloProduto: ANY },
  }),
];
