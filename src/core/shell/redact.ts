const SECRET = /senha|password|credential|cvv|token|currentclient/i;
const ADDRESS = /(?:\w+:\/)?\/[^\s"'<>]*/g;
const LONG_NUMBER = /(?<!\d)\d{11,19}(?!\d)/g;

const hideNumbers = (text: string) => text.replace(LONG_NUMBER, '***');
const cutQueries = (text: string) => text.replace(ADDRESS, (address) => hideNumbers(address.split(/[?#]/)[0]));

/**
 * Removes secrets at any depth, and the queries of addresses, from data that leaves the application. Texts outside of records
 * also lose the numbers of cards, documents and customers.
 */
export function redact<T>(value: T): T {
  return (typeof value === 'string' ? hideNumbers(redactText(value)) : redactMember(value)) as T;
}

function redactMember(value: unknown): unknown {
  if (typeof value === 'string') return redactText(value);
  if (typeof value !== 'object' || value === null) return value;
  if (value instanceof Date) return value.toISOString();
  if (Array.isArray(value)) return value.map(redactMember);
  const members = Object.entries(value).filter(([name]) => !SECRET.test(name));
  return Object.fromEntries(members.map(([name, member]) => [name, redactMember(member)]));
}

/** The text may itself be a JSON record. */
function redactText(text: string): string {
  if (!/^\s*[[{]/.test(text)) return cutQueries(text);
  try {
    return JSON.stringify(redactMember(JSON.parse(text)));
  } catch {
    return cutQueries(text);
  }
}
