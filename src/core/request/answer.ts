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
