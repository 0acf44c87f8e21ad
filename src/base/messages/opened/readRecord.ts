/** Reads the JSON text in a message. What is no record counts as an empty one. */
export function readRecord(text = ''): Record<string, any> {
  try {
    const value = JSON.parse(text);
    return typeof value === 'object' && !Array.isArray(value) ? { ...value } : {};
  } catch {
    return {};
  }
}
