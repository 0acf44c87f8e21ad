import { listNamed } from '@/core/request';
import type { Flag } from '../records';
import { find, query, tell } from '../requests';

interface OperationKey {
  numeroUnicoOperacao: number;
}
export interface StretchableOperation extends OperationKey {
  textoDescricaoItem: string;
  /** In reais. */
  valorOperacao: number;
  /** "DD.MM.YYYY" */
  dataVencimentoParcela: string;
  /** Whether the loan has already been extended, which is possible only once. */
  indicadorAlongamento: Flag;
}

export interface StorageUnit {
  codigoBemUnidadeArmazenadora: number;
  /** The type of storage, and its location. */
  textoDescricaoUnidadeArmazenadora: string;
  textoDescricaoLocalizacao: string;
  codigoMunicipioKov: number;
  nomeMunicipio: string;
  siglaUnidadeFederacao: string;
}

/** The stored goods that serve as security. Amounts of money are decimal texts, such as "23.76". */
export interface StoredProduct {
  codigoEspecieGarantia: number;
  nomeEspecieGarantia: string;
  quantidadeProdutoProduzido: number;
  valorUnitarioProduto: string;
  valorTotalProduto: string;
}

type WithMessage<T> = T & { textoMensagemExibicaoUsuario?: string };
type OfUnit = OperationKey & Pick<StorageUnit, 'codigoBemUnidadeArmazenadora'>;
export type Selection = OfUnit &
  Pick<StoredProduct, 'codigoEspecieGarantia' | 'quantidadeProdutoProduzido' | 'valorUnitarioProduto'>;

interface Format {
  formatoEmHtml: boolean;
  formatoEmPdf: boolean;
}
interface Term {
  /** In Base64. */
  formularioEmPdf?: string;
}

export const StretchableOperationService = {
  getStretchableOperations: find<void, { operacoes?: StretchableOperation[] }>('alongamentos/operacoes', listNamed('operacoes')),
  getStorageUnits: query<OperationKey, WithMessage<{ unidades?: StorageUnit[] }>>('alongamentos/unidades'),
  getStoredProducts: query<OfUnit, WithMessage<{ especies?: StoredProduct[] }>>('alongamentos/produtos'),
  getStretchableTerm: query<Selection & Format, Term>('alongamentos/termo'),
  confirmStretchableOperation: query<Selection, { dataVencimentoParcela: string }>('alongamentos/confirmar', { signed: true }),
};

/** Empty for customers who have never authorised anything. */
export interface Authorisation {
  indicadorAutorizacaoAtiva?: Flag;
  /** Whether the signed term has been saved with the customer's documents. */
  indicadorTermoArquivado?: Flag;
}

const signed = (path: string) => tell(`assinatura-eletronica/${path}`, { signed: true });

export const ElectronicSignatureService = {
  consultElectronicSignatureAuthorization: find<void, Authorisation>('assinatura-eletronica/consultar', (found) => found),
  getElectronicSignatureAuthorizationTerm: query<Format, Term>('assinatura-eletronica/termo'),
  saveElectronicSignatureAuthorizationTermInDocuments: signed('documentos'),
  saveElectronicSignatureAuthorization: signed('autorizar'),
};
