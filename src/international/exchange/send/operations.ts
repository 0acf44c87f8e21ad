import { KovError } from '@/core/errors';
import type { ForeignAmount } from '@/core/text';
import { CANAL, type OperationLetter, SYSTEM } from '../codes';
import { type ByDossier, exchange, logged } from '../gateway';
import type { OperationKind } from '../operations';
import { REMITTANCE_REFUSED, unlessRefused } from '../remittances/states';
import type { ExchangeDossier } from './dossier';

/** The purpose of a transfer abroad. */
export interface Nature {
  codigoFatoOperacionalCambio: number;
  textoFatoOperacionalCambioReduzido: string;
  codigoGrupoOperacionalCambio: number;
  codigoTipoPagadorRecebedor: number;
}
export const listarNaturezas = exchange.post<OperationKind, Nature[], { listaNatureza?: Nature[] }>(
  'v1/2740131/listar-naturezas-operacao',
  { read: ({ listaNatureza = [] }) => listaNatureza },
);
/**
 * The purpose for transfers to the customer's own accounts. The bank may also know the account's holder. What it doesn't send, the
 * customer enters.
 */
export interface OwnNature extends Omit<Nature, 'codigoTipoPagadorRecebedor' | 'codigoGrupoOperacionalCambio'> {
  codigoTipoPagadorRecebedor?: number;
  codigoGrupoOperacionalCambio?: number;
  nomeBeneficiarioFornecedor?: string;
  textoEnderecoBeneficiario?: string;
  textoCidadeBeneficiario?: string;
}
export const recuperarNaturezaMesmaPessoa = exchange.post<
  { codigoTipoOperacaoCambial: OperationLetter; codigoTipoMoedaOperacao: number; valorOperacaoMoedaEstrangeira: ForeignAmount },
  OwnNature
>('v1/2740145/recuperar-natureza-mesma-pessoa');
/** In reais. */
export const buscarValorMaximoPorNatureza = exchange.post<
  { codigoFatoOperacionalCambio: number },
  { valorMaximoOperacao: number }
>('v1/2740152/recuperar-valor-maximo-natureza');

interface HolidayCurrency {
  codigoMoedaEstrangeira: number;
  /** "S" if today is a holiday in the currency's country. */
  indicadorFeriado: string;
}
export const buscaMoedasFeriadoRequest = exchange.post<void, HolidayCurrency[], { listaMoeda?: HolidayCurrency[] }>(
  'v1/5120391/listar-moedas-feriado',
  { read: ({ listaMoeda = [] }) => listaMoeda },
);
export async function findCurrencyInfo(code: number): Promise<HolidayCurrency> {
  const currency = (await buscaMoedasFeriadoRequest()).find(({ codigoMoedaEstrangeira }) => codigoMoedaEstrangeira === code);
  if (!currency) throw new KovError('Não foi possível carregar informações da moeda.');
  return currency;
}

/** The beneficiary of an earlier transfer, with all data that a new one can take over. */
export type Beneficiary = Pick<
  ExchangeDossier,
  | 'codigoPaisDestino'
  | 'codigoTipoPagadorRecebedor'
  | 'textoCodigoSwift'
  | 'textoCodigoCompensacao'
  | 'numeroContaBeneficiario'
  | 'textoComplemento'
> & { nomeBeneficiario: string; nomePais: string };
export const buscaBeneficiariosRequest = exchange.post<
  { codigoFatoOperacionalCambio: number; codigoTipoPagadorRecebedor?: number; codigoTipoMoedaOperacao: number },
  Beneficiary[],
  { listaBeneficiario?: Beneficiary[] }
>('v1/4410233/listar-beneficiarios-anteriores', { read: ({ listaBeneficiario = [] }) => listaBeneficiario });

export interface Country {
  codigoPais: number;
  nomePais: string;
  /** "S" */
  indicadorExigenciaCodigoIban: string;
}
export const listarPaises = exchange.post<void, Country[], { listaPais?: Country[] }>('v1/2658511/listar-paises', {
  read: ({ listaPais = [] }) => listaPais,
});
interface AllowedCurrency {
  codigoMoedaEstrangeira: number;
}
export const listarMoedaPorPais = exchange.post<
  { codigoPaisComRestricaoEntrada: number },
  AllowedCurrency[],
  { listaMoeda?: AllowedCurrency[] }
>('v1/2658528/listar-moeda-com-restricao-por-pais', { read: ({ listaMoeda = [] }) => listaMoeda });
/** The currencies that a country accepts. Empty if it accepts all of them. */
export const findCurrenciesOf = (codigoPaisComRestricaoEntrada: number) =>
  logged(listarMoedaPorPais)({ codigoPaisComRestricaoEntrada });

