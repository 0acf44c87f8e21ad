import { gateway, having } from '@/core/request';
import { isYes } from '@/core/text';
import type { ContractKey } from '../contracts/operations';

// Amounts are in reais, days "DD.MM.YYYY".

const cdc = gateway('cdc');

export interface Parcel {
  numeroParcela: number;
  /** Only account holders get this and the due date. */
  valorParcelaOriginal?: number;
  /** The price if it is paid today. It is lower before the due date, and higher after it. */
  valorParcelaAtualizado: number;
  dataVencimentoParcela?: string;
  textoEstadoPagamento?: string;
}
export interface LoanExtract {
  /** The unpaid instalments, earliest first. */
  listaParcela?: Parcel[];
  /** The total number of instalments in the contract. */
  quantidadePlacaContrato: number;
  /** How long these prices are valid. */
  dataVencerPagamentoParcela: string;
}
const extract = {
  empty: 'Erro ao consultar parcelas.',
};
export const loadList = cdc.post<ContractKey, LoanExtract>('v1/extratoOperacao/listar', extract);
export const loadListNC = cdc.post<ContractKey, LoanExtract>('v1/extratoOperacao/listarNaoCorrentista', extract);

/** The indicators are "S" or "N". */
export interface PaymentOptions {
  indicadorPagamentoParcela: string;
  indicadorPagamentoLinear: string;
  /** The customer may pay the last instalments first. */
  indicadorOrdemDecrescente: string;
  indicadorPulaParcela: string;
}
export const consultPaymentOptions = cdc.post<ContractKey, PaymentOptions>('v1/opcoesPagamento/consultar');
export const loadLimitedParcels = cdc.post<ContractKey, { parcelasPagaveis: number }>('v1/parcelasLimitadas/consultar');

interface NewValueInfo {
  valorOriginalParcela: number;
  valorNovoParcela: number;
}
export const simulateNewValue = cdc.post<ContractKey & { valorAmortizacao: number }, NewValueInfo>(
  'v1/amortizacaoLinear/simular',
  {
    empty: 'Erro ao calcular o novo valor da parcela.',
  },
);

/** Values of `codigoTipoAmortizacao`. */
export const PaymentMeans = { ACCOUNT: 1, SAVINGS: 3, SLIP: 4, CHECKOUT: 10 } as const;

export interface AmortizationOption {
  codigoTipoAmortizacao: number;
  textoTipoAmortizacao?: string;
  textoComplemento: string;
}
export const AmortizationOptionsService = {
  loadList: cdc.post<ContractKey & { quantidadeParcelaAmortizacao: number }, { listaAmortizacao?: AmortizationOption[] }>(
    'v3/listarOpcoesAmortizacao/listar',
  ),
};

export interface Amortization extends ContractKey {
  /** "A" starts with the next instalment, "D" with the last one. "L" takes an amount off all of them. */
  codigoOrdem: string;
  listaNumeroParcela: number[];
  /** The amount shown to the customer. The bank refuses any other. */
  valorAmortizacao: number;
}
export interface PaymentReceipt {
  numeroAutenticacao: string;
  valorSaldoDevedor: number;
  base64Comprovante: string;
}
interface PaymentKey extends ContractKey {
  identificadorPagamento: string;
}
export const payLoan = cdc.post<Amortization & PaymentKey & { codigoTipoAmortizacao: number }, PaymentReceipt>(
  'v1/amortizacao/efetivar',
  { signed: true, ...having('numeroAutenticacao') },
);
export const findLoanPayment = cdc.post<PaymentKey, PaymentReceipt>('v1/amortizacao/consultar');

/** Nothing is paid until the customer confirms it in the checkout. A new request replaces an unpaid one. */
export const requestCheckout = cdc.post<Amortization, { numeroSolicitacaoPagamento: number }>(
  'v1/amortizacao/solicitarCheckout',
  { changes: 'draft', ...having('numeroSolicitacaoPagamento', 'Erro ao iniciar o pagamento.') },
);

export interface LoanSlip {
  valorBloqueto: number;
  dataVencimentoBloqueto: string;
  codigoLinhaBloqueto: string;
}
/** Without instalments or an amount, the slip is for the next instalment. A new slip replaces an unpaid one. */
export const generate = cdc.post<ContractKey & Partial<Amortization>, LoanSlip>('v1/bloqueto/gerar', {
  changes: true,
  ...having('codigoLinhaBloqueto', 'O boleto não foi emitido.'),
});
/** The unpaid slip for this loan. */
export const consultTicket = cdc.post<ContractKey, Partial<LoanSlip>>('v1/bloqueto/consultar');

export interface SlipExistence {
  indicadorExistenciaBloqueto?: string;
  quantidadeBloqueto?: number;
}
export const existenceOf = (answer: SlipExistence) => ({
  billExists: isYes(answer.indicadorExistenciaBloqueto),
  quantity: answer.quantidadeBloqueto ?? 0,
});
export const consultPendingPayment = cdc.post<ContractKey, ReturnType<typeof existenceOf>, SlipExistence>(
  'v1/bloqueto/verificarPendencia',
  { read: existenceOf },
);

/** Creates the PDF of a payment slip, for both loans and financing contracts. */
export const renderSlip = gateway('cop-boleto').post<{ codigoLinhaBloqueto: string }, string, { base64Boleto: string }>(
  'v1/gerarPdfBoletoPagamento/gerar',
  { empty: 'Erro ao gerar o PDF do boleto.', read: ({ base64Boleto }) => base64Boleto },
);

export interface SkipOffer {
  numeroParcela: number;
  dataVencimentoParcela: string;
  dataNovoVencimento: string;
  valorParcela: number;
  valorNovoParcela: number;
}
export const listSkippable = cdc.post<ContractKey, { listaParcela?: SkipOffer[] }>('v1/pulaParcela/listar');
export const skipInstalment = cdc.post<ContractKey & { numeroParcela: number }, SkipOffer>('v1/pulaParcela/efetivar', {
  signed: true,
  ...having('dataNovoVencimento'),
});
