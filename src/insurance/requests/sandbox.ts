import { shift } from '@/core/date/shift';
import { type Answer, answer, type Bank, type Customer, dayText, isRunning, numberFor, type Policy, refuse } from '@/sandbox';
import { INSURER } from '../channels/sandbox';
import { changesOf } from '../endorsements/sandbox';
import { findPolicy } from '../policies/sandbox';
import {
  fetchClaimCancellation,
  fetchFirstAttendance,
  fetchPeriods,
  fetchTracking,
  listHistory,
  sendCancellation,
  sendClaimCancellation,
  sendRescheduling,
} from './operations';
import { isWeekend, remainingPeriodsOfDay } from './periods';
import {
  type Attendance,
  type HistoryItem,
  HistoryItemType,
  type Period,
  type RequestKind,
  RequestType,
  type TrackingStep,
} from './records';

// All claims and requests for assistance in the sandbox. They make progress as time passes.

interface RequestStep extends Pick<TrackingStep, 'tipo' | 'titulo' | 'detalhe'> {
  /** The state of the request during this step. */
  state: string;
  /** Returns when the step ends, given the time at which it begins. Leave it out if the step waits for the customer. */
  ends?(from: Date, request: InsuranceRequest): Date;
  onEnd?(request: InsuranceRequest): void;
  endedOn?: Date;
}

export interface InsuranceRequest {
  id: number;
  protocol: string;
  type: RequestKind;
  policy: Policy;
  title: string;
  /** What happened, or when somebody comes. Whoever asks for the same again, for example on a second phone, has already asked. */
  about: string;
  on: Date;
  steps: RequestStep[];
  /** The state after the last step. */
  end: string;
  /** A change that the customer has requested. It is shown instead of the step's state. */
  asked?: string;
  /** Only for assistance: the position of the service in the policy. */
  serviceId?: number;
  attendance?: Attendance;
  callOff?(): void;
}

export const secondsAfter = (seconds: number) => (from: Date) => new Date(from.getTime() + seconds * 1000);
/** The time until the insurer confirms a change requested by the customer. */
const confirmedOn = secondsAfter(15);

export const requestsOf = (customer: Customer) => customer.records('insurance requests', (): InsuranceRequest[] => []);

const currentStep = ({ steps }: InsuranceRequest) => steps.find(({ endedOn }) => !endedOn);
/** Somebody is supposed to come, but hasn't set off yet. */
const isAwaited = (request: InsuranceRequest) =>
  request.type === RequestType.SERVICE && currentStep(request)?.tipo === 'provider';
/** Nobody comes any more if the policy has been cancelled or given up. */
const askedOf = (request: InsuranceRequest) =>
  request.asked ?? (request.policy.endedEarly && isAwaited(request) ? 'CANCELADO' : undefined);
export const stateOf = (request: InsuranceRequest) => askedOf(request) ?? currentStep(request)?.state ?? request.end;
const isCancelled = (request: InsuranceRequest) => /^CANCELA/.test(askedOf(request) ?? '');

function awaitStep(bank: Bank, request: InsuranceRequest) {
  const ends = currentStep(request)?.ends;
  request.callOff = ends && bank.clock.at(ends(bank.clock.now(), request), () => endStep(bank, request));
}

/** Ends the current step, and starts the next one. */
export function endStep(bank: Bank, request: InsuranceRequest) {
  const step = currentStep(request);
  if (!step || isCancelled(request)) return;
  step.endedOn = bank.clock.now();
  step.onEnd?.(request);
  awaitStep(bank, request);
}

function checkNotAsked(
  customer: Customer,
  { type, policy, title, about }: Pick<InsuranceRequest, 'type' | 'policy' | 'title' | 'about'>,
) {
  const isClaim = type === RequestType.CLAIM;
  const isSame = (each: InsuranceRequest) =>
    each.policy === policy &&
    each.title === title &&
    each.about === about &&
    !isCancelled(each) &&
    (isClaim || currentStep(each));
  if (requestsOf(customer).some(isSame)) {
    throw refuse(409, isClaim ? 'Este sinistro já foi avisado' : 'Este serviço já foi pedido', {
      providencia: 'Acompanhe em “Pedidos e alterações”.',
    });
  }
}

export function addRequest(
  bank: Bank,
  customer: Customer,
  given: Omit<InsuranceRequest, 'id' | 'protocol' | 'on'>,
): InsuranceRequest {
  checkNotAsked(customer, given);
  const id = numberFor(bank, 'insurance request', 0);
  const on = bank.clock.now();
  const request = { ...given, id, protocol: `${on.getFullYear()}${String(id).padStart(6, '0')}`, on };
  requestsOf(customer).push(request);
  endStep(bank, request);
  return request;
}

