import { withoutMci } from '@/core/request';
import { pgr } from '../../shared/gateway';
import type { OperationType, QrCodeType, RequestType } from '../../shared/tables';

interface KeyQuery {
  /** The key in the directory's format. */
  identificadorBacen: string;
  pjLogado: boolean;
}

/** The owner of a key, as the Pix directory returns it. */
export interface DirectoryEntry {
  nomeTitular?: string;
  nomeInstituicao?: string;
  /** ISPB. */
  codigoInstituicao?: string;
  /** 0 if nobody owns the key. */
  cpfCnpjRecebedor?: number;
  cpfCnpjRecebedorMascarado?: string;
  codigoTipoPessoa?: number;
  tokenPgr?: string;
  /** The end-to-end identifier reserved by this request. When a code is decoded, it may be the key instead. */
  identificadorBacen?: string;
  /** The reserved identifier in newer answers and in decoded codes. */
  codigoIdentificadorFimFim?: string;
}

const QUERY = 'bacen/consultaDadosBancariosRecebedorBacen';
/** Finds the owner of a key. */
export const directory = {
  main: pgr.post<KeyQuery, DirectoryEntry>(`v1/${QUERY}`, withoutMci),
  pilot: pgr.post<KeyQuery, DirectoryEntry>(`v2/${QUERY}`, withoutMci),
  safeMode: pgr.post<KeyQuery, DirectoryEntry>(`v1/modoSeguro/${QUERY}`, withoutMci),
};

/** Finds the name registered for a CPF or CNPJ. */
export const fetchClientName = pgr.post<
  { cpfCnpj: string; tipoPessoaConsultada?: number; pjLogado?: boolean },
  { nomeReceita?: string; tokenPgr?: string }
>('v1/bacen/getNomeReceita');

/** A recent recipient. */
export interface RecentPayee {
  nomeCliente?: string;
  /** Only if the payment was made to a key. */
  identificadorBacen?: string;
  nomeInstituicao?: string;
  codigoInstituicao?: string;
  agencia?: string;
  conta?: string;
  variacaoPoupanca?: string;
  tipoConta?: string;
  cpfCnpj?: number;
  tipoPessoa?: number;
  codigoTipoPessoa?: number;
}

const recentPayeesAt = (path: string) =>
  pgr.post<{ quantidadeLancamento: number }, RecentPayee[], { listaLancamento?: RecentPayee[] }>(path, {
    read: ({ listaLancamento = [] }) => listaLancamento,
  });
export const listRecentPayees = recentPayeesAt('v1/bacen/consultaLancamentoBenficiariosBacen');
export const listRecentPayeesOlder = recentPayeesAt('v1/bacen/consultaLancamentoBenficiarios');

export interface Favourite {
  codigoSequencial: number;
  nomePessoaPreferida: string;
  /** The name given by the customer. */
  nomePersonalizadoPessoaPreferida?: string;
  codigoIdentificadorBancoCentral?: string;
  /** Greater than 0 if the favourite was saved by its key. */
  codigoTipoChavePreferida?: number;
  codigoTipoPessoaPreferida: number;
  numeroIdentificadorPessoaPreferida?: string | number;
  /** ISPB. */
  codigoBanco?: string;
  nomeISPBBancoRecebedor?: string;
  codigoAgencia?: string;
  codigoConta?: string;
  codigoTipoContaPreferido?: string;
  numeroVariacaoPoupancaPreferido?: string;
  tokenPgr?: string;
}

export const listFavorites = pgr.post<{ isPjLogado: boolean }, Favourite[], { listaPreferidos?: Favourite[] }>(
  'v1/bacen/favoritoBacen/listar',
  { read: ({ listaPreferidos = [] }) => listaPreferidos },
);

/** Identifies a favourite, by its key in lower case or by its account. */
export interface FavouriteQuery {
  isPjLogado: boolean;
  codigoIdentificadorBancoCentral?: string;
  codigoBanco?: string;
  codigoAgencia?: string;
  codigoConta?: string;
  numeroVariacaoPoupancaPreferido?: string;
  codigoTipoContaPreferido?: string;
}
/** An empty record if the recipient isn't a favourite. */
export const searchFavorite = pgr.post<FavouriteQuery, Partial<Favourite>>('v2/bacen/favorito/buscar');
export const includeFavorite = pgr.post<FavouriteQuery & Omit<Favourite, 'codigoSequencial'>, Favourite>(
  'v1/bacen/favorito/incluir',
  { changes: true },
);
export const deleteFavorite = pgr.post<{ isPjLogado: boolean; codigoSequencial: number }>('v1/bacen/favorito/excluir', {
  changes: true,
});

/** The bank's decoding of a code. Amounts are in reais. */
export interface DecodedCode extends DirectoryEntry {
  tipoQrcode: QrCodeType;
  /** Absent if it isn't a charge. */
  tipoSolicitacao?: RequestType;
  /** Absent for a normal payment without cash. */
  tipoOperacao?: OperationType;
  valorOriginal?: number;
  /** The final amount and its parts are valid for the day of the payment. */
  valorFim?: number;
  valorDesconto?: number;
  valorAbatimento?: number;
  valorJuro?: number;
  valorMulta?: number;
  valorSaqueTroco?: number;
  /** Discounts with the last day of each ("YYYYMMDD"), the largest first. */
  listaDesconto?: { dataLimite: string; valorDesconto: number }[];
  /** Whether the customer can choose the amount. */
  indicadorAlteraValor?: 'S' | 'N';
  /** The day for which the price of a charge with a due date was calculated ("YYYYMMDD"). */
  dataUtilizadoCalculo?: string;
  /** "YYYYMMDD" */
  dataLimitePagamento?: string;
  /** Only for charges: conciliation code, debtor, date ("YYYYMMDD") and additional information. */
  codigoConciliacao?: string;
  nomeDevedor?: string;
  codigoTipoPessoaDevedor?: number;
  numeroCpfCnpjDevedor?: string;
  dataCriacao?: string;
  textoMensagem?: string;
  informacoesAdicionais?: { codigoInformacaoAdicional: string; textoInformacaoAdicional?: string }[];
}

interface CodeQuery {
  qrcode: string;
  pjLogado: boolean;
  /** "YYYY/MM/DD" */
  dataPagamentoPretendido: string;
  naoGerarIdEndToEnd: boolean;
}

export const fetchPaymentRequestInfoV3 = pgr.post<CodeQuery & { dictV2: true; nomeDict: boolean }, DecodedCode>(
  'v3/bacen/consultaQrcodeCompleto',
);
/** The older version. `v1` isn't told the date, so it can't calculate the price for that day. */
export const fetchPaymentRequestInfoV2 = pgr.post<CodeQuery, DecodedCode>('v2/bacen/consultaQrcodeCompleto');
