import type { Navigation } from '@/core/navigation';
import { inReais } from '@/core/text';
import { fact } from '@/journeys/pages/Details';
import { openReceipt } from '@/journeys/receipt/openReceipt';
import { bankDay, type PaymentSource } from '@/journeys/source';
import { maskCPFCNPJ } from '@/pix';
import { PF_CODE_VALUE, PJ_CODE_VALUE } from '../../shared/codes';
import { inOwnWords } from '../../shared/failure';
import { getPaymentReceipt } from '../../shared/operations';
import { getCurrentCovenant } from '../covenant/current';
import { toIso } from '../shared/days';
import { personName } from '../shared/words';
import { postReceiveInfo, postReceiveList, type ReceivedInfo } from './operations';

/** Payments of the current contract during the last `days` days. */
export const loadReceived = inOwnWords(async (days: number) => {
  const { numeroConvenio } = await getCurrentCovenant();
  return postReceiveList({ numeroConvenio, dataInicio: toIso(bankDay(1 - days)), dataFim: toIso(bankDay()) });
});

export const loadReceivedInfo = inOwnWords((numeroPagamento: number) => postReceiveInfo({ numeroPagamento }));

const amountFact = (label: string, value = 0) => fact(label, value > 0 && inReais(value));

/** A payment has either interest or a discount. */
export const adjustmentFacts = ({
  valorJuros = 0,
  valorDesconto,
  valorMulta,
}: Pick<ReceivedInfo, 'valorJuros' | 'valorDesconto' | 'valorMulta'>) => [
  ...(valorJuros > 0 ? amountFact('Juros', valorJuros) : amountFact('Desconto', valorDesconto)),
  ...amountFact('Multa', valorMulta),
];

export interface Payer {
  tipoPessoaPagador: number;
  cpfCnpjPagador: number;
  nomePagador?: string;
}

export function payerOf(info: ReceivedInfo): Payer {
  const { tipoPessoaPagador: kind, numeroIdentificadorPagadorSecretariaReceitaFederal: document, nomePagador } = info;
  // Without the kind of person, only the length of the document tells.
  const isCompany = kind ? Number(kind) === PJ_CODE_VALUE : String(document).length > 11;
  return { tipoPessoaPagador: isCompany ? PJ_CODE_VALUE : PF_CODE_VALUE, cpfCnpjPagador: document, nomePagador };
}

export const payerFacts = ({ tipoPessoaPagador: kind, cpfCnpjPagador: document, nomePagador }: Payer) => [
  ...fact('Pagador', personName(nomePagador)),
  ...fact(kind === PJ_CODE_VALUE ? 'CNPJ' : 'CPF', Boolean(document) && maskCPFCNPJ(kind, document)),
];

/** Opens the receipt of a payment or refund. */
export const showReceipt = (which: Parameters<typeof getPaymentReceipt>[0], navigation: Navigation) =>
  void openReceipt(async () => {
    // Without the refund's number, this would be the receipt of the payment.
    if ('numeroDevolucao' in which && !which.numeroDevolucao) return '';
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
  source: PaymentSource;
}
