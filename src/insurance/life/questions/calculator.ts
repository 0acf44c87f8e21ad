import { fetchAnswer, lasting } from '@/core/query';
import { explained } from '../../kit/failures';
import { rowOf } from '../../quote/product';
import type { LifeDraft } from '../draft';
import { getCalculatorQuestions, sendCalculatorReplies } from '../operations';
import { readQuestions, writeReplies } from './wire';

const loadQuestions = lasting(async () => readQuestions(await getCalculatorQuestions()));

export const calculatorPages = async () =>
  (await fetchAnswer(loadQuestions)).map((question) => ({ title: question.title, questions: [question] }));

export async function calculate({ infoClient, answers }: LifeDraft): Promise<Partial<LifeDraft>> {
  const { codigoTipoPerfil, listaDadoTitular } = rowOf(infoClient, 'the client');
  const replies = {
    codigoPerfil: codigoTipoPerfil,
    codigoPessoaProponente: listaDadoTitular?.[0]?.codigoClienteTitular,
    listaQuestao: writeReplies(await fetchAnswer(loadQuestions), answers),
  };
  return { calculated: await explained('Erro ao enviar respostas:\n', sendCalculatorReplies(replies)) };
}
