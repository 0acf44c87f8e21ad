/*
 * Defines the guided flow in which a customer reports damage to the insurer, and sends the result.
 * The steps run over one shared draft: questions fill its answers, while the event and visit steps
 * also save derived fields, which decide the later steps that apply and what is sent. The event
 * has to be saved first, because the goods, crop and extra questions depend on it. At the end, the
 * same draft is turned into rows for the summary and into a single notice for the insurer.
 */
import { KovError } from '@/core/errors';
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { contactSection, policyContacts, writeContacts } from '../endorsements/data/policyContacts';
import type { PolicyKey } from '../endorsements/operations';
import type { Figure } from '../kit/Figures';
import { askedOf, isAnswered, writeAnswer } from '../quote/questions/questions';
import { defineQuote, type QuoteDraft, type QuoteStep } from '../quote/quote';
import { amongRequests, type Sent } from '../requests/entry';
import type { Requested } from '../requests/RequestedScreen';
import { RequestType } from '../requests/records';
import { getPropertyTypes, type InspectionAddress, listClaimEvents, sendClaimNotice } from './operations';
import { askEvent, askGoods, askModel, askMore, askVisit, given, goodsId, modelId, ownId, placeId } from './questions';
import type { ClaimEvent } from './records';
import { getItemByMeasuredUnit, readQuantity } from './units';

/**
 * The optional fields are missing until their step has been completed, so code that reads them
 * must cope with undefined.
 */
export interface ClaimDraft extends QuoteDraft, PolicyKey {
  /** False if the customer comes from a screen without the phone's token. The insurer wants to know this. */
  hasToken: boolean;
  event?: ClaimEvent;
  /** Something was damaged, so the insurer will inspect it. */
  involvesGoods?: boolean;
  /** The place where the insurer inspects the damage. */
  place?: InspectionAddress;
  /**
   * Kept as the customer wrote it. The summary shows this text, and only sending turns it into a
   * number.
   */
  quantity?: { unit: string; written: string };
}

/** An event doesn't say whether something was damaged. If not, there are no types of goods to choose from. */
const hasGoods = async (asked: Parameters<typeof getPropertyTypes>[0]): Promise<boolean> =>
  (await getPropertyTypes(asked)).length > 0;

/**
 * Before the event is saved this is undefined, which counts as no goods, so the goods steps don't
 * apply yet.
 */
const involvesGoods = (draft: ClaimDraft) => draft.involvesGoods === true;
const involvesCrop = ({ event }: ClaimDraft) => Boolean(event?.envolveSafra);

/** The number of screens depends on the event, so customers read the name of each stage instead of a number. */
const steps: QuoteStep<ClaimDraft>[] = [
  {
    name: 'ClaimEventScreen',
    number: 1,
    overtitle: 'O ocorrido',
    questions: askEvent,
    // The customer chose from a list that was requested without a day, because the day is asked in
    // this same step. The list is therefore requested again for that day, and an event that is no
    // longer in it stops the flow here instead of when sending.
    async save(draft) {
      const events = await listClaimEvents({ propostaId: draft.proposalId, dataOcorrencia: given(draft, 'day') });
      // Answers are strings but the insurer's ids are numbers, so event 3 is found by comparing
      // "3" with "3".
      const event = events.find(({ idEvento }) => String(idEvento) === given(draft, 'event'));
      if (!event) throw new KovError('O seguro não cobria isso nesse dia.', { nothingDone: true });
      return { event, involvesGoods: await hasGoods({ nrProposta: draft.proposalId, idEvento: event.idEvento }) };
    },
  },
  { name: 'ClaimGoodsScreen', number: 2, overtitle: 'O prejuízo', applies: involvesGoods, questions: askGoods },
  { name: 'ClaimModelScreen', number: 2, overtitle: 'O prejuízo', applies: involvesGoods, questions: askModel },
  { name: 'ClaimQuantityScreen', number: 2, overtitle: 'O prejuízo', applies: involvesCrop },
  {
    name: 'ClaimQuestionsScreen',
    number: 2,
    overtitle: 'O prejuízo',
    // A missing list and an empty one both skip this step.
    applies: ({ event }) => Boolean(event?.perguntas?.length),
    questions: askMore,
  },
  {
    name: 'ClaimVisitScreen',
    number: 3,
    overtitle: 'O atendimento',
    questions: askVisit,
    async save(draft) {
      // Without goods, or when the place wasn't asked because the goods were stolen, this is false
      // or an empty string. Neither may reach JSON.parse, which would throw on an empty string.
      const chosen = involvesGoods(draft) && given(draft, placeId(draft));
      // The addresses have no numbers, so the option's id is the whole address.
      return { place: chosen ? (JSON.parse(chosen) as InspectionAddress) : undefined };
    },
  },
  { name: 'ClaimContactsScreen', number: 4, overtitle: 'O atendimento' },
  {
    name: 'ClaimConfirmationScreen',
    number: 5,
    overtitle: 'Confirmação',
  },
];

