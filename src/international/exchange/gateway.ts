import { type KovError, LoginEnded } from '@/core/errors';
import { gateway, listIn as listOf, needed, type Operation } from '@/core/request';
import { isYes, readFlag, type WithoutCents } from '@/core/text';

/** The bank's system for currency exchange. */
export const exchange = gateway('gdc');

export const InserirLogArq3 = exchange.post<{ textoLocal: string; textoEntrada: string; codigoErro: string; textoErro: string }>(
  'v1/3172054/inserir-log-arq3',
  { mayBeEmpty: true },
);

/** Reports failed requests to the exchange system's own log, without waiting for it. */
export function logged<Q extends object, A>(operation: Operation<Q, A>) {
  return async (body: WithoutCents<Q>): Promise<A> => {
    try {
      return await (operation as (body: WithoutCents<Q>) => Promise<A>)(body);
    } catch (error) {
      // After a logout, the log would get this customer's data in the name of the next one.
      if (error instanceof LoginEnded) throw error;
      const { code, message } = error as KovError;
      const failure = { textoLocal: operation.path.slice(1), textoEntrada: JSON.stringify(body) };
      void InserirLogArq3({ ...failure, codigoErro: String(code), textoErro: message }).catch(() => {});
      throw error;
    }
  };
}

/** Most answers of the exchange system have their data in this field. */
export interface Answered<T> {
  response?: T;
}
/**
 * Add this to operations that return a list. A missing list becomes an empty one. The name of most lists isn't settled, so a list
 * without a name, or the only one in the answer, is read too. If the names inside its entries aren't settled, `readEntry` finds them.
 */
export const listIn = <K extends string, T>(name: K, readEntry: (entry: T) => T = (entry) => entry) => ({
  read: ({ response }: Answered<{ [name in K]?: T[] }>): T[] =>
    (response?.[name] ?? listOf(response as T[] | undefined)).map((entry) => readEntry(entry)),
});
type YesOrNo = boolean | 'S' | 'N';
/** Numbers may be codes. */
const saysYesOrNo = (value: unknown) => readFlag(value) !== undefined && !/\d/.test(String(value));
/** The same for operations that only answer yes or no. The bank writes that as a boolean or as "S" and "N". */
export const yesIn = <K extends string>(name: K) => ({
  read({ response }: Answered<YesOrNo | { [name in K]?: YesOrNo }>): boolean {
    const said = typeof response === 'object' ? (response[name] ?? Object.values(response).find(saysYesOrNo)) : response;
    return isYes(said);
  },
});

/** The same for a single record. If the customer can't go on without it, `empty` says what has failed. */
export const responseOf = <T>(...[empty]: Partial<T> extends T ? [] : [empty: string]) => ({
  read: ({ response }: Answered<T>): T => (empty ? needed(response, empty) : (response ?? ({} as T))),
});
