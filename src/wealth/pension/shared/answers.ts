import { GENERAL_ERROR_MESSAGE, KovError } from '@/core/errors';
import { gateway } from '@/core/request';
import { parseServerErrorText } from './texts';

/** The pension company reports errors inside successful answers, as a list, as a number, or both. */
interface Judged {
  listaErro?: { textoDescricaoErro: string }[];
  listaErros?: { textoDescricaoErro: string }[];
  quantidadeErro?: number;
  quantidadeOcorrenciaErro?: number;
  quantidadeOcorrenciasErros?: number;
}

const errorsOf = ({ listaErro = [], listaErros = [] }: Judged) => [...listaErro, ...listaErros];

/** The text is already readable, because screens and signed orders show it as it is. */
const refusalIn = (answer: Judged) =>
  new KovError(parseServerErrorText(errorsOf(answer)[0]?.textoDescricaoErro ?? '') || GENERAL_ERROR_MESSAGE, {
    nothingDone: true,
  });

/** For operations whose list can also contain harmless remarks. */
export function checkCount(answer: Judged) {
  const counts = [answer.quantidadeErro, answer.quantidadeOcorrenciaErro, answer.quantidadeOcorrenciasErros];
  if (counts.some((count) => Number(count) > 0)) throw refusalIn(answer);
}

/** For operations where only this number means a refusal. */
export function checkOccurrences(answer: Judged) {
  if (Number(answer.quantidadeOcorrenciaErro) > 0) throw refusalIn(answer);
}

/** For operations where only the list means a refusal. */
export function checkList(answer: Judged) {
  if (errorsOf(answer).length > 0) throw refusalIn(answer);
}

export function checkAnswer(answer: Judged) {
  checkList(answer);
  checkCount(answer);
}

/**
 * The pension company's system. It sends amounts in reais, and dates as "DD/MM/YYYY". Refusals in its answers become errors. An
 * operation that sends them in another way names its own `check`.
 */
export const pension = gateway('rodudoz', { check: checkAnswer });

/** True if the pension company has reported this error in its answer. Otherwise the request itself has failed. */
export const isReported = (failure: Error) => failure instanceof KovError && failure.nothingDone && !failure.code;
