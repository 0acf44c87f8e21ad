/*
 * Reads the car's papers from the insurer's data and sends back what the customer entered. The
 * chassis screen uses the first two functions to fill its fields, and includePapers then works
 * from the draft alone.
 */
import { type AutoDraft, quoteKeyOf } from '../draft';
import { includeInsuranceData } from '../operations';
import { removeQuestionsInView, writeReplies } from '../questionnaire';
import type { InsuranceData } from '../records';

/** The car's papers may be known from an earlier insurance. */
export function knownPapers({ dadosVeiculo = {}, dadosCotacaoSeguradora }: InsuranceData = {}) {
  // Only supplies the chassis number, and only if dadosVeiculo has none.
  const dadosVeiculoSeguradora = dadosCotacaoSeguradora?.resultado?.cotacao?.item?.veiculo ?? {};
  return {
    board: dadosVeiculo.textoPlaca ?? '',
    chassis: dadosVeiculo.textoChassi ?? dadosVeiculoSeguradora.textoChassi ?? '',
  };
}

/** Without the chassis number, which has a field of its own. */
export const papersQuestionsOf = ({ dadosCotacao }: InsuranceData = {}) =>
  removeQuestionsInView(dadosCotacao?.listaQuestao ?? [], [106]);

/**
 * A plate that was left blank is sent as an empty text. The replies cover the questions that the
 * screen stored in the draft, so without them the list is empty.
 */
export async function includePapers(draft: AutoDraft): Promise<undefined> {
  const { papers, papersQuestions = [], answers } = draft;
  await includeInsuranceData({
    ...quoteKeyOf(draft),
    textoPlaca: papers?.board ?? '',
    textoChassi: papers?.chassis ?? '',
    listaResposta: writeReplies(papersQuestions, answers),
  });
}
