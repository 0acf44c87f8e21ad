import { KovError } from '@/core/errors';
import { locatorOf, type PropertyDraft, quotationOf } from '../draft';
import type { PropertyOperations } from '../operations';
import { type PropertyQuestion, writeReplies, writeResults } from './questionary';

/** Loads the questions about the property for an existing quote. */
export const loadChassisQuestionnaire = (operations: PropertyOperations, draft: PropertyDraft) =>
  operations.consultChassiQuiz({ ...locatorOf(draft), nomeIdentificadorChassi: quotationOf(draft).textIdentifierChassi });

/** Returns the id of the insured object. It is added when the quote is first saved, and edited after that. */
export async function saveInsuredObject(
  { consultInsuredObject, includeInsuredObject, editInsuredObject }: PropertyOperations,
  draft: PropertyDraft,
  questions: PropertyQuestion[],
): Promise<string> {
  const locator = locatorOf(draft);
  const known = await consultInsuredObject(locator);
  if (known.quantidadeDado && known.nomeIdentificadorObjetoSegurado) {
    // A renewal may have nothing to ask.
    if (questions.length === 0) return known.nomeIdentificadorObjetoSegurado;
    await editInsuredObject({
      ...locator,
      quantidadeQuestao: questions.length,
      nomeIdentificadorObjetoSegurado: known.nomeIdentificadorObjetoSegurado,
      listaQuestao: writeReplies(questions),
    });
    return known.nomeIdentificadorObjetoSegurado;
  }
  await includeInsuredObject({
    ...locator,
    listaQuestaoResultado: writeResults(questions),
    nomeIdentificadorChassi: quotationOf(draft).textIdentifierChassi,
    quantidadeQuestaoResultado: questions.length,
  });
  const { nomeIdentificadorObjetoSegurado: id } = await consultInsuredObject(locator);
  if (!id) throw new KovError('Não foi possível guardar os dados do imóvel. Tente novamente.');
  return id;
}
