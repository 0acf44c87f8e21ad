import { tidyJson } from '@/core/request';

/** Parses JSON from a message. Anything but a record becomes an empty one. */
export function readRecord(text = ''): Record<string, any> {
  try {
    const value = tidyJson(text);
    return typeof value === 'object' && !Array.isArray(value) ? { ...value } : {};
  } catch {
    return {};
  }
}
