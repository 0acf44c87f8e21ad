import { type KovError, LoginEnded } from '@/core/errors';
import { gateway, type Operation } from '@/core/request';
import type { WithoutCents } from '@/core/text';

/** The bank's system for currency exchange. */
export const exchange = gateway('gdc');

/** Identifies a customer's order in the exchange system. */
export interface ByDossier {
  numeroIdentificadorDossieCambio: number;
}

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
