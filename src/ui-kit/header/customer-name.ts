import { StringUtil } from '@/core/text';

/** Splits "MARIA DA SILVA" into "Maria" and " da Silva". A single word stays as it was typed. */
export function splitName(name: string): { firstName: string; restOfName?: string } {
  const end = name.indexOf(' ');
  if (end < 0) return { firstName: name };
  return {
    firstName: StringUtil.capitalizeWords(name.slice(0, end)),
    restOfName: StringUtil.captilizeWithExceptions(name.slice(end)),
  };
}
