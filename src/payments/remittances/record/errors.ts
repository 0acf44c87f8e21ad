// Messages of the payment system come from a mainframe. In each table, the first key that is part of the message wins.

export const ERROR_NO_MESSAGE_TITLE = 'Não foi possível concluir. Tente de novo em instantes.';

/**
 * Sentences for getCustomErrorMessage. Each table serves one function, so a new key has to be
 * added wherever it should count: “LOTE JA LIBERADO” has a sentence here but no sheet name.
 */
const CUSTOM_ERROR_MESSAGES = {
  'Saldo insuficiente': 'A conta não tem saldo para este lote.',
  'LOTE JA LIBERADO': 'Este lote já foi liberado.',
  'LOTE JA ASSINADO': 'Você já assinou este lote. Falta a assinatura de outra pessoa.',
  'VALOR DIVERGENTE': 'O valor do lote mudou. Confira antes de liberar.',
};

interface ErrorData {
  title: string;
  text?: string;
}

const CUSTOM_ERROR_DATA: Record<string, ErrorData> = {
  'Saldo insuficiente': { title: 'Saldo insuficiente', text: 'Nada foi liberado. Complete o saldo da conta e libere de novo.' },
  'USUARIO SEM PODER': { title: 'Você não pode liberar pagamentos', text: 'Peça essa permissão a quem administra a empresa.' },
};

const API_ERROR_CODE_BOTTOM_SHEET_MAPPER = {
  'Saldo insuficiente': 'REMITTANCE_NO_BALANCE',
  'USUARIO SEM PODER': 'REMITTANCE_NO_RIGHTS',
};

type Failure = { message?: string };

/**
 * Upper and lower case must match the key exactly. Undefined if no key fits, which leaves the
 * fallback to the caller.
 */
const find = <T>(table: Record<string, T>, message: string) => Object.entries(table).find(([key]) => message.includes(key))?.[1];

/**
 * A message that no key fits is shown as it came. A missing or empty one gives the general
 * sentence.
 */
export const getCustomErrorMessage = ({ message }: Failure): string =>
  message ? (find(CUSTOM_ERROR_MESSAGES, message) ?? message) : ERROR_NO_MESSAGE_TITLE;

/**
 * Unknown messages become the title and have no text.
 */
export const getCustomErrorData = ({ message }: Failure): ErrorData =>
  message ? (find(CUSTOM_ERROR_DATA, message) ?? { title: message }) : { title: ERROR_NO_MESSAGE_TITLE };

/** "" if there is no special sheet for this error. */
export const getCustomBottomSheetName = ({ message = '' }: Failure): string =>
  find(API_ERROR_CODE_BOTTOM_SHEET_MAPPER, message) ?? '';