interface PayeeKind {
  codigoTipoPagadorRecebedor: number;
  textoTipoPagadorRecebedor: string;
}
type PayeeFields = Pick<ExchangeDossier, 'codigoTipoOperacaoCambial' | 'codigoFatoOperacionalCambio'>;
export const listarPagadorRecebedor = exchange.post<
  PayeeFields & { codigoTipoInterface: number },
  PayeeKind[],
  { listaPagadorRecebedor?: PayeeKind[] }
>('v1/8015473/recuperar-pagador-recebedor', { read: ({ listaPagadorRecebedor = [] }) => listaPagadorRecebedor });
export const recuperarPagadorRecebedor = (fields: PayeeFields) =>
  listarPagadorRecebedor({ ...fields, codigoTipoInterface: CANAL });

export const recuperarControleSistemas = exchange.post<
  { siglaSistema: string; codigoIdentificacaoArquivo: string },
  { numeroControle?: number }
>('v1/3011593/recuperar-informacoes-controle-sistemas-cambio');
/** Reads a switch of the exchange system. It counts as on unless the answer clearly says off. */
export const isSwitchedOn = (codigoIdentificacaoArquivo: string): Promise<boolean> =>
  recuperarControleSistemas({ siglaSistema: SYSTEM, codigoIdentificacaoArquivo }).then(
    (answer) => answer.numeroControle !== 0,
    () => true,
  );

export const validarContaKovEua = exchange.post<{ numeroConta: string }, boolean, { indicadorContaValida: boolean }>(
  'v1/6120418/validar-conta-unidade-estados-unidos',
  { read: ({ indicadorContaValida }) => indicadorContaValida },
);

interface BankHelp {
  textoTitulo: string;
  textoAjuda: string;
}
export const listarAjudaBanco = exchange.post<{ textoAssunto: string }, BankHelp>('v1/2210964/listar-ajuda-dados-bancarios');

interface SavedDossier extends ByDossier {
  /** "S" or "N". If it is missing, documents are required. */
  indicadorDocumentoObrigatorio?: string;
}
/** If the number of an existing order is included, that order is changed. */
export const gravaDossieRequest = exchange.post<ExchangeDossier, SavedDossier>('v1/5366242/gravar-dossie-cambio', {
  changes: 'draft',
});
export const excluirDossieRequest = exchange.post<ByDossier>('v1/5366255/excluir-dossie-cambio', { mayBeEmpty: true });

/** Only the bank knows what identifies it. */
export interface Term {
  textoTitulo: string;
  textoTermo: string;
}
/** If the list is missing, there are no terms to accept. An empty list still means that the customer has to accept something. */
export const recuperarTermo = exchange.post<ByDossier, { listaDoTermo?: Term[] }>('v1/5366261/recuperar-termo-dossie');
/** The accepted terms go back as the bank has sent them. */
export const gravarAceite = exchange.post<ByDossier & { listaDoTermo: Term[] }>('v1/5366263/gravar-aceite-termo', {
  mayBeEmpty: true,
});

interface WantedDocument {
  codigoTipoDocumento: number;
  nomeDocumento: string;
}
export const listarDocumentosDossie = exchange.post<ByDossier, WantedDocument[], { listaDocumento?: WantedDocument[] }>(
  'v1/5366281/listar-documentos-dossie',
  { read: ({ listaDocumento = [] }) => listaDocumento },
);
export const enviarDocumentoDossie = exchange.post<
  ByDossier & { codigoTipoDocumento: number; textoTipoArquivo: string; textoConteudoArquivo: string }
>('v1/5366284/enviar-documento-dossie', { mayBeEmpty: true });

/** The cost of a transfer. All amounts are in reais, except the foreign one. */
export interface SaleTerms {
  siglaMoeda: string;
  valorOperacaoMoedaEstrangeira: ForeignAmount;
  /** The total. */
  valorTotalDebito: number;
  nomeBeneficiario: string;
  numeroContaBeneficiario: string;
  textoFatoOperacionalCambioReduzido: string;
  valorTaxaCambio: number;
  /** The foreign amount converted to reais. */
  valorMoedaNacional: number;
  percentualIof: number;
  valorIof: number;
  valorTarifa: number;
  valorEfetivoTotal: number;
  nomePais: string;
  /** "DD.MM.YYYY" */
  dataPrevistaCredito: string;
}
export const recuperarParametrosConfirmacao = exchange.post<ByDossier, SaleTerms>(
  'v2/5366271/recuperar-parametros-confirmacao-dossie-venda',
);
export const findSaleTerms = (numeroIdentificadorDossieCambio: number) =>
  logged(recuperarParametrosConfirmacao)({ numeroIdentificadorDossieCambio });

/** `valorTotalDebito` is the amount shown to the customer. The bank refuses any other. */
export const confirmarDossieVenda = exchange.post<ByDossier & { valorTotalDebito: number }, { nomeEstadoDossie?: string }>(
  'v1/5366290/confirmar-dossie-venda',
  { signed: true, mayBeEmpty: true, ...unlessRefused(REMITTANCE_REFUSED) },
);
