import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import { inPilot } from '@/core/features';
import { capitalizeWithExceptions, isYes, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { earliestFirst } from '@/journeys/amounts/benefits';
import { bankDay } from '@/journeys/source/bankDay';
import { getCurrentDateCobolFormat } from '../../shared/customer';
import { documentDigits, maskDocument } from '../../shared/document';
import { SOMETHING_WRONG } from '../../shared/gateway';
import { isPixCode, NO_PIX_CODE } from '../../shared/key';
import { offeredOperation } from '../../shared/operation';
import { passesPilot } from '../../shared/pilots';
import { pixProfile } from '../../shared/profile';
import { DATES, OPERATION_TYPE, type OperationType, type PaymentOrigin, RequestType } from '../../shared/tables';
import type { ChargeOrigin } from '../confirm/charge';
import { newPayment, type PixCode, type PixDraft } from '../draft';
import { amountsOf } from '../value/cash';
import { type DecodedCode, fetchPaymentRequestInfoV2, fetchPaymentRequestInfoV3 } from './operations';
import { payeeOfKey } from './payee';
import { reservedIn } from './resolveKey';

const queryOf = (qrcode: string, dataPagamentoPretendido: string, naoGerarIdEndToEnd: boolean) => ({
  qrcode,
  pjLogado: KovUser.isPJ(),
  dataPagamentoPretendido,
  naoGerarIdEndToEnd,
});

const read = (query: ReturnType<typeof queryOf>) =>
  fetchPaymentRequestInfoV3({ ...query, dictV2: true, nomeDict: inPilot('PIX_PARAMETRO_NOME_FANTASIA') });

/** Lets the bank decode a scanned or pasted code, because the content can change at any time. */
export async function decodeQrcode(text: string, origin: PaymentOrigin): Promise<PixDraft> {
  if (!isPixCode(text)) throw new KovError(NO_PIX_CODE);
  const answer = await read(queryOf(text, getCurrentDateCobolFormat(), false));
  const { identificadorBacen, codigoIdentificadorFimFim } = answer;
  const reserved = reservedIn(identificadorBacen);
  const payee = payeeOfKey(reserved ? undefined : identificadorBacen, answer);
  if (!payee) throw new KovError(NO_PIX_CODE);
  const operation = offeredOperation(answer.tipoOperacao);
  return newPayment(payee, origin, bankDay(), {
    code: codeOf(text, answer),
    operation,
    ...amountsIn(answer, operation),
    endToEndId: codigoIdentificadorFimFim ?? reserved,
  });
}

/** 0 means that there is none. */
const centsOf = (amount?: number) => Money.cents(amount) || undefined;

/** Only charges with a due date certainly have a final amount. For other codes it may be missing or 0. */
const finalIn = ({ valorFim, valorOriginal }: DecodedCode) => centsOf(valorFim) ?? centsOf(valorOriginal);

function amountsIn(answer: DecodedCode, operation: OperationType) {
  const cash = centsOf(answer.valorSaqueTroco);
  // For a purchase with change, the final amount may or may not include the change.
  const price = operation === OPERATION_TYPE.REQUEST_CHANGE_QR_CODE ? centsOf(answer.valorOriginal) : (finalIn(answer) ?? cash);
  return amountsOf({ operation }, price ?? 0, cash);
}

/** What depends on the day of the payment. */
const priceIn = (answer: DecodedCode) => ({
  price: finalIn(answer),
  fine: centsOf(answer.valorMulta),
  interest: centsOf(answer.valorJuro),
  discount: centsOf(answer.valorDesconto),
  rebate: centsOf(answer.valorAbatimento),
});

/** The price of a charge with a due date depends on the day of the payment. The answer may contain nothing else. */
export async function priceFor(date: string, code: PixCode): Promise<Pick<PixDraft, 'amount' | 'code'>> {
  const { pricingPilot } = pixProfile();
  const find = passesPilot(pricingPilot) ? read : fetchPaymentRequestInfoV2;
  const answer = await find(queryOf(code.text, DateUtil.format(date, DATES.ENGLISH_DATE), true));
  if (answer.valorFim === undefined) throw new KovError(SOMETHING_WRONG);
  return { amount: Money.cents(answer.valorFim), code: { ...code, ...priceIn(answer), token: answer.tokenPgr ?? code.token } };
}

function chargeOf(answer: DecodedCode): ChargeOrigin {
  const { numeroCpfCnpjDevedor: debtor, codigoTipoPessoaDevedor: person, dataCriacao } = answer;
  return {
    idConciliation: answer.codigoConciliacao,
    debtorName: answer.nomeDevedor,
    debtorPersonType: person,
    debtorCpfCnpj: debtor && maskDocument(documentDigits(debtor, person)),
    date: dataCriacao && DateUtil.formatDate(dataCriacao, DATES.CLEAN_BASE_DATE, DATES.DATE),
    userMessage: answer.textoMensagem,
  };
}

function codeOf(text: string, answer: DecodedCode): PixCode {
  const { dataLimitePagamento, informacoesAdicionais = [] } = answer;
  const price = priceIn(answer);
  return {
    text,
    token: answer.tokenPgr,
    type: answer.tipoQrcode,
    // Only charges with a due date have a price that was calculated for a day.
    request: answer.dataUtilizadoCalculo ? RequestType.WITH_DUE_DATE : answer.tipoSolicitacao,
    // An amount in the code is fixed, unless the code says otherwise.
    canChangeAmount: !price.price || isYes(answer.indicadorAlteraValor),
    ...price,
    originalAmount: centsOf(answer.valorOriginal),
    lastDay: dataLimitePagamento && DateUtil.formatDate(dataLimitePagamento, DATES.CLEAN_BASE_DATE, DATES.DATE),
    discounts:
      answer.listaDesconto &&
      earliestFirst(
        answer.listaDesconto.map(({ dataLimite, valorDesconto }) => ({
          date: DateUtil.formatDate(dataLimite, DATES.CLEAN_BASE_DATE, DATES.DATE),
          value: Money.cents(valorDesconto),
        })),
      ),
    charge: chargeOf(answer),
    details: informacoesAdicionais.map(({ codigoInformacaoAdicional, textoInformacaoAdicional = '' }) => ({
      label: capitalizeWithExceptions(codigoInformacaoAdicional),
      value: textoInformacaoAdicional,
    })),
  };
}
