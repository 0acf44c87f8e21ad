// What a phone stores while the app is closed. Browsers may refuse to store anything; then everything is new after each reload.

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
