import { StringUtil } from '@/core/text';

/** For values of servers that may be no text at all: those stay as they are. */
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
