import { KovError } from '@/core/errors';
import { gateway, having } from '@/core/request';
import type { AssetKey } from '../order/operations';

const gfi = gateway('gfi');

export interface Fund {
  codigoFundo: number;
  nomeReduzidoFundo: string;
  valorAplicacaoMinimo: number;
  codigoTipoFamiliaFundo: number;
  textoTipoFamiliaFundo: string;
  codigoTipoRiscoFundo: number;
  percentualRentabilidadePrimeiroAno: number;
  percentualRentabilidadeMes: number;
}

export const requestListInvestmentFunds = gfi.post<void, Fund[], { listaOcorrencia?: Fund[] }>('v1/fundos/listar', {
  read: ({ listaOcorrencia = [] }) => listaOcorrencia,
});

/** The customer's own position is only in the list of investments (`usePosition`). */
export interface FundDetail extends Fund, AssetKey {
  numeroCadastroNacPessoasJuridicasFundo: number;
  percentualTaxaAdministracao: number;
  /** Days until redeemed money is in the account. Missing if the bank can't say it now. */
  quantidadeDiaPrazoFinanceiroResgate?: number;
  /** "17:00:00", in Brasília's time. */
  horarioMaximoAplicacao?: string;
  /** "S" if the customer can pay from another institution. */
  indicadorPermissaoPagamentoInstantaneoExterno: string;
}

export interface OfFund {
  codigoFundo: number;
}

/** The bank doesn't repeat the fund's code, and what follows from it. `useFund` adds it. */
type SentFund = Omit<
  FundDetail,
  'codigoFundo' | 'codigoProdutoInvestimentoFinanceiro' | 'textoSubModalidadeInvestimento' | 'quantidadeDiaPrazoFinanceiroResgate'
>;
export const requestFundDetails = gfi.post<OfFund, SentFund>('v1/fundos/detalhar', {
  empty: 'Não foi possível consultar este fundo.',
});

/** The fund that the bank suggests to beginners. */
export const fundAutoAdhesion = gfi.post<void, Fund, { fundos?: Fund[] }>('v1/fundos/adesao-automatica', {
  read({ fundos: [fund] = [] }) {
    if (!fund) throw new KovError('Não há um fundo disponível para você agora.', { nothingDone: true });
    return fund;
  },
});

/** An order to invest or redeem that the bank has checked. */
export interface FundRequest {
  numeroSolicitacao: number;
  /** Missing if it's the amount that the customer has asked for. */
  valor?: number;
  /** When the redeemed money will be in the account. */
  dataCredito?: string;
  /** The income tax that the bank keeps of what is redeemed. */
  valorImposto?: number;
  /** Set once the order has been carried out. */
  numeroDocumento?: number;
  dataMovimento?: string;
}

const unchecked = { empty: 'Não foi possível validar o valor. Tente de novo.' };
/** What customers sign is only this number. */
const numbered = having('numeroSolicitacao', unchecked.empty);

export const validateInvestment = gfi.post<OfFund & { valor: number }, FundRequest>('v1/fundos/aplicacao/validar', numbered);

export const validateRedemptionFund = gfi.post<OfFund & { valor: number; indicadorResgateTotal: 'S' | 'N' }, FundRequest>(
  'v1/fundos/resgate/validar',
  numbered,
);

export const confirmFundRequest = gfi.post<{ numeroSolicitacao: number }, FundRequest>('v1/fundos/solicitacao/confirmar', {
  signed: true,
  ...having('numeroDocumento'),
});

export const findFundRequest = gfi.post<{ numeroSolicitacao: number }, FundRequest>('v1/fundos/solicitacao/consultar');

export interface OpenFinanceApplication {
  valor: number;
  numeroSolicitacaoAplicacao: number;
  tipoNotificacao: number;
  numeroSequencialNotificacao: number;
}

export const validateOpenBankingV1 = gfi.post<
  {
    data: string;
    fundoOptado: number;
    valor: number;
    codigoProdutoAtivo: number;
    codigoModalidadeAtivo: number;
    textoSubModalidadeAtivo: string;
  },
  OpenFinanceApplication
>('v1/open-banking/validar-investimento', unchecked);

export const sendSolicitationNumberPaymentOpenBankingV1 = gfi.post<
  { fundoOptado: number; solicitacaoPagamento: number; tipoNotificacao: number; numeroSequencialNotificacao: number },
  { numeroSolicitacaoPagamento?: number }
>('v1/open-banking/vincular-solicitacao-pagamento');

/** Returns the result of a payment through the checkout. Can safely be sent twice. */
export const confirmPaymentOpenBanking = gfi.post<
  { numeroSolicitacaoPagamento: number },
  FundRequest & { nomeReduzidoFundo: string }
>('v1/open-banking/confirmar-pagamento', {
  changes: true,
  ...having('numeroDocumento', 'A aplicação ainda não foi confirmada.'),
});

/** Months are written "MAIO/2026", newest first. */
export const makeExtractFund = gfi.post<OfFund, { mesReferencia: string; meses?: string[] }>('v1/fundos/extrato/meses', {
  empty: 'Não foi possível consultar o extrato.',
});

export const makeExtractFundsAlreadyRedeemed = gfi.post<void, Fund[], { fundos?: Fund[] }>('v1/fundos/extrato/resgatados', {
  read: ({ fundos = [] }) => fundos,
});

export interface FundStatement {
  valorSaldoAnterior: number;
  valorAplicacoes: number;
  valorResgates: number;
  /** The income tax that the bank has kept of what was redeemed. */
  valorImposto: number;
  valorRendimento: number;
  valorSaldoAtual: number;
  /** Negative for redemptions and losses. */
  lancamentos?: { numeroDocumento: number; data: string; descricao: string; valor: number }[];
}

export const makeExtractFundsDatail = gfi.post<OfFund & { ano: number; mes: number }, FundStatement>(
  'v1/fundos/extrato/detalhar',
  { empty: 'Não foi possível consultar o extrato deste mês.' },
);

/** An order to invest or redeem that can still be cancelled. */
export interface FundMovement extends OfFund {
  nomeReduzidoFundo: string;
  textoTipoMovimento: string;
  dataMovimento: string;
  valorMovimento: number;
  numeroDocumento: number;
  numeroSolicitacaoMovimento: number;
  numeroPagamentoSolicitacaoOrigem: number;
}

export const requestCancelTransactions = gfi.post<void, FundMovement[], { listaOperacao?: FundMovement[] }>(
  'v1/fundos/cancelaveis',
  { read: ({ listaOperacao = [] }) => listaOperacao },
);

type MovementOfFund = Omit<FundMovement, 'codigoFundo'>;
export const getCancelTransactions = gfi.post<OfFund, MovementOfFund[], { movimentacoes?: MovementOfFund[] }>(
  'v1/fundos/cancelaveis/fundo',
  { read: ({ movimentacoes = [] }) => movimentacoes },
);

const requests = gateway('sol-investimento');

export const getAgreementNumber = requests.get<void, { numeroConvenio: number }>('v1/convenio', {
  empty: 'Não foi possível cancelar agora.',
});

export const cancelTransactionV5 = requests.post<Record<string, string | number>>('v5/cancela-operacao/cancelar', {
  mayBeEmpty: true,
});
