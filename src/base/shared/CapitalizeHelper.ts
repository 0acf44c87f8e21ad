import { StringUtil } from '@/core/text';

/** Servers may send values that aren't text. Those are returned unchanged. */
const unlessItFails = (capitalize: (text: string) => string) => (text: string) => {
  try {
    return capitalize(text);
  } catch {
    return text;
  }
};

export const CapitalizeHelper = {
  capitalizeWords: unlessItFails(StringUtil.capitalizeWords),
  capitalizeWithExceptions: unlessItFails(StringUtil.captilizeWithExceptions),
};
