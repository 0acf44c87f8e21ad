import { gateway, having, havingText, listIn, withMembers } from '@/core/request';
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
  indicadorChavePagamentoInstantaneoAtiva?: boolean;
  /** "Celular", "CPF", "CNPJ" … */
  textoDescricaoTipoChavePagamentoInstantaneo?: string;
  nomeEnderecoVirtualPagamento?: string;
  codigoChavePagamentoInstantaneo?: string | number;
}

/** The bank's fee for payments by card, and the number of days until the money arrives. */
export interface CardOffer {
  percentualTarifa: number;
  quantidadeDiasRepasse: number;
}

type OfCovenant = { numeroConvenio: number };

const cck = gateway('cck');
const covenants = gateway('cck-convenio');

export const postCovenantList = cck.post<void, Covenant[], { listaConvenios?: Covenant[] }>('v2/convenio/listarAtivos', {
  read: (answer) => listIn(answer),
});
export const getCovenantPaymentKinds = cck.post<OfCovenant, CovenantKind[], { listaTiposPagamento?: CovenantKind[] }>(
  'v2/convenio/listarTiposPagamentoConvenio',
  { read: (answer) => answer?.listaTiposPagamento ?? [] },
);
/** The bank may have other names for both. */
export const postCovenantCreditCardOffer = cck.post<OfCovenant, Partial<CardOffer>, CardOffer | undefined>(
  'v1/convenio/consultarOfertaCartao',
  { read: withMembers({ percentualTarifa: /^(percentual|taxa)/i, quantidadeDiasRepasse: /^(quantidade|numero|prazo).*dia/i }) },
);

export const updatePixKey = covenants.post<OfCovenant & { chavePix: string }, object>('v1/convenio/atualizarChavePixConvenio', {
  mayBeEmpty: true,
});

export const getCovenantTerms = covenants.get<void, { textoTermo: string }>(
  'v1/convenio/termo',
  havingText('textoTermo', 'Não foi possível carregar o termo de adesão.'),
);
export const registerCovenant = covenants.post<{ listaTipoPagamento: PaymentType[]; chavePix?: string }, Covenant>(
  'v1/convenio/cadastrar',
  { signed: true, ...having('numeroConvenio', 'Não foi possível confirmar o cadastro.') },
);
