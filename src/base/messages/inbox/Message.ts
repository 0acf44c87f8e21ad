/** What the bank has sent to this phone, under the names that the phone gives. */
export interface Message {
  /** Tells it from all others. */
  codigoDoPush: string;
  titulo: string;
  mensagem: string;
  date: Date;
  /** "14:07" */
  hora: string;
  lida: boolean;
  /** Whose it is: branch and account end in their check digits. */
  agencia: string;
  conta: string;
  titularidade: string;
  codigoCategoria: string;
  nomeCategoria?: string;
  codigoTipoNotificacao?: number | string;
  /** The page that the server has drawn for it. */
  urlCentralizador?: string;
  template?: string;
  /** JSON text, as is the next one. */
  dadosTemplate?: string;
  /** What it speaks of: the code of an operation (`opr`) and what that is to know. */
  operacaoReact?: string;
}

export type RawMessage = Omit<Message, 'date' | 'hora'> & { timestampCriacaoNotificacao: string };

/** "2024-03-05-14.07.09.123456", whatever stands between the numbers; or the milliseconds that clocks count. */
export function getNotificationDate({ timestampCriacaoNotificacao: time }: { timestampCriacaoNotificacao?: unknown }): Date {
  if (typeof time === 'number') return new Date(time);
  const [year, month, day, hour = 0, minute = 0, second = 0] = (textOf(time) ?? '').split(/\D+/).map(Number);
  return new Date(year, month - 1, day, hour, minute, second);
}

const two = (value: number) => String(value).padStart(2, '0');

/** Many senders write messages, and not all of them well: whatever is no text where one belongs counts as absent. */
export const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : undefined);

/** Some send the record itself in place of its JSON text. */
const jsonOf = (value: unknown) => (value && typeof value === 'object' ? JSON.stringify(value) : textOf(value));

/** Gives nothing for what can neither be told from the others nor be placed among them. */
export function convertRawNotification(raw: Partial<Record<keyof RawMessage, unknown>> | null): Message | undefined {
  const codigoDoPush = textOf(raw?.codigoDoPush);
  if (!raw || !codigoDoPush) return undefined;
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
    codigoCategoria: textOf(raw.codigoCategoria) || OTHERS,
    nomeCategoria: textOf(raw.nomeCategoria),
    codigoTipoNotificacao: textOf(raw.codigoTipoNotificacao),
    urlCentralizador: textOf(raw.urlCentralizador),
    template: textOf(raw.template),
    dadosTemplate: jsonOf(raw.dadosTemplate),
    operacaoReact: jsonOf(raw.operacaoReact),
  };
}

/** The category of a message that names none. */
const OTHERS = '0';
