/*
 * Asks the calculator's questions one per page and sends the replies to get a result. Pages and
 * replies both come from loadQuestions, so the ids under which answers are stored match those
 * looked up later.
 */
import { fetchAnswer, lasting } from '@/core/query';
import { run } from '@/journeys/task/run';
import { mustHave } from '../../quote/quote';
import type { LifeDraft } from '../draft';
import { getCalculatorQuestions, sendCalculatorReplies } from '../operations';
import { readQuestions, writeReplies } from './wire';

const loadQuestions = lasting(async () => readQuestions(await getCalculatorQuestions()));

export const calculatorPages = async () =>
  (await fetchAnswer(loadQuestions)).map((question) => ({ title: question.title, questions: [question] }));

export async function calculate({ infoClient, answers }: LifeDraft): Promise<Partial<LifeDraft> | false> {
  const { codigoTipoPerfil, listaDadoTitular } = mustHave(infoClient, 'the client');
  // Without a holder in the client's data, codigoPessoaProponente is simply undefined.
  const replies = {
    codigoPerfil: codigoTipoPerfil,
    codigoPessoaProponente: listaDadoTitular?.at(0)?.codigoClienteTitular,
    listaQuestao: writeReplies(await fetchAnswer(loadQuestions), answers),
  };
  // Without a result the function returns false instead of additions to the draft.
  const calculated = await run(() => sendCalculatorReplies(replies), { title: 'Erro ao enviar respostas:' });
  return calculated ? { calculated } : false;
}
