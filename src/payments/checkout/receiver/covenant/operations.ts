/*
 * Describes the bank's calls for contracts: listing them, reading their payment kinds and card
 * offer, changing the Pix key and registering. The two list calls unwrap their answer and turn an
 * absent list into an empty one, so callers can test the length directly.
 */
import { gateway, having } from '@/core/request';
import type { PaymentType } from '../../shared/codes';

/** A contract for receiving payments with Kov Pay. */
export interface Covenant {
  numeroConvenio: number;
  nomeConvenio: string;
}

export interface CovenantKind {
  codigoTipoPagamento: PaymentType;
  nomeTipoPagamento: string;
  textoDescricaoTipoPagamento?: string;
  /**
   * `entryOf` in kinds.ts offers a key only if this is true and the code below is present.
   */
  indicadorChavePagamentoInstantaneoAtiva: boolean;
  /** "Celular", "CPF", "CNPJ" … */
  textoDescricaoTipoChavePagamentoInstantaneo?: string;
  nomeEnderecoVirtualPagamento?: string;
  /**
   * A number when the key is a document. `keyCode` in kinds.ts restores the leading zeros.
   */
  codigoChavePagamentoInstantaneo?: string | number;
}

/** The bank's fee for payments by card, and the number of days until the money arrives. */
export interface CardOffer {
  /**
   * In percent, not as a fraction: 4.99 stands for 4,99%, so divide by 100 before multiplying an
   * amount.
   */
  percentualTarifa: number;
  quantidadeDiasRepasse: number;
}

type OfCovenant = { numeroConvenio: number };

const cck = gateway('cck');
const covenants = gateway('cck-convenio');

export const postCovenantList = cck.post<void, Covenant[], { listaConvenios?: Covenant[] }>('v2/convenio/listarAtivos', {
  read: ({ listaConvenios = [] }) => listaConvenios,
});
export const getCovenantPaymentKinds = cck.post<OfCovenant, CovenantKind[], { listaTiposPagamento?: CovenantKind[] }>(
  'v2/convenio/listarTiposPagamentoConvenio',
  { read: ({ listaTiposPagamento = [] }) => listaTiposPagamento },
);
/** Empty if the contract doesn't accept cards. */
export const postCovenantCreditCardOffer = cck.post<OfCovenant, Partial<CardOffer>>('v1/convenio/consultarOfertaCartao');

export const updatePixKey = covenants.post<OfCovenant & { chavePix: string }, object>('v1/convenio/atualizarChavePixConvenio', {
  mayBeEmpty: true,
});

export const getCovenantTerms = covenants.get<void, { textoTermo: string }>(
  'v1/convenio/termo',
  having('textoTermo', 'Não foi possível carregar o termo de adesão.'),
);
/**
 * `chavePix` stays out when Pix isn't among the kinds. The answer's numeroConvenio is what
 * `pickCovenant` needs to select the new contract.
 */
export const registerCovenant = covenants.post<{ listaTipoPagamento: PaymentType[]; chavePix?: string }, Covenant>(
  'v1/convenio/cadastrar',
  { signed: true, ...having('numeroConvenio', 'Não foi possível confirmar o cadastro.') },
);
