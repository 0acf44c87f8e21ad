export type Answer<T = any> = T & { response?: any };

/**
 * Callers take what they want from `answer.x` or from `answer.response.x`: a record or list without
 * a `response` of its own gets a hidden one that leads back to itself. An answer without content is
 * an empty record that has none.
 */
export function readAnswer(text: string): Answer {
  const answer = text.trim() ? JSON.parse(text) : null;
  if (answer === null) return {};
  if (typeof answer === 'object' && !('response' in answer)) Object.defineProperty(answer, 'response', { value: answer });
  return answer;
}

/**
 * The servers write null for what they don't have. As an absent member it gets the defaults of whoever reads it.
 * Lists keep their length, for a place may mean something.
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

/** What `read` makes of an answer's text, or nothing when the text is not what it was written for. */
export function understand<T>(text: string, read: (text: string) => T): { result: T } | undefined {
  try {
    return { result: read(text) };
  } catch (failure) {
    if (failure instanceof SyntaxError || failure instanceof TypeError) return undefined;
    throw failure;
  }
}
