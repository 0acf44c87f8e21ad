/*
 * Puts together the flow for requesting assistance: its steps, the summary to confirm, the sending
 * and the result. `loadService` fetches the questionnaire and starts the path through it. The
 * draft then collects answers, a time and contacts, which `summary` shows and `send` converts to
 * the insurer's format. `visitOf` decides for all of them whether this is a scheduled visit or an
 * immediate request, so the summary, the sent data and the result agree.
 */
import { optional } from '@/core/query';
import { capitalizeWithExceptions } from '@/core/text';
import { ask } from '@/journeys/asking/ask';
import { contactSection, policyContacts, writeContacts } from '../endorsements/data/policyContacts';
import type { PolicyKey } from '../endorsements/operations';
import { isAnswered, writeAnswer } from '../quote/questions/questions';
import { defineQuote, type QuoteDraft } from '../quote/quote';
import { amongRequests, type Sent } from '../requests/entry';
import { writeAttendance } from '../requests/periods';
import type { Requested } from '../requests/RequestedScreen';
import { type Attendance, RequestType } from '../requests/records';
import { fieldsOf } from './fields';
import { confirmAssistanceActivation, getServiceDetailsData, getVehicleModels } from './operations';
import { answersOf, getReason, goForward } from './questionnaire';
import {
  type AnsweredQuestion,
  ASSISTANCE_PRIORITY_TYPE,
  ASSISTANCE_SCHEDULING_TYPE,
  type AssistanceQuestion,
  type AttendanceType,
  type ServiceDetails,
} from './records';

export interface AssistanceDraft extends QuoteDraft, PolicyKey {
  serviceId: number;
  source?: string;
  /**
   * Comes from `loadService` together with `results` and `asked`. They must stay in step, because
   * answers hold the positions of options in this questionnaire, not their ids.
   */
  service?: ServiceDetails;
  /**
   * In the order of answering, automatic answers included. `goForward` continues from the last
   * entry, and `getReason` reads the first.
   */
  results?: AnsweredQuestion[];
  /** The current question. Undefined if there are none. */
  asked?: number;
  attendanceType?: AttendanceType;
  attendance?: Partial<Attendance>;
}

const VEHICLE_BRAND = 'marca';

/** The brands of vehicles have to be loaded separately. */
async function withBrands(questions: AssistanceQuestion[]): Promise<AssistanceQuestion[]> {
  const isBrand = ({ nome }: { nome: string }) => nome === VEHICLE_BRAND;
  // Saves a request for services that don't ask about a vehicle, such as a locksmith.
  if (!questions.some(({ campos }) => campos?.some(isBrand))) return questions;
  // Nobody should be left on the road because these can't be loaded. Without them, customers type the brand.
  const opcoes = await optional(getVehicleModels({ tipoVeiculo: 'AUTOMOVEL' }));
  // Replaces any options that came with the field, even with undefined. `fieldsOf` then offers a
  // text field instead of a list.
  return questions.map((question) => ({
    ...question,
    campos: question.campos?.map((field) => (isBrand(field) ? { ...field, opcoes } : field)),
  }));
}

/** Loads the insurer's questions about a service. */
export async function loadService({ proposalId, serviceId, source }: AssistanceDraft) {
  const service = await getServiceDetailsData({ proposalId, serviceId, source });
  // The version with brands is also the one kept in the draft, so the question screens and the
  // summary build their fields from the same data.
  const questionario = await withBrands(service.questionario ?? []);
  // Starting without answers finds the first question to show. Automatic questions before it are
  // already in `results`. If nothing needs asking, `asked` is undefined and the question step
  // doesn't apply.
  const { results, next } = goForward(questionario, []);
  return { service: { ...service, questionario }, results, asked: next?.perguntaId };
}

/** The chosen time. Undefined if the service is wanted right away. */
function visitOf({ attendanceType, attendance: { data, periodo } = {} }: AssistanceDraft): Attendance | undefined {
  // A date and period still in the draft count only while scheduling is the chosen type, so
  // switching back to an immediate request needs no clearing.
  return attendanceType === ASSISTANCE_SCHEDULING_TYPE && data && periodo ? { data, periodo } : undefined;
}

