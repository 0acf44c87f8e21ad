/*
 * Builds the pages of questions for the claim's steps, mostly from lists that the insurer
 * provides, and reads single answers back out of the draft. Each list depends on what was answered
 * before: the event leads to types of goods, the type to its models, and the kind of damage
 * decides whether a place for the inspection is asked. The functions for ids are shared with the
 * code that saves and sends the claim, so a question and its reader can't drift apart.
 */
import { optional, orFailure } from '@/core/query';
import { bankDay } from '@/journeys/source';
import { writePlace } from '../kit/texts';
import type { QuestionPage, QuoteQuestion } from '../quote/questions/questions';
import {
  getBestContactTimes,
  getInspectionAddresses,
  getPropertyModels,
  getPropertyTypes,
  getTypeDamages,
  type InspectionAddress,
  listClaimEvents,
} from './operations';
import type { ClaimDraft } from './product';
import { type ClaimQuestion, ETypeAnswer } from './records';

// The insurer's questions about a claim. Their ids contain the earlier answers that they depend on, so that changing these also
// discards the later answers.

export const goodsId = ({ event }: ClaimDraft) => `goods of ${event?.idEvento}`;
export const placeId = (draft: ClaimDraft) => `place after ${given(draft, 'damage')}`;
/**
 * If event 2 has goods answered with "3", the answer to "goods of 2" gives "model of 3". After a
 * change to event 5, "goods of 5" has no answer yet, so the earlier model isn't found either.
 */
export const modelId = (draft: ClaimDraft) => `model of ${given(draft, goodsId(draft))}`;

/** The answer to a question that allows only one. */
export const given = ({ answers }: ClaimDraft, id: string) => answers?.[id]?.[0] ?? '';

export async function askEvent({ proposalId }: ClaimDraft): Promise<QuestionPage[]> {
  // No day is passed, because it's only asked on the second page. The step's save checks the
  // chosen event against that day.
  const events = await listClaimEvents({ propostaId: proposalId });
  const title = 'O que aconteceu?';
  const options = events.map(({ idEvento, nmEvento, descricao }) => ({
    id: String(idEvento),
    label: nmEvento,
    description: descricao,
  }));
  return [
    { title, questions: [{ id: 'event', title, kind: 'choice', options }] },
    {
      title: 'Conte como foi',
      questions: [
        { id: 'day', title: 'Dia do ocorrido', kind: 'date', control: { last: bankDay() } },
        { id: 'account', title: 'Como aconteceu', kind: 'story' },
      ],
    },
  ];
}

export async function askGoods(draft: ClaimDraft): Promise<QuestionPage[]> {
  const { proposalId, event } = draft;
  // Neither list can be left out, so a failure of one fails the whole step, unlike in askVisit.
  const [types, damages] = await Promise.all([
    getPropertyTypes({ nrProposta: proposalId, idEvento: event?.idEvento ?? 0 }),
    getTypeDamages(),
  ]);
  return [
    {
      title: 'O que foi atingido?',
      questions: [
        {
          id: goodsId(draft),
          title: 'Tipo de bem',
          kind: 'list',
          options: types.map(({ typePropertyId, typePropertyLabel }) => ({
            id: String(typePropertyId),
            label: typePropertyLabel,
          })),
        },
        { id: 'damage', title: 'Tipo de dano', kind: 'list', options: damages.map(({ id, type }) => ({ id, label: type })) },
        { id: 'loss', title: 'Valor estimado do prejuízo', kind: 'amount' },
      ],
    },
  ];
}

export async function askModel(draft: ClaimDraft): Promise<QuestionPage[]> {
  const models = await getPropertyModels({ idTipoBem: Number(given(draft, goodsId(draft))) });
  const options = models.map(({ modelPropertyId, modelPropertyLabel }) => ({
    id: String(modelPropertyId),
    label: modelPropertyLabel,
  }));
  const model: QuoteQuestion = { id: modelId(draft), title: 'Modelo', kind: 'choice', options };
  // A choice without options couldn't be answered, so the page stays empty if this type has no
  // models.
  return [{ title: 'Qual deles?', questions: options.length ? [model] : [] }];
}

