/*
 * Loads the health questionnaire, splits it into pages for several screens and sends the replies.
 * Only diseasePages fetches it; the other functions read the copy already known, so that page must
 * come first. Answers live in the draft, and they decide which disease details are asked.
 */
import { customerText, KovError } from '@/core/errors';
import { fetchAnswer, knownAnswer, lasting } from '@/core/query';
import { tell } from '@/journeys/asking/ask';
import { run } from '@/journeys/task/run';
import { sendAdjustEvent } from '../../kit/tags';
import { chosenOptions, type QuestionPage, type QuoteQuestion } from '../../quote/questions/questions';
import { mustHave } from '../../quote/quote';
import { LIFE_TAGS, type LifeDraft, quoteKeyOf } from '../draft';
import { getListNQuestions, getListQuestions, sendHealthReplies } from '../operations';
import { readQuestions, writeReplies } from './wire';

/** The questionnaire for all four screens of the health declaration. It never changes, so it is loaded only once. */
const loadQuestionnaire = lasting(async () => {
  // The first questionnaire counts. An empty list would make this pattern throw.
  const [{ numeroQuestionario }] = (await getListNQuestions()).listaQuestionario;
  // The first question is taken as the list of diseases, so its place in the reply matters. The
  // number is set after the spread because it becomes part of each id: question 3 of questionnaire
  // 7 is "7.3".
  const [diseases, ...further] = readQuestions({ ...(await getListQuestions({ numeroQuestionario })), numeroQuestionario });
  // Customers may have several diseases, whatever the insurer calls this type of question.
  return { numeroQuestionario, diseases: { ...diseases, kind: 'choices' as const }, further };
});

/** For steps after the list of diseases, where the questionnaire has been loaded. */
const loaded = () => mustHave(knownAnswer(loadQuestionnaire), 'health');

/**
 * Diseases come first, as in the questionnaire. Needs the questionnaire to be loaded.
 */
export function healthQuestions(): QuoteQuestion[] {
  const { diseases, further } = loaded();
  return [diseases, ...further];
}

const tellIncomplete = () =>
  tell({
    title: 'Você precisa selecionar uma das opções.',
    yes: 'CONTINUAR',
  });

export async function diseasePages(): Promise<QuestionPage[]> {
  const { diseases } = await fetchAnswer(loadQuestionnaire).catch((failure) => {
    // Puts the context before the customer's text and passes the original failure along.
    throw new KovError(`Erro ao obter a lista de doenças\n${customerText(failure)}`, failure);
  });
  const title = 'Você possui ou possuiu alguma doença?';
  const subtitle = 'Doença que persiste por períodos superiores a 6 meses.';
  // The new title goes on a copy, so the closing screen still shows the insurer's wording.
  return [{ title, subtitle, questions: [{ ...diseases, title }], defersFollowUps: true, tellIncomplete }];
}

/**
 * One page for each chosen disease with follow-ups. If three are chosen and one has follow-ups,
 * the result is one page.
 */
const detailsOf = ({ answers }: LifeDraft): QuestionPage[] =>
  chosenOptions(loaded().diseases, answers).flatMap(({ label, followUps = [] }) =>
    followUps.length ? { title: `Preencha as informações sobre ${label}`, questions: followUps } : [],
  );

export const hasDiseaseDetails = (draft: LifeDraft) => detailsOf(draft).length > 0;
export const diseaseDetailPages = async (draft: LifeDraft) => detailsOf(draft);

export const hasFurtherQuestions = () => loaded().further.length > 0;
export const furtherHealthPages = async () => [{ title: 'Mais um pouco sobre a sua saúde', questions: loaded().further }];

export async function sendDeclaration(draft: LifeDraft): Promise<Partial<LifeDraft> | false> {
  // Must stay first: it throws if an answer is missing, and then neither the event nor the request
  // goes out.
  const listaResposta = writeReplies(healthQuestions(), draft.answers);
  sendAdjustEvent(LIFE_TAGS.KovSegVidaBTMParte3Enviada);
  const { numeroQuestionario } = loaded();
  const send = () => sendHealthReplies({ ...quoteKeyOf(draft), numeroQuestionario, listaResposta });
  // The empty object means success with nothing to add to the draft, while false means there was
  // no result.
  return (await run(send, { title: 'Erro ao enviar respostas:' })) ? {} : false;
}
