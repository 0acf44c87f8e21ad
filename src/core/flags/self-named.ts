/** A table in which every name stands for itself, save the given ones: areas need not enter theirs. */
export const selfNamed = <T extends object>(others: T): T & Record<string, string> =>
  new Proxy(others, {
    get: (own, name) => (Object.hasOwn(own, name) ? own[name as keyof T] : typeof name === 'string' ? name : undefined),
  }) as T & Record<string, string>;
