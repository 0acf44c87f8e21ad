import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { foldText } from '@/design-system/search/matchesText';
import { newIn } from '@/journeys/order/newIn';
import { bankDay } from '@/journeys/source/bankDay';
import { DATES } from '../../shared/tables';
import { isForCash } from '../charge';
import { createdIn } from '../codeOfCharge';
import { createdAt, idOf } from '../list/records';
import {
  type CreatedCharge,
  changeDynamicPixRequest,
  createPixDynamicRequest,
  createPixDynamicRequestV2,
  createPixPaymentRequest,
  createPixPaymentRequestV2,
  getTransactionsRequests,
} from '../operations';
import { cashBody, changeBody, createPixRequestv1, nameOf, termsOf } from './bodies';
import type { PixRequestParams } from './draft';

/** Creates or changes the charge, with the simplest operation that supports all of its data. */
export async function sendCharge(draft: PixRequestParams): Promise<CreatedCharge> {
  const pj = KovUser.isPJ();
  const { originalTransaction: original } = draft;
  if (isForCash(draft)) {
    const body = cashBody(draft, pj);
    return 'valorRetirada' in body ? createPixDynamicRequestV2(body) : createPixPaymentRequestV2(body);
  }
  if (original) {
    await changeDynamicPixRequest(changeBody(draft, original, pj));
    // The code only contains the charge's address, so it stays the same.
    return { idSolicitacao: original.id, qrcode: original.qrcode, imagemQrcode: original.qrcodeImage };
  }
  const [body, terms] = [createPixRequestv1(draft, pj), termsOf(draft)];
  return terms ? createPixDynamicRequest({ ...body, ...terms }) : createPixPaymentRequest(body);
}

/** Enough to contain a charge that has just been created, even if colleagues create others. */
const LATEST = 10;

/** For the order that creates a charge: finds it if the answer gets lost. */
export const newChargeIn = (draft: PixRequestParams) =>
  newIn(
    () => getTransactionsRequests({ quantidadeLancamento: LATEST }),
    idOf,
    (charge) =>
      // If others were archived meanwhile, older ones take their place.
      createdAt(charge, DATES.DATE) === bankDay() &&
      foldText(charge.textoDescricaoSolicitacao) === foldText(nameOf(draft)) &&
      // In the list, change is a part of the amount. If the payer chooses the amount, the bank may leave it out.
      Money.cents(charge.valorSolicitacaoPagamento ?? 0) === Money.sum([draft.value, draft.changeValue ?? 0]) &&
      [charge.codigoIdentificadorSolicitacaoBancoCentralBrasil, ''].includes(draft.conciliationCode),
    createdIn,
  );
