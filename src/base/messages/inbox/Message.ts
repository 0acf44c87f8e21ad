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

/** "2024-03-05-14.07.09.123456", whatever stands between the numbers. */
export function getNotificationDate({ timestampCriacaoNotificacao }: Pick<RawMessage, 'timestampCriacaoNotificacao'>): Date {
  const [year, month, day, hour, minute, second] = timestampCriacaoNotificacao.split(/\D+/).map(Number);
  return new Date(year, month - 1, day, hour, minute, second);
}

const two = (value: number) => String(value).padStart(2, '0');

export function convertRawNotification(raw: RawMessage): Message {
  const date = getNotificationDate(raw);
  return { ...raw, date, hora: `${two(date.getHours())}:${two(date.getMinutes())}` };
}
