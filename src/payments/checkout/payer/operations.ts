import { KovError } from '@/core/errors';
import { gateway, having, sortedBy, telling } from '@/core/request';
import type { Figures } from '@/credit';
import type { CardProof } from '../cards/codes';
import type { CardRecord } from '../cards/operations';
import type { PaymentType } from '../shared/codes';
import { type Payment, type PaymentState, refusalOf } from '../shared/payment-state';

const cck = gateway('cck');

export const INVALID_SOLICITATION = 'Esta cobrança é inválida. Peça outro link a quem vai receber.';

// All amounts are in reais.

/** The current price, and the reasons why it differs from the charge's amount. */
export interface Price {
  /** 0 lets the payer choose. */
  valorFimCalculado: number;
  valorDescontoCalculado: number;
  valorAbatimentoCalculado: number;
  valorJuroCalculado: number;
  valorMultaCalculado: number;
  /** A fee for cards, if the payer has to pay it. The instalments already include it. */
  valorTarifaCartao?: number;
}

/** A charge, as the payer sees it. */
export interface Solicitation extends Price {
  nomeSolicitacaoPagamento: string;
  nomeRecebedor: string;
  /** 1 is a person, 2 a company. */
  tipoPessoaRecebedor: number;
  documentoRecebedor: number;
  /** "DD/MM/YYYY" */
  dataVencimento?: string;
  listaTipoPagamento?: { codigoTipoPagamento: PaymentType; codigoIdentificadorSolicitacaoPagamento: string }[];
}

interface Plan {
  quantidadeParcelas: number;
  valorParcela: number;
  /** Only for consumer loans: costs that depend on the number of instalments. */
  custos?: Partial<Figures>;
}
interface Credit {
  codigoLinhaCredito: number;
  percentualJuroMensal: number;
  indicadorPulaParcela: string;
  dadosCliente: { nomeCliente?: string; textoContaDebito?: string };
}

export interface SolicitationValues extends Price {
  /** For cards and consumer loans. */
  listaParcelamento?: Plan[];
  credito?: Credit;
  pontos?: { quantidadePontos: number; saldoPontos: number };
}

export interface Paying {
  numeroSolicitacaoPagamento: number;
  codigoTipoPagamento: PaymentType;
  valorPagamento: number;
  /** Of the area that started the payment. */
  codigoOperacao?: string;
}

export interface Started {
  numeroPagamento: number;
}

export const getSolicitationInfo = cck.get<{ numeroSolicitacaoPagamento: number | string }, Solicitation>(
  'v4/solicitacao-pagamento/detalharParaPagamento',
  telling('valorFimCalculado', INVALID_SOLICITATION),
);
export const getPaymentMaxValue = cck.post<void, { valorMaximo: number }>('v1/pagamento/valorMaximo');

const NO_VALUES = 'Não foi possível calcular o valor. Tente de novo.';

/** Without an amount, that of the charge is used. */
export const getSolicitationValues = cck.post<Omit<Paying, 'valorPagamento'> & Partial<Paying>, SolicitationValues>(
  'v1/solicitacao-pagamento/calculaValoresParaPagamento',
  {
    empty: NO_VALUES,
    read(values) {
      // Customers must not sign without knowing the amount.
      if (!(values.valorFimCalculado > 0)) throw new KovError(NO_VALUES);
      // Whoever chooses nothing pays in the first of these ways, so at once.
      return { ...values, listaParcelamento: sortedBy(values.listaParcelamento, 'quantidadeParcelas') };
    },
  },
);

const NOT_STARTED = 'Não foi possível iniciar o pagamento. Tente de novo.';
/** Without its number, a payment can't be confirmed. */
const starter = having('numeroPagamento', NOT_STARTED);
/** Only its state tells what has become of a payment. */
const ended = {
  ...having('codigoEstadoPagamento'),
  check(payment: PaymentState) {
    const refusal = refusalOf(payment);
    if (refusal) throw refusal;
  },
};

export const postDebitAccountPaymentStarter = cck.post<Paying & { tipoConta: number; numeroVariacaoPoupanca?: string }, Started>(
  'v1/pagamento/iniciarPagamentoDebitoContaKov',
  starter,
);
export const postDebitAccountPaymentConfirmation = cck.post<Started, PaymentState>(
  'v1/pagamento/efetivarPagamentoDebitoContaKov',
  { signed: true, ...ended },
);

/** Most methods need the password in the body. Only debits have it in a header. */
interface Signed {
  senhaConta: string;
}

/** For cards and points. */
export const startPayment = cck.post<Paying, Started>('v1/pagamento/iniciarPagamento', starter);
/** Repeats the whole card, because only the bank knows what tells its own cards apart. */
export const confirmCardPayment = cck.post<
  Started & Signed & CardProof & CardRecord & { quantidadeParcelas: number },
  PaymentState
>('v1/pagamento/efetivarPagamentoCartao', { changes: true, ...ended });
export const confirmPointsPayment = cck.post<Started & Signed, PaymentState>('v1/pagamento/efetivarPagamentoPontos', {
  changes: true,
  ...ended,
});

export interface Financing extends Paying, Signed {
  quantidadeParcelas: number;
  authorizeDebit: true;
  useOverdraft: boolean;
  useDebitLateInstallments: boolean;
  /** Has the same value as `useDebitLateInstallments`. */
  useDebitOfObligationsExpired: boolean;
}

/** Creates the loan contract and pays with it. */
export const postCDCPaymentStarter = cck.post<Financing & { codigoVersaoCanal: string }, PaymentState>(
  'v1/pagamento/iniciarPagamentoCdc',
  { changes: true, ...ended },
);

export const getPixQrCode = cck.post<{ idQrcode: string }, { imagemQrcodePix: string; urlPix: string }>(
  'v1/qrcode/consultarQrcodePix',
  { empty: 'O código Pix não está disponível agora.' },
);
/** The customer's payments of this Pix code, from any institution. */
export const listOwnPixPayments = cck.post<{ idQrcode: string }, Payment[], { listaPagamento?: Payment[] }>(
  'v1/qrcode/listarPagamentosDoPagador',
  {
    empty: 'Não foi possível consultar o pagamento.',
    read: ({ listaPagamento = [] }) => listaPagamento,
  },
);

export const PARTNERSHIP_TYPES = { CREDIT_CARD: 1, CRIPTOCOIN: 2 } as const;
export const PARTNER_CODES = { CRIPTOCOIN: { BITFY: 1 } } as const;

interface Partner {
  codigoTipoParceria: number;
  codigoParceiro: number;
}
type Pdf = { arquivoBase64: string };
/** Returns a PDF in Base64. */
export const getPartnerTerms = cck.post<Partner, string, Pdf>('v1/pagamento/buscarTermosECondicoes', {
  read: ({ arquivoBase64 }) => arquivoBase64,
});
export const getPartnerUrlLink = cck.post<Partner & Paying & { idQrcode: string }, string, { urlParceiro: string }>(
  'v2/solicitacao-pagamento/linkParceiro',
  { empty: NOT_STARTED, read: ({ urlParceiro }) => urlParceiro },
);

export const getBillet = cck.post<{ numeroSolicitacao: number; tipoBoleto: 'PDF' }, Pdf>(
  'v1/solicitacao-pagamento/gerarArquivoBoleto',
  { empty: 'O boleto não está disponível agora.' },
);
