import { type Cents, Money, writeMoney } from '@/core/text';
import { ask, tell } from '@/journeys/asking/ask';
import { type Funds, mostOf } from '@/journeys/balances';
import { OPERATION_TYPE } from '../../shared/tables';
import type { PixDraft } from '../draft';

const { REQUEST_CHANGE_QR_CODE, REQUEST_WITHDRAWAL_QR_CODE } = OPERATION_TYPE;

/** The customer pays more than the purchase, and gets the difference in cash. */
export const hasChange = ({ operation }: PixDraft) => operation === REQUEST_CHANGE_QR_CODE;

export const isWithdrawal = ({ operation }: PixDraft) => operation === REQUEST_WITHDRAWAL_QR_CODE;

/** With a code there is no question for the amount, so the title has to mention the cash. */
export const cashHeading = (draft: PixDraft) => (hasChange(draft) ? 'Pix Troco' : isWithdrawal(draft) ? 'Pix Saque' : undefined);

/** The amount without the change. */
export const priceOf = (draft: PixDraft) => Money.minus(draft.amount, hasChange(draft) ? (draft.withdrawal ?? 0) : 0);

/** The total amount, and the part of it that is paid out in cash. */
export function amountsOf(
  { operation }: Pick<PixDraft, 'operation'>,
  price: Cents,
  change: Cents = 0,
): Pick<PixDraft, 'amount' | 'withdrawal'> {
  if (operation === REQUEST_CHANGE_QR_CODE) return { amount: Money.sum([price, change]), withdrawal: change || undefined };
  return { amount: price, withdrawal: operation === REQUEST_WITHDRAWAL_QR_CODE ? price : undefined };
}

/** What happens if the customer's own money isn't enough. */
function shortageText(amount: Cents, funds: Funds): string {
  const isLent = amount <= (mostOf(funds) ?? amount);
  const rest = isLent ? 'O que faltar sai do limite da conta, com juros.' : 'O banco pode recusar este Pix.';
  return `São ${writeMoney(amount)}, e o seu dinheiro cobre ${writeMoney(funds.own)}. ${rest}`;
}

/** Asks the customer to confirm a missing change, or an amount above their own money. */
export async function agreesToCash({ operation, amount, withdrawal, source }: PixDraft) {
  const isChange = operation === REQUEST_CHANGE_QR_CODE;
  if (operation === REQUEST_WITHDRAWAL_QR_CODE && !withdrawal) {
    const text = 'Informe quanto você vai receber em dinheiro.';
    tell({ title: 'Falta o valor do saque', text });
    return false;
  }
  if (isChange && !withdrawal) {
    return ask({
      title: 'Pagar sem troco?',
      text: `Você vai pagar só a compra, de ${writeMoney(amount)}.`,
      yes: 'Pagar sem troco',
      no: 'Informar o troco',
    });
  }
  if (!withdrawal || !source?.funds || amount <= source.funds.own) return true;
  return ask({
    title: 'Este valor passa do seu saldo',
    text: shortageText(amount, source.funds),
    yes: 'CONTINUAR',
    no: 'Mudar o valor',
  });
}
