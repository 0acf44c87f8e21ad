let isEnglish = false;

/** The components speak Portuguese, unless this is called with true. */
export function speakEnglish(english: boolean): void {
  isEnglish = english;
}

/** Call it each time when a text is drawn, because the language can change. */
export const inLanguage = <T>(portuguese: T, english: T): T => (isEnglish ? english : portuguese);
