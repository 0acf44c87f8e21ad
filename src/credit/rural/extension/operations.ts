import { having } from '@/core/request';
import type { Flag } from '../records';
import { agro, FAILURE } from '../requests';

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

/** The stored goods that serve as security. Amounts of money are decimal texts: "1.250" is R$ 1,25. */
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
  formularioEmPdf: string;
}
/** The customer can't sign a term that hasn't loaded. */
const term = having('formularioEmPdf', FAILURE);

export const StretchableOperationService = {
  getStretchableOperations: agro.post<void, StretchableOperation[], { operacoes?: StretchableOperation[] }>(
    'v1/alongamentos/operacoes',
    { read: ({ operacoes = [] }) => operacoes },
  ),
  getStorageUnits: agro.post<OperationKey, WithMessage<{ unidades?: StorageUnit[] }>>('v1/alongamentos/unidades'),
  getStoredProducts: agro.post<OfUnit, WithMessage<{ especies?: StoredProduct[] }>>('v1/alongamentos/produtos'),
  getStretchableTerm: agro.post<Selection & Format, Term>('v1/alongamentos/termo', term),
  confirmStretchableOperation: agro.post<Selection, { dataVencimentoParcela: string }>('v1/alongamentos/confirmar', {
    signed: true,
    ...having('dataVencimentoParcela'),
  }),
};

/** Empty for customers who have never authorised anything. */
export interface Authorisation {
  indicadorAutorizacaoAtiva?: Flag;
  /** Whether the signed term has been saved with the customer's documents. */
  indicadorTermoArquivado?: Flag;
}

const signed = { signed: true, mayBeEmpty: true };

export const ElectronicSignatureService = {
  consultElectronicSignatureAuthorization: agro.post<void, Authorisation>('v1/assinatura-eletronica/consultar'),
  getElectronicSignatureAuthorizationTerm: agro.post<Format, Term>('v1/assinatura-eletronica/termo', term),
  saveElectronicSignatureAuthorizationTermInDocuments: agro.post('v1/assinatura-eletronica/documentos', signed),
  saveElectronicSignatureAuthorization: agro.post('v1/assinatura-eletronica/autorizar', signed),
};
