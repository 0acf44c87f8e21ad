import { withoutMci } from '@/core/request';
import { pgr } from '../../shared/gateway';
import type { OperationType, QrCodeType, RequestType } from '../../shared/tables';

interface KeyQuery {
  /** The key in the directory's form. */
  identificadorBacen: string;
  pjLogado: boolean;
}

/** Whom the Pix directory names for a key. */
export interface DirectoryEntry {
  nomeTitular?: string;
  nomeInstituicao?: string;
  /** ISPB. */
  codigoInstituicao?: string | number;
  /** 0: the key belongs to nobody. */
  cpfCnpjRecebedor?: number | string;
  cpfCnpjRecebedorMascarado?: string;
  codigoTipoPessoa?: number;
  tokenPgr?: string;
  /** The end-to-end identifier that the query has reserved for the payment. Of a code: its key. */
  identificadorBacen?: string;
  /** The reserved identifier, as the newer query and the decoding tell it. */
  codigoIdentificadorFimFim?: string;
}

const QUERY = 'bacen/consultaDadosBancariosRecebedorBacen';
/** Asks whose key it is. */
export const directory = {
  main: pgr.post<KeyQuery, DirectoryEntry>(`v1/${QUERY}`, withoutMci),
  pilot: pgr.post<KeyQuery, DirectoryEntry>(`v2/${QUERY}`, withoutMci),
  safeMode: pgr.post<KeyQuery, DirectoryEntry>(`v1/modoSeguro/${QUERY}`, withoutMci),
};

/** The registered name of whoever has the CPF or CNPJ. */
export const fetchClientName = pgr.post<
  { cpfCnpj: string; tipoPessoaConsultada?: number; pjLogado?: boolean },
  { nomeReceita?: string; tokenPgr?: string }
>('v1/bacen/getNomeReceita');

/** Somebody whom the customer has paid before. */
export interface RecentPayee {
  nomeCliente?: string;
  /** The key, when the payment went to one. */
  identificadorBacen?: string;
  nomeInstituicao?: string;
  codigoInstituicao?: string | number;
  agencia?: string | number;
  conta?: string;
  variacaoPoupanca?: string | number;
  tipoConta?: string | number;
  cpfCnpj?: string | number;
  tipoPessoa?: number;
  codigoTipoPessoa?: number;
}

const recentPayeesAt = (path: string) =>
  pgr.post<{ quantidadeLancamento: number }, RecentPayee[], { listaLancamento?: RecentPayee[] }>(path, {
    read: ({ listaLancamento }) => listaLancamento ?? [],
  });
export const listRecentPayees = recentPayeesAt('v1/bacen/consultaLancamentoBenficiariosBacen');
export const listRecentPayeesOlder = recentPayeesAt('v1/bacen/consultaLancamentoBenficiarios');

export interface Favourite {
  codigoSequencial: number;
  nomePessoaPreferida?: string;
  /** The name that the customer gave. */
  nomePersonalizadoPessoaPreferida?: string;
  codigoIdentificadorBancoCentral?: string;
  /** Above 0: kept by its key. */
  codigoTipoChavePreferida?: number;
  codigoTipoPessoaPreferida?: number;
  numeroIdentificadorPessoaPreferida?: string | number;
  /** ISPB. */
  codigoBanco?: string | number;
  nomeISPBBancoRecebedor?: string;
  codigoAgencia?: string | number;
  codigoConta?: string;
  codigoTipoContaPreferido?: string | number;
  numeroVariacaoPoupancaPreferido?: string | number;
  tokenPgr?: string;
}

interface FavouriteList {
  quantidadeOcorrencias: number;
  listaPreferidos: Favourite[];
}
export const listFavorites = pgr.post<{ isPjLogado: boolean }, FavouriteList, Partial<FavouriteList>>(
  'v1/bacen/favoritoBacen/listar',
  { read: ({ quantidadeOcorrencias = 0, listaPreferidos = [] }) => ({ quantidadeOcorrencias, listaPreferidos }) },
);

/** Names a payee by the key in lower case, or by the account. */
export interface FavouriteQuery {
  isPjLogado: boolean;
  codigoIdentificadorBancoCentral?: string;
  codigoBanco?: string;
  codigoAgencia?: string;
  codigoConta?: string;
  numeroVariacaoPoupancaPreferido?: string;
  codigoTipoContaPreferido?: string;
}
/** An empty record when the payee is no favourite. */
export const searchFavorite = pgr.post<FavouriteQuery, Partial<Favourite>>('v2/bacen/favorito/buscar');
export const includeFavorite = pgr.post<FavouriteQuery & Omit<Favourite, 'codigoSequencial'>, Favourite>(
  'v1/bacen/favorito/incluir',
  { changes: true },
);
export const deleteFavorite = pgr.post<{ isPjLogado: boolean; codigoSequencial: number }>('v1/bacen/favorito/excluir', {
  changes: true,
});

/** What a code says, as the bank reads it. Amounts are in reais. */
export interface DecodedCode extends DirectoryEntry {
  tipoQrcode: QrCodeType;
  /** Absent: no charge. */
  tipoSolicitacao?: RequestType;
  /** Absent: money alone. */
  tipoOperacao?: OperationType;
  valorOriginal?: number;
  /** For the day of the payment. */
  valorFim?: number;
  valorDesconto?: number;
  valorAbatimento?: number;
  valorJuro?: number;
  valorMulta?: number;
  valorSaqueTroco?: number;
  /** What is taken off up to which day ("YYYYMMDD"), the largest first. */
  listaDesconto?: { dataLimite: string; valorDesconto: number }[];
  /** Whether the customer says how much. */
  indicadorAlteraValor?: 'S' | 'N';
  /** "YYYYMMDD" */
  dataUtilizadoCalculo?: string;
  dataLimitePagamento?: string;
  /** Of a charge: its code, who owes it, when it was made ("YYYYMMDD") and what its maker has to say. */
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
/** The older decoding. */
export const fetchPaymentRequestInfo = {
  main: pgr.post<CodeQuery, DecodedCode>('v1/bacen/consultaQrcodeCompleto'),
  pilot: pgr.post<CodeQuery, DecodedCode>('v2/bacen/consultaQrcodeCompleto'),
};
