const SECRET = /senha|password|credential|cvv|token|currentclient/i;
const ADDRESS = /(?:\w+:\/)?\/[^\s"'<>]*/g;
const LONG_NUMBER = /(?<!\d)\d{11,19}(?!\d)/g;

const hideNumbers = (text: string) => text.replace(LONG_NUMBER, '***');
const cutQueries = (text: string) => text.replace(ADDRESS, (address) => hideNumbers(address.split(/[?#]/)[0]));

/**
 * What may leave the application: no secret at any depth, no query of an address. In texts that
 * stand by themselves, the numbers of cards, documents and customers are hidden too.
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

/** Records also travel as JSON text. */
function redactText(text: string): string {
  if (!/^\s*[[{]/.test(text)) return cutQueries(text);
  try {
    return JSON.stringify(redactMember(JSON.parse(text)));
  } catch {
    return cutQueries(text);
  }
}
