/**
 * For bundles that aren't in this repository: they read names from tables, such as `PILOT_APP_CONSTANTS.PIX_SAQUE`. Each name is its own
 * value, except for the given ones. Our own code just writes the text.
 */
export const selfNamed = <T extends object>(others: T): T & Record<string, string> =>
  new Proxy(others, {
    get: (own, name) => (Object.hasOwn(own, name) ? own[name as keyof T] : typeof name === 'string' ? name : undefined),
  }) as T & Record<string, string>;
