import { KovError } from '@/core/errors';

/** Parses the JSON that a developer has typed. An empty field becomes an empty record. */
export function parseParameters(text = ''): object {
  let value: unknown = {};
  try {
    if (text.trim()) value = JSON.parse(text);
  } catch {
    value = undefined;
  }
  if (value === null || typeof value !== 'object' || Array.isArray(value)) {
    throw new KovError('Escreva os parâmetros como um objeto JSON, por exemplo {"id": 1}');
  }
  return value;
}
