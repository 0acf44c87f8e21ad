// What a phone keeps while the application isn't running. A browser may keep nothing: then all is new with each page.

const keyOf = (name: string) => `sandbox:${name}`;

export function remember(name: string, value: unknown) {
  try {
    localStorage.setItem(keyOf(name), JSON.stringify(value));
  } catch {}
}

export function recall<T>(name: string): T | undefined {
  try {
    return JSON.parse(localStorage.getItem(keyOf(name)) ?? 'null') ?? undefined;
  } catch {
    return undefined;
  }
}
