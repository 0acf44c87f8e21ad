export type Answer<T = any> = T & { response?: any };

/**
 * Some callers read `answer.x`, others `answer.response.x`. To serve both, an answer without a `response` gets a hidden one that
 * points to itself. An empty answer becomes an empty record.
 */
export function readAnswer(text: string): Answer {
  const answer = text.trim() ? JSON.parse(text) : null;
  if (answer === null) return {};
  if (typeof answer === 'object' && !('response' in answer)) Object.defineProperty(answer, 'response', { value: answer });
  return answer;
}

/**
 * Servers send null for missing values. Removing those members lets default values work. Lists keep their nulls, because
 * positions may matter.
 */
export function dropNulls<T>(answer: T): T {
  if (typeof answer !== 'object' || answer === null) return answer;
  for (const [name, value] of Object.entries(answer)) {
    if (value !== null) dropNulls(value);
    else if (!Array.isArray(answer)) Reflect.deleteProperty(answer, name);
  }
  return answer;
}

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