export function findRequest(customer: Customer, protocol: unknown): InsuranceRequest {
  const request = requestsOf(customer).find((each) => each.protocol === protocol);
  if (!request) throw refuse(404, 'Pedido não encontrado');
  return request;
}

/** How often a service has been used. Cancelled requests don't count. */
export const usesOf = (customer: Customer, policy: Policy, serviceId: number) =>
  requestsOf(customer).filter((each) => each.policy === policy && each.serviceId === serviceId && !isCancelled(each)).length;

/** Whether somebody will still come because of this policy. */
export const hasVisit = (policy: Policy) =>
  requestsOf(policy.owner).some((each) => each.policy === policy && isAwaited(each) && !isCancelled(each));

/** Whether the insurer may still pay something for a claim about this policy. */
export const hasOpenClaim = (policy: Policy) =>
  requestsOf(policy.owner).some(
    (each) => each.policy === policy && each.type === RequestType.CLAIM && !isCancelled(each) && currentStep(each),
  );

/** How long customers can still report what happened while they were insured. */
const MONTHS_TO_CLAIM = 12;

/**
 * Whether customers still need a policy that has ended: for claims that are open, or that they haven't reported yet. There are none if it
 * has never insured anything, or if the loan that it protected no longer exists.
 */
const isKept = (policy: Policy, now: Date): boolean => {
  const { renewedBy, isUsedUp, isVoid, protects, ends } = policy;
  if (renewedBy && isListed(renewedBy, now)) return false;
  const mayClaim = !isVoid && (!protects || isRunning(protects));
  return hasOpenClaim(policy) || ((isUsedUp || mayClaim) && shift(ends, MONTHS_TO_CLAIM, 'M') > now);
};
const isListed = (policy: Policy, now: Date) => policy.ends > now || isKept(policy, now);

/** The policies that the customer sees: also some that have ended. */
export const keptPoliciesOf = ({ clock }: Bank, { policies }: Customer) =>
  policies.filter((policy) => isListed(policy, clock.now()));

export const findKeptPolicy = (bank: Bank, customer: Customer, id: unknown): Policy =>
  keptPoliciesOf(bank, customer).find((policy) => policy.id === Number(id)) ?? findPolicy(bank, customer, id);

function ask(bank: Bank, request: InsuranceRequest, asked: string, onConfirmed: () => void) {
  if (!mayChange(request)) throw refuse(409, 'Este pedido não pode mais ser alterado');
  request.callOff?.();
  request.asked = asked;
  request.callOff = bank.clock.at(confirmedOn(bank.clock.now()), onConfirmed);
}
const cancel = (bank: Bank, request: InsuranceRequest) =>
  ask(bank, request, 'CANCELAMENTO_SOLICITADO', () => {
    request.asked = 'CANCELADO';
  });

const mayChange = (request: InsuranceRequest) => !askedOf(request) && currentStep(request) !== undefined;

function stepsOf(request: InsuranceRequest): TrackingStep[] {
  const current = currentStep(request);
  const known = isCancelled(request) ? request.steps.filter(({ endedOn }) => endedOn) : request.steps;
  const shown = known.map((step): TrackingStep => {
    const { tipo, titulo, detalhe, endedOn, ends } = step;
    const estado = endedOn ? 'completed' : step !== current ? 'disabled' : ends ? 'waiting' : 'pending';
    // The inspector's name is shown in advance, so that the customer can arrange the visit.
    const isNamed = endedOn || (step === current && tipo === 'inspected');
    return { tipo, titulo, estado, data: endedOn && dayText(endedOn), detalhe: isNamed ? detalhe : undefined };
  });
  if (!isCancelled(request)) return shown;
  return [
    ...shown,
    { tipo: 'final', titulo: 'Cancelamento', estado: askedOf(request) === 'CANCELADO' ? 'completed' : 'waiting' },
  ];
}

const PERIODS = [
  { inicio: '08:00', fim: '12:00' },
  { inicio: '12:00', fim: '16:00' },
  { inicio: '16:00', fim: '20:00' },
];

/** The first working day with a free period. */
function firstDay(bank: Bank): string {
  const now = bank.clock.now();
  const isOpen = (day: string) => !isWeekend(day) && remainingPeriodsOfDay(PERIODS, day, now).length > 0;
  let day = now;
  while (!isOpen(dayText(day))) day = shift(day, 1, 'd');
  return dayText(day);
}