/** All questions with the customer's answers. */
async function summary(draft: ClaimDraft): Promise<Figure[]> {
  const { answers, quantity } = draft;
  // A step without a condition gives undefined here, not false, so it's included.
  const asked = steps.filter(({ applies }) => applies?.(draft) !== false);
  // The questions are built again from the draft, because answers hold only ids and the rows need
  // titles and labels. Promise.all keeps the order of the steps, however long each one takes to
  // load.
  const pages = (await Promise.all(asked.map(async ({ questions }) => (await questions?.(draft)) ?? []))).flat();
  const rows = askedOf(
    pages.flatMap(({ questions }) => questions),
    answers,
  )
    .filter((question) => isAnswered(question, answers))
    .map((question): Figure => ({ label: question.title, value: writeAnswer(question, answers) }));
  // The event is checked too, so that a quantity written for a crop isn't shown after the customer
  // has switched to another event. Sending applies the same condition.
  if (quantity && involvesCrop(draft)) {
    rows.push({ label: 'Quantidade perdida', value: `${quantity.written} ${getItemByMeasuredUnit(quantity.unit).label}` });
  }
  // The insurer repays the loan that it protects.
  if (draft.product === 'credito') return [...rows, { label: 'Indenização', value: 'Paga o empréstimo' }];
  // Customers without an account here tell the insurer later which one to pay into.
  const account = KovUser.conta
    ? { value: `${KovUser.agencia} / ${KovUser.conta}` }
    : { description: 'A seguradora combina com você durante a análise' };
  return [...rows, { label: 'Conta para receber', ...account }];
}

/** The account that receives the insurer's payment. It's empty if the customer has none. */
function getAccountPF() {
  const { branch, branch_digit, number, number_digit } = KovUser.numbers;
  return { codigoAgencia: branch, codigoAgenciaDV: branch_digit, codigoConta: number, codigoContaDV: number_digit };
}

/**
 * Builds the notice from the draft alone. Goods and quantity are left out unless the event
 * involves them, and each extra question is sent, with an empty list if it has no answer.
 */
async function send(draft: ClaimDraft): Promise<Requested> {
  const { proposalId, hasToken, event, place, quantity, answers = {} } = draft;
  if (!event) throw new TypeError('A claim without an event');
  // An unanswered question becomes 0, since Number('') is 0. That happens to the model if the
  // chosen type of goods has none to choose from.
  const code = (id: string) => Number(given(draft, id));
  const { protocolo: protocol, sinistroId: requestId } = await sendClaimNotice({
    propostaId: proposalId,
    idEvento: event.idEvento,
    ocorrencia: { data: given(draft, 'day'), relato: given(draft, 'account') },
    bem: involvesGoods(draft)
      ? {
          idTipoBem: code(goodsId(draft)),
          idModeloBem: code(modelId(draft)),
          idTipoDano: code('damage'),
          valorPrejuizo: code('loss'),
        }
      : undefined,
    quantidade: quantity && involvesCrop(draft) ? { unidade: quantity.unit, valor: readQuantity(quantity.written) } : undefined,
    respostas: (event.perguntas ?? []).map((question) => ({
      idPergunta: question.idPergunta,
      resposta: answers[ownId(question)] ?? [],
    })),
    enderecoVistoria: place,
    melhorHorario: given(draft, 'time'),
    contato: writeContacts(draft),
    conta: getAccountPF(),
    possuiToken: hasToken,
  });
  return resultOf(draft, { protocol, requestId });
}

/**
 * Used both after sending and for a request found through the trace, so both lead to the same
 * result.
 */
const resultOf = ({ proposalId, product }: ClaimDraft, sent: Sent): Requested => ({
  request: { type: RequestType.CLAIM, proposalId, ...sent },
  product,
  title: 'Sinistro avisado',
  text: 'Envie os documentos para a análise começar.',
});

export const claim = defineQuote<ClaimDraft>({
  title: 'Avisar sinistro',
  steps,
  askToLeave: () =>
    ask({
      title: 'Quer sair sem avisar?',
      text: 'A seguradora ainda não sabe do que aconteceu, e o que você preencheu não fica guardado.',
      yes: 'Sair sem avisar',
      no: 'Continuar aqui',
    }),
  contacts: policyContacts('ClaimPhonesScreen', 'ClaimEmailsScreen'),
  hiring: {
    title: 'Confirma o acionamento de sua cobertura?',
    needsNoPassword: true,
    // The event's name identifies the claim among the customer's requests, so it has to be the
    // name under which the event was listed.
    trace(draft) {
      const name = draft.event?.nmEvento ?? '';
      const type = RequestType.CLAIM;
      return {
        title: `Avisar sinistro (${name}, apólice ${draft.proposalId})`,
        ...amongRequests(draft, { type, name, resultOf: (sent) => resultOf(draft, sent) }),
      };
    },
    summary: async (draft, _goTo, change) => [{ rows: await summary(draft) }, contactSection(draft, change)],
    action: () => 'Avisar sinistro',
    send,
    result: 'ClaimGivenScreen',
  },
});
