/**
 * An object that returns a property's own name as its value, except for the given ones. So areas don't have to register their
 * names here.
 */
export const selfNamed = <T extends object>(others: T): T & Record<string, string> =>
  new Proxy(others, {
    get: (own, name) => (Object.hasOwn(own, name) ? own[name as keyof T] : typeof name === 'string' ? name : undefined),
  }) as T & Record<string, string>;
