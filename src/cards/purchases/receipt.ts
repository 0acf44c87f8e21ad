import { DateUtil } from '@/core/date';
import { cardNumberOf, type Purchase, type Transaction } from '../invoices/model';
import type { PurchaseReceipt, ReceiptRequest } from './operations';

/** How long a purchase can be disputed. */
export const DISPUTABLE_DAYS = 90;

export const twoDigits = (number: number) => String(number).padStart(2, '0');

/** The date of a purchase with `between` as separator, or "" if the bank hasn't told it. */
export const dayOf = ({ dataDiaTransacao, dataMesTransacao, dataAnoTransacao }: Purchase, between: string) =>
  dataDiaTransacao ? [twoDigits(dataDiaTransacao), twoDigits(dataMesTransacao), dataAnoTransacao].join(between) : '';

/** "03/05/2026 às 09:41", or only the date if the time is unknown. The times of authorisations come without leading zeros. */
export function writeMoment(purchase: Purchase) {
  const [day, time] = [dayOf(purchase, '/'), purchase.horaTransacao];
  return day && time ? `${day} às ${time.padStart(6, '0').replace(/(\d\d)(\d\d).*/, '$1:$2')}` : day;
}

export const prepareTransactionReceiptRequest = (purchase: Purchase): ReceiptRequest => ({
  numeroPlasticoTransacao: cardNumberOf(purchase),
  dataTransacao: dayOf(purchase, ''),
  horaTransacao: purchase.horaTransacao,
  codigoAutorizacaoTransacao: purchase.codigoAprovacaoTransacao,
  codigoTipoTransacao: 2,
  codigoReferenciaTransacao: purchase.codigoModuloProcessador,
});

/**
 * The purchase as the instalment screens need it. It doesn't contain the card's number, because it is passed through routes. The
 * bank finds the instalments by the day on which it posted the purchase, which may be later than that of the receipt.
 */
export const buildPurchaseFromReceipt = (
  request: ReceiptRequest & Pick<Transaction, 'dataMovimentoContaCartao' | 'numeroContaCartao' | 'valorCompraAVistaOriginal'>,
  answer: PurchaseReceipt,
) => ({
  codigoAprovacaoTransacao: request.codigoAutorizacaoTransacao,
  dataMovimentoContaCartao:
    DateUtil.format(request.dataMovimentoContaCartao, 'DD.MM.YYYY') || request.dataTransacao.replace(/(\d\d)(\d\d)/, '$1.$2.'),
  numeroContaCartao: request.numeroContaCartao,
  textoHistoricoTransacao: answer.textoHistoricoTransacao,
  valorTransacao: answer.valorTransacao,
  valorCompraAVistaOriginal: request.valorCompraAVistaOriginal,
});

export type ShownPurchase = ReturnType<typeof buildPurchaseFromReceipt>;
