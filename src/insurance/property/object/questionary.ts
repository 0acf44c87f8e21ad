/*
 * Translates the insurer's questions about the property into the form's questions and back.
 * readQuestion takes them from the wire, applyRiskAddress answers those that follow from the
 * address, and askedQuestions turns the rest into form questions. withAnswers then merges the
 * customer's answers into the full list, which writeResults or writeReplies puts into the shape
 * for adding or editing. The functions return new objects and leave their input as it was, so the
 * list in the draft can be used again.
 */
import { type Answers, askedOf, type QuoteQuestion } from '../../quote/questions/questions';
import type { WireQuestion } from '../records';

/** A question about the property, with its answer. */
export interface PropertyQuestion {
  questionId: string;
  questionProperty: string;
  questionTypeId: number;
  questionTypeName: string;
  questionName: string;
  questionNumber: number;
  options?: { answerNumber: number; text: string; selected: boolean }[];
  /** The typed text. */
  result?: string;
}

/** One of the customer's addresses. */
export interface Address {
  id?: number;
  /** Not every search for a postal code finds it. */
  cityId?: number;
  city: string;
  publicPlace: string;
  complement: string;
  neighborhood: string;
  uf: string;
  /** Eight digits. */
  cep: string;
}

/**
 * A question without a list of answers keeps its options undefined and is later asked as a text or
 * a number.
 */
export const readQuestion = (wire: WireQuestion): PropertyQuestion => ({
  questionId: wire.textoNomeIdentificadorQuestao,
  questionProperty: wire.textoNomePropriedade,
  questionTypeId: wire.numeroCodigoTipoQuestao,
  questionTypeName: wire.textoNomeTipoQuestao,
  questionName: wire.textoNomeQuestao,
  questionNumber: wire.numeroQuestao,
  options: wire.listaResposta?.map(({ numeroResposta, textoResposta, indicadorSelecionado }) => ({
    answerNumber: numeroResposta,
    text: textoResposta,
    selected: indicadorSelecionado ?? false,
  })),
});

/** The house number is part of the street. */
const addressAnswers: Record<string, (address: Address) => string> = {
  obCep: ({ cep }) => cep,
  obLogradouro: ({ publicPlace }) => publicPlace,
  obNumeroLogradouro: () => '0',
  obComplemento: ({ complement }) => complement,
  obBairro: ({ neighborhood }) => neighborhood,
  // An address whose city id wasn't found gives an empty answer, not the text "undefined".
  obCodigoMunicipioIbge: ({ cityId = '' }) => String(cityId),
  obMunicipio: ({ city }) => city,
  obUF: ({ uf }) => uf,
};

const USE_TYPE = 'obTipoDeUtilizacao';
export const isUseType = ({ questionProperty }: PropertyQuestion) => questionProperty === USE_TYPE;

/** Fills in the answers that follow from the address. */
export const applyRiskAddress = (questionary: PropertyQuestion[], address: Address): PropertyQuestion[] =>
  questionary.map((question) => {
    // Questions about something else have no entry here and stay as they are. A filled one is
    // overwritten, so choosing another address later replaces the old results.
    const answer = addressAnswers[question.questionProperty];
    return answer ? { ...question, result: answer(address) } : question;
  });

/** Leaves out questions about the address. For the use of the property, the first option is preselected. */
export const askedQuestions = (questionary: PropertyQuestion[]): QuoteQuestion[] =>
  questionary
    .filter(({ questionProperty }) => !(questionProperty in addressAnswers))
    .map(({ questionId, questionProperty, questionName, questionTypeName, options = [] }) => {
      // If several options are marked, the last one counts, as in answerOf: with 2 and 3 selected,
      // 3 is preselected. Without options the result is undefined, and nothing is preselected.
      const chosen = options.findLast(({ selected }) => selected) ?? (questionProperty === USE_TYPE ? options[0] : undefined);
      return {
        id: questionId,
        title: questionName,
        kind: options.length ? 'choice' : /num/i.test(questionTypeName) ? 'number' : 'text',
        options: options.map(({ answerNumber, text }) => ({ id: String(answerNumber), label: text })),
        initial: chosen && [String(chosen.answerNumber)],
      };
    });

/** The questions with the customer's answers. */
export function withAnswers(questionary: PropertyQuestion[], answers: Answers = {}): PropertyQuestion[] {
  // Answers may still hold entries for questions that are no longer asked. Those are ignored.
  const asked = new Set(askedOf(askedQuestions(questionary), answers).map(({ id }) => id));
  return questionary.map((question) => {
    // The form keeps a list for each question, but here a question has one answer, so only the
    // first entry is used.
    const [given] = answers[question.questionId] ?? [];
    if (!asked.has(question.questionId) || given === undefined) return question;
    if (!question.options?.length) return { ...question, result: given };
    // Option ids in the form are texts, so the numbers are compared as texts. A given "2" selects
    // answer 2 and clears the others, including a selection that came from the insurer.
    return { ...question, options: question.options.map((each) => ({ ...each, selected: String(each.answerNumber) === given })) };
  });
}

/**
 * Gives a list of one answer or none, because the wire formats want a list. With options 1 and 3
 * selected, only 3 remains.
 */
const answerOf = ({ options = [] }: PropertyQuestion) => options.filter(({ selected }) => selected).slice(-1);

// Adding an insured object and editing it need different field names.

export const writeResults = (questions: PropertyQuestion[]) =>
  questions.map((question) => ({
    nomeIdentificadorQuestionario: question.questionId,
    numeroQuestao: question.questionNumber,
    listaResultado: answerOf(question).map(({ answerNumber }) => ({ numeroResultado: answerNumber })),
    nomeResultado: question.result || null,
  }));

/**
 * The quantity counts the offered options, not the chosen ones: a question with four options and
 * one selected sends 4 and a list of one. An empty result goes out as it is here, while
 * writeResults sends null.
 */
export const writeReplies = (questions: PropertyQuestion[]) =>
  questions.map((question) => ({
    nomeIdentificadorQuestionario: question.questionId,
    numeroQuestao: question.questionNumber,
    listaResposta: answerOf(question).map(({ answerNumber }) => ({ numeroResposta: answerNumber })),
    nomeResposta: question.result,
    quantidadeResposta: question.options?.length ?? 0,
  }));
