import { DateUtil } from '@/core/date';

/** A message from the bank, with the names that the phone uses. */
export interface InboxMessage {
  /** The message's id. */
  codigoDoPush: string;
  titulo: string;
  mensagem: string;
  date: Date;
  /** "14:07" */
  hora: string;
  lida: boolean;
  /** The account that it was sent to. Branch and account include their check digits. */
  agencia: string;
  conta: string;
  titularidade: string;
  /** The recipient's customer number. */
  mciPF?: string;
  /** The key of the company's user who gets it. */
  enterpriseKey?: string;
  codigoCategoria: string;
  nomeCategoria?: string;
  codigoTipoNotificacao?: number | string;
  /** Address of a page with the message's content. */
  urlCentralizador?: string;
  template?: string;
  /** JSON, like the next member. */
  dadosTemplate?: string;
  /** The operation that the message is about: its code in `opr`, and its parameters. */
  operacaoReact?: string;
}

export type RawMessage = Omit<InboxMessage, 'date' | 'hora' | 'enterpriseKey'> & {
  timestampCriacaoNotificacao: string;
  chavePJ?: string;
};

/** Accepts "2024-03-05-14.07.09.123456" with any separators, and timestamps in milliseconds. */
export function getNotificationDate({ timestampCriacaoNotificacao: time }: { timestampCriacaoNotificacao?: unknown }): Date {
  if (/^\d{12,13}$/.test(String(time))) return DateUtil.newDate(Number(time));
  const [year, month, day, hour = 0, minute = 0, second = 0] = (textOf(time) ?? '').split(/\D+/).map(Number);
  return new Date(year, month - 1, day, hour, minute, second);
}

const two = (value: number) => String(value).padStart(2, '0');

/** Messages come from many systems and aren't always correct. Anything that should be a text but isn't counts as missing. */
export const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : undefined);

/** Some systems send the record itself instead of JSON text. */
const jsonOf = (value: unknown) => (value && typeof value === 'object' ? JSON.stringify(value) : textOf(value));

/** Undefined if the message has no id or no date. */
export function convertRawNotification(given: Partial<Record<keyof RawMessage, unknown>> | null): InboxMessage | undefined {
  const raw = given ?? {};
  const codigoDoPush = textOf(raw.codigoDoPush);
  if (!codigoDoPush) return undefined;
  const date = getNotificationDate(raw);
  if (Number.isNaN(date.getTime())) return undefined;
  return {
    codigoDoPush,
    titulo: textOf(raw.titulo) || 'Mensagem do Kov',
    mensagem: textOf(raw.mensagem) ?? '',
    date,
    hora: `${two(date.getHours())}:${two(date.getMinutes())}`,
    lida: raw.lida !== false,
    agencia: textOf(raw.agencia) ?? '',
    conta: textOf(raw.conta) ?? '',
    titularidade: textOf(raw.titularidade) ?? '',
    mciPF: textOf(raw.mciPF),
    enterpriseKey: textOf(raw.chavePJ),
    codigoCategoria: textOf(raw.codigoCategoria) || OTHERS,
    nomeCategoria: textOf(raw.nomeCategoria),
    codigoTipoNotificacao: textOf(raw.codigoTipoNotificacao),
    urlCentralizador: textOf(raw.urlCentralizador),
    template: textOf(raw.template),
    dadosTemplate: jsonOf(raw.dadosTemplate),
    operacaoReact: jsonOf(raw.operacaoReact),
  };
}

/** Category of messages that don't have one. */
const OTHERS = '0';
