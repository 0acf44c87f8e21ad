/*
 * Holds what the screens for received payments share: loading them, turning payer and adjustments
 * into facts, opening receipts and the params of the refund screens. The loaders translate plain
 * arguments into the requests of the operations module, and payerOf reduces a full answer to the
 * fields that payerFacts needs.
 */
import { DateUtil } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { capitalizeWithExceptions, inReais } from '@/core/text';
import { fact } from '@/journeys/pages/Details';
import { receiptForResult } from '@/journeys/receipt/openReceipt';
import { bankDay, type PaymentSource } from '@/journeys/source';
import { maskCPFCNPJ } from '@/pix';
import { PJ_CODE_VALUE } from '../../shared/codes';
import { getPaymentReceipt } from '../../shared/operations';
import { getCurrentCovenant } from '../covenant/current';
import { postReceiveInfo, postReceiveList, type ReceivedInfo } from './operations';

/** Payments of the current contract during the last `days` days. */
export const loadReceived = async (days: number) => {
  // The contract has to be known first, as its number is part of the request. Both ends of the
  // period count: for 30 days it starts at bankDay(-29) and ends today, not 31 days in all.
  const { numeroConvenio } = await getCurrentCovenant();
  return postReceiveList({
    numeroConvenio,
    dataInicio: DateUtil.format(bankDay(1 - days), 'YYYY-MM-DD'),
    dataFim: DateUtil.format(bankDay(), 'YYYY-MM-DD'),
  });
};

export const loadReceivedInfo = (numeroPagamento: number) => postReceiveInfo({ numeroPagamento });

/**
 * A value that is not above zero is passed on as false instead of being formatted as R$ 0,00.
 */
const amountFact = (label: string, value: number) => fact(label, value > 0 && inReais(value));

/** A payment has either interest or a discount. */
export const adjustmentFacts = ({
  valorJuros,
  valorDesconto,
  valorMulta,
}: Pick<ReceivedInfo, 'valorJuros' | 'valorDesconto' | 'valorMulta'>) => [
  ...(valorJuros > 0 ? amountFact('Juros', valorJuros) : amountFact('Desconto', valorDesconto)),
  ...amountFact('Multa', valorMulta),
];

/**
 * Shorter names for the payer's fields, which also travel as route params to the list of refunds.
 */
export interface Payer {
  tipoPessoaPagador: number;
  cpfCnpjPagador: number;
  nomePagador?: string;
}

export function payerOf(info: ReceivedInfo): Payer {
  const { tipoPessoaPagador, numeroIdentificadorPagadorSecretariaReceitaFederal: cpfCnpjPagador, nomePagador } = info;
  return { tipoPessoaPagador, cpfCnpjPagador, nomePagador };
}

/**
 * The code of the payer's type decides both the label and the mask. A document of 0 is not masked
 * but passed on as false.
 */
export const payerFacts = ({ tipoPessoaPagador: kind, cpfCnpjPagador: document, nomePagador }: Payer) => [
  ...fact('Pagador', capitalizeWithExceptions(nomePagador)),
  ...fact(kind === PJ_CODE_VALUE ? 'CNPJ' : 'CPF', Boolean(document) && maskCPFCNPJ(kind, document)),
];

/** Of a payment or refund. */
export const receiptOfPayment = (which: Parameters<typeof getPaymentReceipt>[0], navigation: Navigation) =>
  receiptForResult(async () => {
    // The request is made inside the callback given to receiptForResult, which expects the names
    // text and token.
    const { comprovante: text, tokenPgr: token } = await getPaymentReceipt(which);
    return { text, token };
  }, navigation);

export interface DevolutionParams {
  receiveDetailInfo: ReceivedInfo;
  paymentNumber: number;
  /** Whether the payer is a company. */
  isPJ: boolean;
}

export interface DevolutionSummaryParams extends DevolutionParams {
  /** In reais. */
  devolutionValue: number;
  /** Name of the account that pays. */
  accountType: string;
  /**
   * Kept whole beside its name, because the confirmation needs its variation to say which savings
   * account pays.
   */
  source: PaymentSource;
}
