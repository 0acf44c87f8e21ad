let isEnglish = () => false;

/** The components speak Portuguese, except while `when` returns true. */
export function speakEnglish(when: () => boolean): void {
  isEnglish = when;
}

/** Call it each time when a text is drawn, because the language can change. */
export const inLanguage = <T>(portuguese: T, english: T): T => (isEnglish() ? english : portuguese);
