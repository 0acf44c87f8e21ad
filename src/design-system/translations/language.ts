let isEnglish = false;

/** What the components say by themselves is Portuguese, but for customers who are spoken to in English. */
export function speakEnglish(english: boolean): void {
  isEnglish = english;
}

/** To be asked whenever a text is drawn. */
export const inLanguage = <T>(portuguese: T, english: T): T => (isEnglish ? english : portuguese);