async function send(draft: AssistanceDraft): Promise<Requested> {
  const { proposalId, serviceId, service, results = [] } = draft;
  // Spreading it below adds `data` and `periodo` for a visit, and no fields at all when it is
  // undefined.
  const visit = visitOf(draft);
  if (!service) throw new TypeError('The service has not been loaded');
  const { questionario = [], apoliceId, numeroContrato, codObjetoSegurado, nome, cpfCnpj, endereco } = service;
  const { protocolo: protocol, solicitacaoId: requestId } = await confirmAssistanceActivation({
    propostaId: proposalId,
    servicoId: serviceId,
    apoliceId,
    numeroContrato,
    codObjetoSegurado,
    nome,
    cpfCnpj,
    endereco,
    razao: getReason(questionario, results),
    respostas: answersOf(questionario, results),
    contato: writeContacts(draft),
    tipoAtendimento: visit ? ASSISTANCE_SCHEDULING_TYPE : ASSISTANCE_PRIORITY_TYPE,
    ...visit,
  });
  return resultOf(draft, { protocol, requestId });
}

/**
 * Needs only the draft and the request's identifiers. `send` uses it with a fresh response, and
 * `trace` with a request found among the existing ones, so both lead to the same result.
 */
function resultOf(draft: AssistanceDraft, sent: Sent): Requested {
  const { proposalId, product, service } = draft;
  const visit = visitOf(draft);
  const name = service?.fluxo.nome ?? '';
  return {
    request: { type: RequestType.SERVICE, proposalId, ...sent },
    product,
    title: visit ? 'Visita agendada' : 'Já estamos chamando ajuda',
    text: visit ? `${name}: ${writeAttendance(visit)}.` : name,
  };
}

export const assistance = defineQuote<AssistanceDraft>({
  title: 'Pedir assistência',
  steps: [
    { name: 'AssistanceServiceScreen' },
    { name: 'AssistanceQuestionScreen', applies: ({ asked }) => asked !== undefined },
    { name: 'AssistanceScheduleScreen' },
    { name: 'AssistanceContactsScreen' },
    { name: 'AssistanceConfirmationScreen' },
  ],
  askToLeave: () =>
    ask({
      title: 'Quer sair sem pedir?',
      text: 'Ninguém foi chamado ainda, e o que você preencheu não fica guardado.',
      yes: 'Sair sem pedir',
      no: 'Continuar aqui',
    }),
  contacts: policyContacts('AssistancePhonesScreen', 'AssistanceEmailsScreen'),
  hiring: {
    title: 'Confira antes de pedir',
    needsNoPassword: true,
    trace(draft) {
      const name = draft.service?.fluxo.nome ?? '';
      const type = RequestType.SERVICE;
      return {
        title: `Pedir assistência (${name}, apólice ${draft.proposalId})`,
        ...amongRequests(draft, { type, name, resultOf: (sent) => resultOf(draft, sent) }),
      };
    },
    async summary(draft, _goTo, change) {
      const { service, answers, results = [] } = draft;
      // Follows `results` rather than `answers`, so a question on a path that the customer has
      // left is not shown. `answersOf` sends from the same list.
      const answered = (service?.questionario ?? []).filter(({ perguntaId }) =>
        results.some(({ questionId }) => questionId === perguntaId),
      );
      const visit = visitOf(draft);
      return [
        {
          rows: [
            { label: 'Serviço', value: service?.fluxo.nome },
            { label: 'Quando', value: visit ? writeAttendance(visit) : 'Agora' },
            { label: 'Para', value: capitalizeWithExceptions(service?.nome ?? '') },
            { label: 'Endereço do seguro', value: service?.endereco },
          ],
        },
        {
          title: 'O que você contou',
          rows: answered
            .flatMap(fieldsOf)
            .filter((field) => isAnswered(field, answers))
            .map((field) => ({ label: field.title, value: writeAnswer(field, answers) })),
        },
        contactSection(draft, change),
      ];
    },
    action: () => 'Pedir assistência',
    send,
    result: 'AssistanceRequestedScreen',
  },
});
