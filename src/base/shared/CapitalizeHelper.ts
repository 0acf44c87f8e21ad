import { capitalizeWithExceptions, capitalizeWords } from '@/core/text';

/** Servers may send values that aren't text. Those are returned unchanged. */
const onlyTexts = (capitalize: (text: string) => string) => (text: string) =>
  typeof text === 'string' ? capitalize(text) : text;

export const CapitalizeHelper = {
  capitalizeWords: onlyTexts(capitalizeWords),
  capitalizeWithExceptions: onlyTexts(capitalizeWithExceptions),
};
