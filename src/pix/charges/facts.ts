/*
 * Turns a charge into the texts of its detail pages: facts about amount, dates and payer, the
 * large total, the end of validity and the state tag. The list rows reuse showValue, stateTag and
 * countPayments, so both places word things alike. Amounts are in cents, and a value of 0 means
 * that the payer chooses. Where a value doesn't apply, `fact` receives false or something empty
 * instead of a text.
 */
import { type Cents, countOf, isCnpj, Money, writeMoney } from '@/core/text';
import { writePercent } from '@/journeys/amounts/writePercent';
import type { Detail } from '@/journeys/pages/Details';
import { fact } from '@/journeys/pages/Details';
import { bankDay } from '@/journeys/source/bankDay';
import { describeKey } from '../shared/key';
import { isChange, isForCash, isWithdrawal, kindName, type Payer, type PixCharge } from './charge';
import { CHARGE_STATE } from './operations';

// The details of a charge, used before and after it has been created.

export const showValue = (cents: Cents) => (cents === 0 ? 'Valor livre' : writeMoney(cents));

function amountFacts(charge: PixCharge): Detail[] {
  const { value, changeValue, canChangeRequestValue } = charge;
  if (isChange(charge)) {
    // A changeValue of 0 is treated like a missing one: the payer chooses the change.
    return [...fact('Compra', writeMoney(value)), ...fact('Troco', changeValue ? writeMoney(changeValue) : 'Quem paga escolhe')];
  }
  // The amount itself is left to writeTotal, so this row only tells what the payer may do. A value
  // of 5000 that can be changed gives "Quem paga pode alterar", 0 gives "Quem paga escolhe", and a
  // fixed 5000 passes false.
  return fact(isWithdrawal(charge) ? 'Valor do saque' : 'Valor', (canChangeRequestValue || value === 0) && payersSay(value));
}
const payersSay = (value: Cents) => (value > 0 ? 'Quem paga pode alterar' : 'Quem paga escolhe');

/** The total that is displayed large. */
export const writeTotal = ({ value, changeValue = 0 }: PixCharge) => showValue(Money.sum([value, changeValue]));

/**
 * A name that consists of spaces counts as none. A cash code is then called after its kind, while
 * other charges yield false.
 */
export const purposeOf = (charge: PixCharge) => charge.name.trim() || (isForCash(charge) && kindName(charge));

export const chargeFacts = (charge: PixCharge): Detail[] => [
  ...amountFacts(charge),
  ...fact('Receber na chave', describeKey(charge.key)),
  ...fact('Pagamentos', charge.isSinglePayment ? 'Somente um' : 'Vários'),
  ...fact('Identificação', charge.conciliationCode),
];

export function dueFacts({ due, dejectionValue }: PixCharge): Detail[] {
  if (!due) return [];
  const { expirationDate, terminationDate, taxValue, fineValue } = due;
  // Interest and fine only matter if the charge can be paid late, so both depend on
  // terminationDate.
  return [
    ...fact('Vencimento', expirationDate),
    ...fact('Pode ser pago até', terminationDate),
    ...fact('Juros (a.m.)', terminationDate && taxValue > 0 && writePercent(taxValue)),
    ...fact('Multa', terminationDate && fineValue > 0 && writePercent(fineValue)),
    ...fact('Abatimento', dejectionValue > 0 && writeMoney(dejectionValue)),
  ];
}

export function payerFacts(payer: Payer): Detail[] {
  const { payerIdentifier, payerEmail, payerCep, payerAddress, payerComplement, payerCity, payerUF } = payer;
  // Empty parts are dropped before joining, so a city without a state isn't followed by a dash.
  const joined = (parts: string[], by: string) => parts.filter(Boolean).join(by);
  return [
    ...fact(isCnpj(payerIdentifier) ? 'CNPJ' : 'CPF', payerIdentifier),
    ...fact('E-mail', payerEmail),
    ...fact('Endereço', joined([payerAddress, payerComplement], ', ')),
    ...fact('Cidade', joined([payerCity, payerUF], ' - ')),
    ...fact('CEP', payerCep),
  ];
}

/** When the code expires, if the charge says so. */
export function ownEnd({ due, expiry }: PixCharge): string | undefined {
  // The last day for paying wins. If late payment is excluded, it is null and the due date itself
  // is the end.
  if (due) return due.terminationDate ?? due.expirationDate;
  return expiry && `${expiry.userExpirationDate} • ${expiry.userExpirationTime}`;
}

/** For a charge that is created today. A code for withdrawals without an amount never expires. */
export function endOfNew(charge: PixCharge): string {
  // Has to come first, because the fallback below would give such a code an end.
  if (isForCash(charge) && charge.value === 0) return 'Não expira';
  return ownEnd(charge) ?? bankDay(1);
}

const states: Record<string, { label: string; type: 'success' | 'archived' | 'status' } | undefined> = {
  [CHARGE_STATE.ACTIVE]: { label: 'Ativa', type: 'status' },
  [CHARGE_STATE.PAID]: { label: 'Paga', type: 'success' },
  [CHARGE_STATE.EXPIRED]: { label: 'Expirada', type: 'archived' },
  [CHARGE_STATE.DECLINED]: { label: 'Recusada', type: 'archived' },
  [CHARGE_STATE.ARCHIVED]: { label: 'Arquivada', type: 'archived' },
};

/** Nobody can pay the code of a charge that has been paid, declined or archived, or has expired. */
export const isActive = ({ status }: { status: string }) => status === CHARGE_STATE.ACTIVE;

/** Properties for a `Tag`. Undefined for a state that we don't know. */
export const stateTag = (status = '') => states[status];

export const countPayments = (count: number) => (count === 0 ? 'Sem pagamento' : countOf(count, 'pagamento'));
