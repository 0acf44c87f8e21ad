import { queryClient } from '@/core/query';
import { explained } from '../../kit/failures';
import { rowOf } from '../../quote/product';
import type { LifeDraft } from '../draft';
import { getCalculatorQuestions, sendCalculatorReplies } from '../operations';
import { readQuestions, writeReplies } from './wire';

const loadQuestions = () =>
  queryClient.fetchQuery({
    queryKey: ['life calculator'],
    queryFn: async () => readQuestions(await getCalculatorQuestions()),
    staleTime: Number.POSITIVE_INFINITY,
  });

export const calculatorPages = async () =>
  (await loadQuestions()).map((question) => ({ title: question.title, questions: [question] }));

export async function calculate({ infoClient, answers }: LifeDraft): Promise<Partial<LifeDraft>> {
  const { codigoTipoPerfil, listaDadoTitular } = rowOf(infoClient, 'the client');
  const replies = {
    codigoPerfil: codigoTipoPerfil,
    codigoPessoaProponente: listaDadoTitular?.[0]?.codigoClienteTitular,
    listaQuestao: writeReplies(await loadQuestions(), answers),
  };
  return { calculated: await explained('Erro ao enviar respostas:\n', sendCalculatorReplies(replies)) };
}
