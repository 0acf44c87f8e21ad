import { KovError } from '@/core/errors';
import { mayFindNothing } from '@/core/request';
import { type ForeignAmount, isYes } from '@/core/text';
import { CANAL, CODIGO_TRIBUTO_IOF, type OperationLetter, SYSTEM } from './codes';
import { exchange, logged } from './gateway';

// Operations needed for both sending and receiving money.

/** Reais for one unit of a currency. */
export interface ExchangeRate {
  /** Contains the currency's name, for example "TAXA DOLAR DOS ESTADOS UNIDOS". */
  txDcrMoe: string;
  vlTaxVnd: number;
  vlTaxCmpr: number;
  /** The rate for banknotes at the counter. */
  vlTaxEspc: number;
  /** The time of the rate: "2026-05-04T10:30:00". */
  tsCtc: string;
}
export const listarTaxasCambio = exchange.post<{ cdCnlE: number }, ExchangeRate[], { tabOcr?: ExchangeRate[] }>(
  'v1/654849/listar-taxas-cambio-para-diversas-moedas',
  { read: ({ tabOcr = [] }) => tabOcr },
);
export const fetchExchangeRates = () => logged(listarTaxasCambio)({ cdCnlE: CANAL });

interface Availability {
  codigoIndicadorSistemaFechamento: string;
}
export const consultarDisponibilidade = exchange.post<{ codigoInterfaceCanal: number; siglaSistema: string }, Availability>(
  'v1/4089925/consultar-horario-de-disponibilidade-para-registro-de-dossie',
);
/** Outside its opening hours, the exchange system doesn't accept new orders. */
export const isExchangeClosed = async () =>
  isYes((await consultarDisponibilidade({ codigoInterfaceCanal: CANAL, siglaSistema: SYSTEM })).codigoIndicadorSistemaFechamento);

export interface OperationKind {
  codigoTipoOperacaoCambial: OperationLetter;
  codigoProdutoOperacao: number;
  codigoModalidadeProdutoOperacao: number;
}

export interface Currency {
  codigoMoedaEstrangeira: number;
  /** "DOLAR DOS ESTADOS UNIDOS" */
  nomeMoeda: string;
  /** "USD" */
  siglaMoeda: string;
  /** 0 if there is no rate for today yet. */
  valorTaxaCompra: number;
  valorTaxaVenda: number;
  /** The fee for each transfer sent, in reais. */
  valorTarifa: number;
}
/** For days on which the bank doesn't trade a currency. */
export const NO_QUOTE = 'Cotação indisponível nesta data.';
export const buscaMoedasRequest = exchange.post<OperationKind, Currency[], { listaMoeda?: Currency[] }>(
  'v1/5120377/listar-moedas-operacao',
  { read: ({ listaMoeda = [] }) => listaMoeda },
);

interface Tax {
  codigoTributo: number;
  valorPercentual: number;
  /** In reais. */
  valorTributo: number;
}
interface TaxedOperation extends Omit<OperationKind, 'codigoTipoOperacaoCambial'> {
  codigoFatoOperacionalCambio: number;
  /** In reais. */
  valorOperacao: number;
  codigoPais: number;
  codigoMoeda: number;
  valorMoedaEstrangeira: ForeignAmount;
}
export const buscaTributosRequest = exchange.post<TaxedOperation, Tax[], { listaTributo?: Tax[] }>(
  'v1/2914406/calcular-tributos-operacao',
  { read: ({ listaTributo = [] }) => listaTributo },
);
/** The tax on currency exchange. It is needed to calculate the cost, so this fails if it is missing. */
export async function findIof(operation: TaxedOperation): Promise<Tax> {
  const iof = (await buscaTributosRequest(operation)).find(({ codigoTributo }) => codigoTributo === CODIGO_TRIBUTO_IOF);
  if (!iof) throw new KovError('Não foi possível carregar informações do tributo.');
  return iof;
}

/** Checks if the operation is allowed, and otherwise fails with the bank's explanation. */
export const validarRequest = exchange.post<
  OperationKind & { codigoFatoOperacionalCambio: number; codigoGrupoOperacionalCambio: number }
>('v1/3307915/validar-matriz-de-risco', mayFindNothing);

/** A line of the messages between the banks about a payment order. */
interface SwiftLine {
  dataOcorrencia: string;
  horaOcorrencia: string;
  textoTitulo: string;
  textoDetalhamento: string;
}
export const detalhamentoOrdemDePagamentoSwiftTexto = exchange.post<
  { numeroOrdemPagamento: number },
  SwiftLine[],
  { listaOcorrenciaDetalhamento?: SwiftLine[] }
>('v1/4777362/detalhar-ordem-de-pagamento-swift-texto', {
  read: ({ listaOcorrenciaDetalhamento = [] }) => listaOcorrenciaDetalhamento,
});
