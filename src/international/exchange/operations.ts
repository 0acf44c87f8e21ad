import { KovError } from '@/core/errors';
import { CANAL, CODIGO_TRIBUTO_IOF, type OperationLetter, SYSTEM } from './codes';
import { type Answered, exchange, listIn, logged } from './gateway';

// What sending, receiving and the centre's home ask alike.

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
export const listarTaxasCambio = exchange.post<{ cdCnlE: number }, ExchangeRate[], Answered<{ tabOcr?: ExchangeRate[] }>>(
  'v1/654849/listar-taxas-cambio-para-diversas-moedas',
  listIn('tabOcr'),
);
export const fetchExchangeRates = () => logged(listarTaxasCambio)({ cdCnlE: CANAL });

interface Availability {
  codigoIndicadorSistemaFechamento?: string;
}
export const consultarDisponibilidade = exchange.post<
  { codigoInterfaceCanal: number; siglaSistema: string },
  Availability,
  Answered<Availability>
>('v1/4089925/consultar-horario-de-disponibilidade-para-registro-de-dossie', { read: ({ response }) => response ?? {} });
/** Outside its hours the exchange system takes no new dossier. */
export const isExchangeClosed = async () =>
  (await consultarDisponibilidade({ codigoInterfaceCanal: CANAL, siglaSistema: SYSTEM })).codigoIndicadorSistemaFechamento ===
  'S';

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
  /** 0 while there is no quote for the day. */
  valorTaxaCompra: number;
  valorTaxaVenda: number;
  /** In reais, for each remittance that is sent. */
  valorTarifa?: number;
}
export const buscaMoedasRequest = exchange.post<OperationKind, Currency[], Answered<{ listaMoeda?: Currency[] }>>(
  'v1/5120377/listar-moedas-operacao',
  listIn('listaMoeda'),
);

interface Tax {
  codigoTributo: number;
  valorPercentual: number;
  /** In reais. */
  valorTributo: number;
}
export interface TaxedOperation extends Omit<OperationKind, 'codigoTipoOperacaoCambial'> {
  codigoFatoOperacionalCambio: number;
  /** In reais. */
  valorOperacao: number;
  codigoPais: number;
  codigoMoeda: number;
  valorMoedaEstrangeira: number;
}
export const buscaTributosRequest = exchange.post<TaxedOperation, Tax[], Answered<{ listaTributo?: Tax[] }>>(
  'v1/2914406/calcular-tributos-operacao',
  listIn('listaTributo'),
);
/** The tax on exchange operations. Without it nobody knows what one costs. */
export async function findIof(operation: TaxedOperation): Promise<Tax> {
  const iof = (await buscaTributosRequest(operation)).find(({ codigoTributo }) => codigoTributo === CODIGO_TRIBUTO_IOF);
  if (!iof) throw new KovError('Não foi possível carregar informações do tributo.');
  return iof;
}

/** The risk matrix: it answers when the operation is allowed, and refuses it in the bank's words otherwise. */
export const validarRequest = exchange.post<
  OperationKind & { codigoFatoOperacionalCambio: number; codigoGrupoOperacionalCambio: number }
>('v1/3307915/validar-matriz-de-risco');

/** The messages of the interbank network about a payment order, line by line. */
export interface SwiftLine {
  dataOcorrencia: string;
  horaOcorrencia: string;
  textoTitulo: string;
  textoDetalhamento: string;
}
export const detalhamentoOrdemDePagamentoSwiftTexto = exchange.post<
  { numeroOrdemPagamento: number },
  SwiftLine[],
  Answered<{ listaOcorrenciaDetalhamento?: SwiftLine[] }>
>('v1/4777362/detalhar-ordem-de-pagamento-swift-texto', listIn('listaOcorrenciaDetalhamento'));
