import { StringUtil } from '@/core/text';

/** "MARIA DA SILVA" is "Maria" and " da Silva". A single word stays as the customer wrote it. */
export function splitName(name: string): { firstName: string; restOfName?: string } {
  const end = name.indexOf(' ');
  if (end < 0) return { firstName: name };
  return {
    firstName: StringUtil.capitalizeWords(name.slice(0, end)),
    restOfName: StringUtil.captilizeWithExceptions(name.slice(end)),
  };
}
