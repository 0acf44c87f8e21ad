export type Answer<T = any> = T & { response?: any };

/**
 * Servers send null for what is missing. Removing it lets default values work. Only a whole `response` that is null stays, because it
 * says that an answer has no content. Older systems fill texts up with blanks.
 */
function tidied(this: unknown, name: string, value: unknown) {
  if (value === null) return Array.isArray(this) || name === 'response' ? null : undefined;
  return typeof value === 'string' ? value.trimEnd() : value;
}

/** Parses JSON from the bank: an answer, or a text in an answer or a message. */
export const readJson = <T = any>(text: string): T => JSON.parse(text, tidied);

/**
 * Some callers read `answer.x`, others `answer.response.x`, and servers send both forms. To serve all of them, what a server has
 * only put into a `response` is taken out of it, and every answer gets a hidden `response` that points to itself. Some servers add
 * an `info` about the request to it, which remains as a hidden member. An empty answer becomes an empty record.
 */
export function readAnswer(text: string, read: (text: string) => Answer = readJson): Answer {
  const answer = text.trim() ? (read(text) ?? null) : null;
  if (answer === null) return {};
  const content = isWrapped(answer) ? answer.response : answer;
  hide(content, 'response', content);
  if (answer.info) hide(content, 'info', answer.info);
  return content;
}

function hide(content: unknown, name: string, value: unknown) {
  if (isRecord(content) && !(name in content))
    Object.defineProperty(content, name, { value, writable: true, configurable: true });
}

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

const isWrapped = (answer: any) =>
  Object.keys(answer).every((name) => name === 'response' || name === 'info') &&
  isRecord(answer.response) &&
  !('response' in answer.response);

/** Stands for an answer without content that means success. Orders would take a plain `{}` for a lost answer. */
export const doneWithoutContent = (): Answer => readAnswer('{}');

export const hasContent = (answer: Answer) => typeof answer !== 'object' || (answer.response ?? null) !== null;

/** Parses the text. Undefined if it isn't in the expected format. */
export function understand<T>(text: string, read: (text: string) => T): { result: T } | undefined {
  try {
    return { result: read(text) };
  } catch (failure) {
    if (failure instanceof SyntaxError || failure instanceof TypeError) return undefined;
    throw failure;
  }
}
