import { KovError } from '@/core/errors';

/** The record that a developer typed as JSON. An empty field is an empty record. */
export function readParameters(text = ''): object {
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
