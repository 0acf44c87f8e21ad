import type { KovError } from '@/core/errors';
import { gateway, type Operation } from '@/core/request';

/** The bank's exchange system. */
export const exchange = gateway('gdc');

export const InserirLogArq3 = exchange.post<{ textoLocal: string; textoEntrada: string; codigoErro: string; textoErro: string }>(
  'v1/3172054/inserir-log-arq3',
  { mayBeEmpty: true },
);

/** The exchange system keeps a log of its own of what the application could not get. Nobody waits for it. */
export function logged<Q extends object, A>(operation: Operation<Q, A>) {
  return async (body: Q): Promise<A> => {
    try {
      return await (operation as (body: Q) => Promise<A>)(body);
    } catch (error) {
      const { code, message } = error as KovError;
      const failure = { textoLocal: operation.path.slice(1), textoEntrada: JSON.stringify(body) };
      void InserirLogArq3({ ...failure, codigoErro: String(code), textoErro: message }).catch(() => {});
      throw error;
    }
  };
}

/** Most answers of the exchange system stand inside this member. */
export interface Answered<T> {
  response?: T;
}
/** For a row of an operation that answers with a list: an absent one is empty. */
export const listIn = <K extends string, T>(name: K) => ({
  read: ({ response }: Answered<{ [name in K]?: T[] }>): T[] => response?.[name] ?? [],
});
/** The same for one record. */
export const responseOf = <T>() => ({ read: ({ response }: Answered<T>) => response as T });
