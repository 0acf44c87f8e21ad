import { KovError } from '@/core/errors';
import { gateway, type Operation } from '@/core/request';
import { CANAL, SYSTEM } from './codes';

const exchange = gateway('gdc');

export const InserirLogArq3 = exchange.post<{ textoLocal: string; textoEntrada: string; codigoErro: string; textoErro: string }>(
  'v1/3172054/inserir-log-arq3',
  { mayBeEmpty: true },
);

/** The exchange system keeps a log of its own of what the application could not get. Nobody waits for it. */
function logged<Q extends object, A>(operation: Operation<Q, A>) {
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

/** Reais for one unit of a currency. */
export interface ExchangeRate {
  /** Holds the currency's name: "TAXA DOLAR DOS ESTADOS UNIDOS". */
  txDcrMoe: string;
  vlTaxVnd?: number;
  vlTaxCmpr?: number;
  /** Of notes over the counter. */
  vlTaxEspc?: number;
  /** When they were quoted: "2026-05-04T10:30:00". */
  tsCtc?: string;
}
export const listarTaxasCambio = exchange.post<{ cdCnlE: number }, ExchangeRate[], { response?: { tabOcr?: ExchangeRate[] } }>(
  'v1/654849/listar-taxas-cambio-para-diversas-moedas',
  { read: ({ response }) => response?.tabOcr ?? [] },
);
export async function fetchExchangeRates(): Promise<ExchangeRate[]> {
  const rates = await logged(listarTaxasCambio)({ cdCnlE: CANAL });
  if (rates.length === 0) throw new KovError('Não foi possível buscar as taxas de câmbio. Tente novamente.');
  return rates;
}

export const consultarDisponibilidade = exchange.post<
  { codigoInterfaceCanal: number; siglaSistema: string },
  { codigoIndicadorSistemaFechamento?: string },
  { response?: { codigoIndicadorSistemaFechamento?: string } }
>('v1/4089925/consultar-horario-de-disponibilidade-para-registro-de-dossie', { read: ({ response }) => response ?? {} });
/** Outside its hours the exchange system takes no new dossier. */
export const isExchangeClosed = async () => {
  const { codigoIndicadorSistemaFechamento } = await consultarDisponibilidade({
    codigoInterfaceCanal: CANAL,
    siglaSistema: SYSTEM,
  });
  return codigoIndicadorSistemaFechamento === 'S';
};
