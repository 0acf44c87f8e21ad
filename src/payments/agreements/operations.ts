import { gateway, telling, withoutMci } from '@/core/request';
import { isNo } from '@/core/text';
import type { ProductFlags, ProductIndicators, ProductStates } from './products';

const cnv = gateway('cnv');

const empty = 'Não foi possível consultar os convênios. Tente de novo.';

export interface ContractNumbers {
  /** 0 if no contract is waiting. */
  numeroPropostaFlexibilizacaoServico: number;
  numeroContratoFlexibilizacaoServico: number;
  numeroVersaoContrato: number;
}

/** Settings that are added to a proposal. Accounts are "branch-number". */
export interface Settings {
  agenciaContaDebitoCustos?: string;
  agenciaContaDebitoPagamentos?: string;
  nomePersonalizado?: string;
  numeroSequencialEnderecoCliente?: number;
  quantidadeDiasBoletoVencido?: number;
  percentualJuros?: number;
  percentualMulta?: number;
}

export interface Proposal extends Settings, ProductIndicators, ProductFlags {
  numeroPropostaContratacaoConvenio?: number;
  codigoTipoEstadoProposta?: number;
}

type ProposalNumber = { numeroPropostaContratacaoConvenio: number };
export type PendingContract = ContractNumbers & { restricaoPendente?: boolean };

/** The base bundle uses version 1 of a service, the feature bundle version 2. */
export type Version = 'base' | 'later';

export const checkContractWithPendingSignature = {
  base: cnv.post<void, PendingContract>('v1/contrato/assinatura-pendente'),
  later: cnv.post<void, PendingContract>('v2/contrato/assinatura-pendente'),
};
export const consultarPropostaContratacaoServico = {
  base: cnv.post<void, Proposal>('v1/proposta/ultima'),
  later: cnv.post<void, Proposal>('v2/proposta/ultima'),
};

/** False if the company can't issue slips. If there is no answer, the bank decides when the contract is created. */
export const checkBillingClient = cnv.post<void, boolean, unknown>('v1/cobranca/restricao', { read: (answer) => !isNo(answer) });
export const validateBillingClient = () => checkBillingClient().catch(() => true);

export interface Covenant {
  agencia?: string;
  conta?: string;
  numeroConvenio?: number;
  numeroCarteira?: number;
  numeroVariacao?: number;
  numeroContrato?: number;
}

export interface ActiveCovenants {
  possuiPgtoSalarios: boolean;
  possuiPgtoDiversos: boolean;
  possuiPgtoNovos: boolean;
  cobranca?: Covenant;
  pagamento?: Covenant;
  depositoIdentificado?: Covenant;
}

export const getActiveCovenants = cnv.post<void, ActiveCovenants>('v1/convenios/ativos', telling('possuiPgtoSalarios', empty));
export const getAgreementsStatus = cnv.post<void, ProductStates>('v1/convenios/estado', {
  empty,
});

export interface ReceivedFee {
  codigoProduto: number;
  codigoSubproduto: number;
  codigoTarifa: number;
  nomeTarifa?: string;
  /** The number of entries that the fee includes. */
  quantidadeLancamento: number;
  /** Discount in percent. */
  percentualFlexibilizacao: number;
  valorTarifa: number;
}

const fees = (product: string) => cnv.post<void, { listaTarifas?: ReceivedFee[] }>(`v1/tarifas/${product}`);
export const getBillingFees = fees('cobranca');
export const getEmployeePaymentFees = fees('pagamento-colaborador');
export const getMiscellaneousPaymentFees = fees('pagamentos-diversos');
export const getIdentifiedDepositFees = fees('deposito-identificado');
export const getNewPaymentFees = fees('novos-pagamentos');

export interface ListedFee extends ReceivedFee {
  codigoProdutoContratacao: number;
  ordemExibicao: number;
  destaque: boolean;
  promocao?: boolean;
  quantidadeMesPromocao?: number;
  descricaoCampanha?: string;
}

/** Version 2 returns the fees of all products in one list. */
export const listFees = cnv.post<void, { listaTarifas?: ListedFee[] }>('v2/tarifas', {
  empty,
});

/** Afterwards, `consultarPropostaContratacaoServico` knows the proposal's number. */
export const addContractingProposal = cnv.post<ProductIndicators>('v1/proposta/incluir', { mayBeEmpty: true });
export const alterarPropostaContratacao = cnv.post<ProposalNumber & ProductIndicators & Settings>('v1/proposta/alterar', {
  changes: true,
});

/** Creates the contract for a proposal. It isn't binding until it has been signed, and `checkContractWithPendingSignature` knows it. */
export const contractProductService = cnv.post<ProposalNumber>('v1/proposta/contratar', { mayBeEmpty: true });

export const listarContas = cnv.post<void, { listaConta?: { codigoPrefixoAgencia: number; numeroContaCliente: number }[] }>(
  'v1/contas',
  { empty },
);
export const recuperarNomes = cnv.post<void, { listaNome?: string[] }>('v1/cobranca/nomes', { empty });
export const listarEnderecos = cnv.post<void, { listaEnderecos?: { nrSeqlS: number; txLgrS?: string; txCmptS?: string }[] }>(
  'v1/cobranca/enderecos',
  { empty },
);

export const includeBic = cnv.post<Record<string, number | boolean>>('v1/bic/incluir');

export const getAgreementTerms = cnv.post<ContractNumbers, string, { textoTermo: string }>('v1/contrato/termo', {
  read: ({ textoTermo }) => textoTermo,
});

/** A PDF in Base64. */
type Pdf = { arquivoBase64: string };
const pdf = { read: ({ arquivoBase64 }: Pdf) => arquivoBase64 };
export const downloadAgreementTerms = cnv.post<ContractNumbers, string, Pdf>('v1/contrato/termo/pdf', pdf);
/** The general terms for all services. */
export const downloadUniqueContract = cnv.post<void, string, Pdf>('v1/contrato/unico/pdf', pdf);

export const signContract = cnv.post<ProposalNumber & ContractNumbers>('v1/contrato/assinar', {
  signed: true,
  mayBeEmpty: true,
  ...withoutMci,
});

export const contractionFeedback = cnv.post<void, { mensagem?: string }>('v1/contrato/retorno');