/**
 * Types that aren't listed here give undefined, and askMore then picks a kind itself.
 */
const KINDS: Record<number, QuoteQuestion['kind'] | undefined> = {
  [ETypeAnswer.TEXT]: 'text',
  [ETypeAnswer.NUMBER]: 'number',
  [ETypeAnswer.DATE]: 'date',
  [ETypeAnswer.SINGLE_ANSWER]: 'choice',
  [ETypeAnswer.MULTIPLE_ANSWER]: 'choices',
  [ETypeAnswer.MONEY]: 'amount',
};

export const ownId = ({ idPergunta }: ClaimQuestion) => `question ${idPergunta}`;

/** Additional questions for this type of event. */
export async function askMore({ event }: ClaimDraft): Promise<QuestionPage[]> {
  // An unknown type such as 9 becomes a choice if it comes with options, and otherwise a text, so
  // the customer can still answer it.
  const questions = (event?.perguntas ?? []).map((question) => ({
    id: ownId(question),
    title: question.texto,
    kind: KINDS[question.tipo] ?? (question.opcoes?.length ? 'choice' : 'text'),
    options: question.opcoes?.map(({ id, texto }) => ({ id: String(id), label: texto })),
    isOptional: question.opcional,
  }));
  return [{ title: 'Mais alguns detalhes', questions }];
}

const writeAddress = ({ place, neighborhood, city, state }: InspectionAddress) =>
  [place, writePlace({ district: neighborhood, city, state })].filter(Boolean).join(', ');

/** Nobody can inspect what was stolen. */
async function isGone(draft: ClaimDraft): Promise<boolean> {
  // If the damages can't be loaded, nothing counts as stolen and the place is still asked.
  const damages = (await optional(getTypeDamages())) ?? [];
  // The insurer's label decides, not the id: the answer "4" with the label "Roubo ou furto" counts
  // as stolen. A differently worded label would bring back the question about the place.
  return damages.some(({ id, type }) => id === given(draft, 'damage') && /roubo|furto/i.test(type));
}

export async function askVisit(draft: ClaimDraft): Promise<QuestionPage[]> {
  // The damages are only looked up if there are goods. For other events, no addresses are
  // requested at all.
  const isInspected = draft.involvesGoods && !(await isGone(draft));
  // Nobody should be unable to report damage because these can't be loaded.
  const [{ data: times = [], failure: noTimes }, { data: places = [], failure: noPlaces }] = await Promise.all([
    orFailure(getBestContactTimes()),
    orFailure(isInspected ? getInspectionAddresses({ propostaId: draft.proposalId }) : Promise.resolve([])),
  ]);
  const time: QuoteQuestion = {
    id: 'time',
    title: 'Melhor horário para a seguradora ligar',
    kind: 'choice',
    options: times
      .sort((one, other) => one.displayOrderNumber - other.displayOrderNumber)
      .map(({ label, value }) => ({ id: value, label })),
  };
  // The whole address serves as the id, because the step's save parses it back into the place that
  // is sent.
  const options = places.map((place) => ({ id: JSON.stringify(place), label: place.title, description: writeAddress(place) }));
  // Preselects the first address. Without addresses this is an empty list.
  const initial = options.slice(0, 1).map(({ id }) => id);
  const inspection: QuoteQuestion = { id: placeId(draft), title: 'Onde será a vistoria', kind: 'choice', options, initial };
  // Drops whatever has no options, be it because loading failed, the goods were stolen or the
  // insurer returned none. The remaining question can still be answered.
  const questions = [inspection, time].filter((each) => each.options?.length);
  return [{ title: 'Como a seguradora encontra você?', questions, failure: noPlaces ?? noTimes }];
}