/** Whether a visit is still possible at that time. */
export const isOffered = ({ clock }: Bank, { data, periodo }: Attendance) =>
  !isWeekend(data) &&
  momentOf({ data, periodo }, 'inicio') > clock.now() &&
  remainingPeriodsOfDay(PERIODS, data, clock.now()).some(({ inicio }) => inicio === periodo.inicio);

export function momentOf({ data, periodo }: Attendance, edge: keyof Period): Date {
  const [day, month, year] = data.split('/').map(Number);
  const [hour, minute] = periodo[edge].split(':').map(Number);
  return new Date(year, month - 1, day, hour, minute);
}

/** Whoever comes after the end of the policy would have to be paid. */
export function checkVisit({ ends }: Policy, visit: Attendance): void {
  if (momentOf(visit, 'fim') > ends)
    throw refuse(422, `Este seguro vale até ${dayText(ends)}`, { providencia: 'Escolha um dia antes disso.' });
}

const LIFE_CARDS = [
  {
    posicao: 'header' as const,
    icone: 'ui-fave',
    titulo: 'Estamos com você',
    descricao: 'Uma pessoa da seguradora cuida do seu pedido do começo ao fim.',
  },
  {
    posicao: 'footer' as const,
    icone: 'ui-phone',
    titulo: 'Precisa falar com a gente?',
    descricao: `Ligue ${INSURER.phone}, ${INSURER.hours}.`,
  },
];

const newestFirst = (items: (Omit<HistoryItem, 'data'> & { on: Date })[]): HistoryItem[] =>
  items.sort((one, other) => other.on.getTime() - one.on.getTime()).map(({ on, ...item }) => ({ ...item, data: dayText(on) }));

export const answers: Answer[] = [
  answer(listHistory, ({ body, bank, customer }) => {
    const policy = findKeptPolicy(bank, customer, body.propostaId);
    const changes = changesOf(customer).filter((change) => change.policy === policy.id);
    return {
      historico: newestFirst([
        ...requestsOf(customer)
          // After a renewal, the former policy is no longer listed, but its claims may still wait for documents.
          .filter((request) => [policy, policy.renews].includes(request.policy))
          .map((request) => ({
            tipo: request.type,
            id: request.id,
            numeroProtocolo: request.protocol,
            titulo: request.title,
            situacao: stateOf(request),
            resultado:
              request.type === RequestType.CLAIM && stateOf(request) === request.end ? request.steps.at(-1)?.titulo : undefined,
            on: request.on,
          })),
        ...changes.map(({ what, on, protocol }) => ({
          tipo: HistoryItemType.endorsementLife,
          id: protocol,
          numeroProtocolo: String(protocol),
          titulo: what,
          situacao: 'ALTERADO',
          on,
        })),
      ]),
    };
  }),
  answer(fetchTracking, ({ body, customer }) => {
    const request = findRequest(customer, body.numProtocolo);
    const { policy, title, protocol, serviceId, attendance } = request;
    return {
      etapas: stepsOf(request),
      categoria: policy.group.toUpperCase(),
      produto: policy.product,
      titulo: title,
      situacao: stateOf(request),
      protocols: [{ numeroProtocolo: protocol }],
      cartoes: policy.group === 'vida' ? LIFE_CARDS : undefined,
      codigoServico: serviceId === undefined ? undefined : String(serviceId),
      agendamento: attendance,
    };
  }),

  answer(fetchFirstAttendance, ({ bank }) => ({ data: firstDay(bank), periodos: PERIODS })),
  answer(fetchPeriods, () => ({ periodos: PERIODS })),
  answer(sendCancellation, ({ body, bank, customer }) => {
    const { numeroProtocolo } = JSON.parse(body.json);
    cancel(bank, findRequest(customer, numeroProtocolo));
  }),
  answer(sendRescheduling, ({ body, bank, customer }) => {
    const { numeroProtocolo, data, periodo } = JSON.parse(body.json);
    const request = findRequest(customer, numeroProtocolo);
    if (!isOffered(bank, { data, periodo })) throw refuse(422, 'Ninguém pode atender nesse horário');
    checkVisit(request.policy, { data, periodo });
    ask(bank, request, 'REAGENDAMENTO_SOLICITADO', () => {
      request.asked = undefined;
      request.attendance = { data, periodo };
      awaitStep(bank, request);
    });
    return {};
  }),

  answer(fetchClaimCancellation, ({ body, customer }) => ({
    fluxoCancelamento: isCancelled(findRequest(customer, body.numProtocolo)),
  })),
  answer(sendClaimCancellation, ({ body, bank, customer }) => {
    const request = findRequest(customer, body.numProtocolo);
    if (request.type !== RequestType.CLAIM) throw refuse(422, 'Este pedido não é um sinistro');
    cancel(bank, request);
  }),
];
