import { capitalizeWithExceptions, capitalizeWords } from '@/core/text/names';

/**
 * The name with which a customer is greeted. Many names come from the bank in capitals: "MARIA DA SILVA" becomes "Maria" or, if
 * the whole name is wanted, "Maria da Silva". A single word may have been chosen by the customer, and stays as it is.
 */
export function greetedName(given?: string | null, isWhole = false): string {
  const name = given ?? ''; // the bank or the phone may answer null
  const end = name.indexOf(' ');
  if (end < 0) return name;
  const firstName = capitalizeWords(name.slice(0, end));
  return isWhole ? firstName + capitalizeWithExceptions(name.slice(end)) : firstName;
}
