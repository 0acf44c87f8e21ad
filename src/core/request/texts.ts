/** The place of texts in an answer, for example `{ listaBoleto: [{ nome: '' }] }`. */
export type Texts<T> = T extends string
  ? ''
  : T extends readonly (infer E)[]
    ? [Texts<E>]
    : T extends object
      ? { [K in keyof T]?: Texts<NonNullable<T[K]>> }
      : never;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Adds missing texts as ''. Otherwise customers would read "Pagar undefined". Entries of lists that aren't records are removed. */
export function fillTexts(answer: unknown, texts: unknown): unknown {
  if (texts === '') return typeof answer === 'string' || typeof answer === 'number' ? String(answer) : '';
  if (Array.isArray(texts)) {
    return Array.isArray(answer) ? answer.filter(isRecord).map((entry) => fillTexts(entry, texts[0])) : answer;
  }
  if (!isRecord(answer)) return answer;
  for (const [name, inside] of Object.entries(texts as object)) {
    const filled = fillTexts(answer[name], inside);
    if (filled !== undefined) answer[name] = filled;
  }
  return answer;
}
