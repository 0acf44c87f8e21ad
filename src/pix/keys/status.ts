import { DateUtil } from '@/core/date';
import { capitalizeWithExceptions, countOf } from '@/core/text';
import { KovUser } from '@/core/user';
import type { NewsKind } from '@/design-system/components/icon/NewsMark';
import type { KeyRecord } from './operations';
import { STATUS_NAME, type StateName, stateNamed } from './states';

export const KEY_MANAGEMENT_TABS = { active: 'Ativas', pending: 'Pendentes', disabled: 'Excluídas' } as const;
export type Group = keyof typeof KEY_MANAGEMENT_TABS;

/** Texts and icon for a state. */
export interface Status {
  group: Group;
  title: string;
  /** Explains the state and what happens next. */
  text: string;
  iconName: string;
  news: NewsKind;
  /** Shows the other institution. */
  showInstitution?: boolean;
  /** Shows the deadline. */
  showDeadline?: boolean;
  /** The key can receive payments, so it makes sense to copy it. */
  receives?: boolean;
}

const waiting = { group: 'pending', iconName: 'ui-clock', news: 'waiting' } as const;
const toDo = { group: 'pending', iconName: 'ui-information', news: 'waiting' } as const;
const gone = { group: 'disabled', iconName: 'ui-close', news: 'notice' } as const;
const claimed = { ...toDo, iconName: 'ui-warning', showInstitution: true, showDeadline: true, receives: true };
const active = {
  group: 'active',
  iconName: 'check',
  news: 'done',
  receives: true,
  text: 'Os Pix enviados para ela entram na conta abaixo.',
} as const;

// biome-ignore format: a state a line
export const STATUS_KEY_PROPS: Record<StateName, Status> = {
  UNKNOWN: { ...waiting, title: 'Em processamento', text: 'Acompanhe a situação desta chave em Minhas chaves.' },
  IN_CLAIM: { ...waiting, title: 'Pedido em andamento', text: 'Há um pedido sobre esta chave. Quando ele for aceito, conclua por aqui.', showInstitution: true },
  AWAITING_SIGNATURE: { ...toDo, title: 'Falta assinar o termo', text: 'Assine com sua senha para continuar o cadastro.' },
  AWAITING_CODE: { ...toDo, title: 'Falta confirmar o código', text: 'Informe o código que enviamos para terminar o cadastro.' },
  ACTIVE: { ...active, title: 'Chave ativa' },
  DELETED: { ...gone, title: 'Chave excluída', text: 'Ela não recebe mais Pix nesta conta.' },
  PORTED_AWAY: { ...gone, title: 'Levada para outra instituição', text: 'Ela não recebe mais Pix no Kov.', showInstitution: true },
  CLAIMED_AWAY: { ...gone, title: 'Passada a outra pessoa', text: 'Ela não recebe mais Pix nesta conta.', showInstitution: true },
  REQUEST_WITHDRAWN: { ...gone, title: 'Pedido cancelado', text: 'A chave continua onde estava.' },
  REQUEST_REFUSED: { ...gone, title: 'Pedido recusado', text: 'A chave continua onde estava.' },
  HELD_ELSEWHERE: { ...toDo, title: 'Cadastrada em outra instituição', text: 'Peça a portabilidade para receber por ela no Kov.' },
  HELD_BY_OTHER: { ...toDo, title: 'Em uso por outra pessoa', text: 'Se ela é sua, você pode reivindicar a posse.' },
  PORTABILITY_REQUESTED: { ...waiting, title: 'Portabilidade solicitada', text: 'Confirme o pedido na outra instituição dentro do prazo. Quando ela liberar a chave, conclua em Minhas chaves.', showInstitution: true, showDeadline: true },
  POSSESSION_REQUESTED: { ...waiting, title: 'Posse reivindicada', text: 'Quem usa a chave hoje pode responder até o fim do prazo. Sem resposta, ela é liberada para você confirmar em Minhas chaves.', showDeadline: true },
  PORTABILITY_GRANTED: { ...toDo, title: 'Falta concluir a portabilidade', text: 'O outro banco já liberou a chave. Até você concluir, ela não recebe Pix.', showInstitution: true },
  POSSESSION_GRANTED: { ...toDo, title: 'Falta confirmar a posse', text: 'A chave já foi liberada. Até você confirmar com um código, ela não recebe Pix.' },
  PORTABILITY_CLAIM: { ...claimed, title: 'Pediram a portabilidade', text: 'Há um pedido para levar esta chave a outra instituição. Sem a sua resposta, ela continua no Kov.' },
  POSSESSION_CLAIM: { ...claimed, title: 'Alguém reivindicou esta chave', text: 'Se ela ainda é sua, responda dentro do prazo. Sem a sua resposta, ela passa para quem pediu.' },
  CHANGED: { ...active, iconName: 'ui-edit', title: 'Conta ou nome alterado' },
  CLAIM_ENDED: { ...active, title: 'Pedido encerrado, chave mantida' },
};

/** Somebody has the key that the customer wants. */
export const isHeld = (state?: StateName) => state === 'HELD_ELSEWHERE' || state === 'HELD_BY_OTHER';

/** Whether the key stops working, or already has, unless the customer does something. */
export const needsCustomer = (key: KeyRecord) => /_(CLAIM|GRANTED)$/.test(stateOf(key) ?? '');

/** Undefined for an unknown state. Answers to actions may contain only the type of the state. */
export function stateOf(key: KeyRecord): StateName | undefined {
  const { codigoEstadoAtualContaTransacaoNegocio: current, codigoTipoEstadoContaTransacaoNegocio: type } = key;
  const details = stateNamed(type);
  return current === STATUS_NAME.IN_CLAIM || isHeld(details) ? (details ?? 'IN_CLAIM') : stateNamed(current ?? type);
}

export const defineStatusKey = (key: KeyRecord) => STATUS_KEY_PROPS[stateOf(key) ?? 'UNKNOWN'];

export const inState = (key: KeyRecord, code: number = STATUS_NAME.UNKNOWN): KeyRecord => ({
  ...key,
  codigoEstadoAtualContaTransacaoNegocio: undefined,
  codigoTipoEstadoContaTransacaoNegocio: code,
});

/** The other institution, if the state should show it. */
export const institutionOf = (key: KeyRecord) =>
  defineStatusKey(key).showInstitution ? capitalizeWithExceptions(key.nomeInstituicaoParticipanteTransferencia) : '';

const units = [
  ['dia', 24 * 60],
  ['hora', 60],
  ['minuto', 1],
] as const;

/** The remaining time in its largest unit, such as "2 dias". Undefined if it is less than a minute. */
export function defineRemainderTimeText(end: Date, now = KovUser.serverNow()): string | undefined {
  const minutes = (end.getTime() - now.getTime()) / 60_000;
  for (const [unit, length] of units) {
    // A deadline of seven days is still one a moment after the request.
    const count = Math.floor((minutes + length / 24) / length);
    if (count > 0 && minutes >= 1) return countOf(count, unit);
  }
}

export function claimDaysDeadlineText(key: KeyRecord): string | undefined {
  if (!defineStatusKey(key).showDeadline || !key.timestampLimiteReivindicacao) return undefined;
  const left = defineRemainderTimeText(DateUtil.newDate(key.timestampLimiteReivindicacao));
  return left ? `O prazo termina em ${left}` : 'O prazo está terminando';
}

/** What a page says of a key in its state. */
export function summaryOf(key: KeyRecord) {
  const { iconName, news, title, text } = defineStatusKey(key);
  return { iconName, news, title, text, institution: institutionOf(key), deadline: claimDaysDeadlineText(key) };
}
