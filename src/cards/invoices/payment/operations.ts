import { type Effect, gateway, having, service } from '@/core/request';
import type { EntradaValidacaoSenha6 } from '../../credential/operations';
import type { BillKey } from '../model';

const mbp = gateway('mbp');

/** What is to be paid on a later day hasn't been carried out either, so the result screen reads the answer. */
const payment = { changes: true, check() {} };

export const requestBillPaymentDebitAccount = service('ServicoCentralCartoes').post<
  BillKey & {
    /** "1234,56" */
    valor: string;
    /** "DD/MM/YYYY" */
    dataPagamento: string;
    senhaConta: string;
  },
  { centralCartoesV2?: Effect }
>('pagarFaturaDebitoConta', payment);

export interface TextReceipt {
  text?: ({ texto?: string } | undefined)[];
}

/** The newer payment request, with the six-digit password. */
export const requestAccountDebitPayment = mbp.post<
  {
    numeroCartao: string;
    contaCartao: number;
    /** "DD-MM-YYYY" */
    dataAgendamentoPagamento: string;
    /** In reais. */
    valor: number;
    senhaConta: string;
    /** Only if an open invoice is paid early, so that the bank doesn't take it for the one that has closed. */
    numeroSequencialFaturamento?: number;
  },
  TextReceipt & Effect
>('v1/fatura/pagamento/debito-conta', payment);

export const requestBillet = mbp.get<
  { numeroContaCartao: number; numeroSequencialFaturamento: number },
  { linhaDigitavel: string }
>('v1/fatura/boleto', { empty: 'O boleto está indisponível no momento.' });

/** Amounts are in reais. */
export interface Proposal {
  quantidadeParcelas: number;
  valorParcela: number;
  valorFinanciado: number;
  valorTotal: number;
  percentualCetAnual: number;
}

export const requestInstallmentProposals = mbp.get<
  { numeroContaCartao: number },
  { listaTabelaProposta?: Proposal[]; percentualTaxaJurosAtualizacaoMonetaria?: number }
>('v1/fatura/parcelamento/propostas', { empty: 'O parcelamento está indisponível no momento.' });

/** Repeats the whole proposal, so that the contract has the terms that the customer has read. */
export const requestInvoiceInstallment = mbp.post<
  BillKey & Proposal & { entradaValidacaoSenha6: EntradaValidacaoSenha6 },
  Effect
>('v1/fatura/parcelamento', { changes: true, ...having('indicadorEfetivacaoTransacao') });

export const requestCardsBillBarcode = service('ServicoCentralCartoes').post<
  { numeroContaCartao: string },
  string,
  { centralCartoesV2?: { linhaDigitavel?: string } }
>('linhaDigitavelFatura', { read: ({ centralCartoesV2 }) => centralCartoesV2?.linhaDigitavel ?? '' });
