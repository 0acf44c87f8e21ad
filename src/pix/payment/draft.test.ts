/*
 * Checks the life of a payment draft: how it is created or read from another area's parameters,
 * what `decide` keeps or drops when the customer changes something, and how the facts, headings
 * and receipt describe it. Nearly all cases start from the same recipient and vary a few fields,
 * so a difference in the result comes from those fields. `Money.cents` takes reais, while bare
 * numbers in the expectations are cents.
 */
import { expect, it, test } from 'vitest';
import { BUNDLES } from '@/core/bundles';
import { QelParametersPersistenceAS } from '@/core/storage';
import { Money } from '@/core/text';
import { bankDay } from '@/journeys/source/bankDay';
import { AccountOrigin, OPERATION_TYPE, PAYMENT_METHOD, PersonType, RequestType, TYPE_QRCODE } from '../shared/tables';
import { beginIn } from '../shared/testing';
import { originFacts } from './confirm/charge';
import { instalmentSource } from './credit/plans';
import { canBeScheduled, decide, getPaymentType, type Instalments, newPayment, type PixCode, type PixDraft } from './draft';
import { changeFacts, fundsFacts, payeeFacts } from './facts';
import { draftOfParameters } from './parameters/draftOfParameters';
import { parametersOf } from './parameters/parametersOf';
import type { Payee } from './payee/payee';
import { resultFacts } from './result/resultFacts';
import { amountsOf, priceOf } from './value/cash';
import { commentToSend } from './value/comment';
import { headingOf, priceDetails } from './value/contents';
import { isOnlyNamed } from './value/identifier';

const paulo: Payee = {
  name: 'Paulo Menezes',
  document: '30448291789',
  person: PersonType.NATURAL_PERSON,
  key: 'paulo@exemplo.com.br',
};
/**
 * The date is fixed, so cases that need a payment for the current bank day have to pass
 * `bankDay()` themselves.
 */
const payment = (more: Partial<PixDraft> = {}) => newPayment(paulo, 'KEY', '26/12/2026', more);
const code: PixCode = { text: '000201', type: TYPE_QRCODE.STATIC, canChangeAmount: true };

it('only keeps credit for the amount and date that it was offered for', () => {
  const source = { kind: 'cdc', name: 'Parcela Pix' } as const;
  const instalments = {
    financed: Money.cents(50),
    count: 6,
    amount: Money.cents(9),
    monthlyRate: '2,45',
    firstDay: '26/01/2027',
  };
  // Starts on the current bank day, because instalments are only possible for payments that aren't
  // scheduled.
  const onCredit = payment({ date: bankDay(), amount: Money.cents(50), source, instalments });
  // Each row has a choice and what must be left of the credit. A new amount drops the plan but
  // keeps the source, since another plan can be found for it. A later date drops both, because a
  // scheduled payment can't be financed at all. A comment changes neither.
  const choices: [Parameters<typeof decide>[1], Partial<PixDraft>][] = [
    [{ comment: 'Oi' }, { source, instalments }],
    [{ amount: Money.cents(60) }, { source, instalments: undefined }],
    [{ date: bankDay(1) }, { source: undefined, instalments: undefined }],
    [{ source: { kind: 'saldoDisponivel', name: 'Conta corrente' } }, { instalments: undefined }],
  ];
  // The rows all start from `onCredit`, so none builds on the choice before it.
  for (const [choice, kept] of choices) expect(decide(onCredit, choice)).toMatchObject(kept);

  const offer = { cardId: '4412', name: 'Kovara Ouro', ending: 'Final 4412', monthlyRate: '3,99% a.m.', total: Money.cents(52) };
  const card = { ...offer, financed: Money.cents(50) };
  // Card and instalments exclude each other: choosing one clears the details of the other, in both
  // directions. Otherwise a draft could carry the terms of two loans.
  const byCard = decide(onCredit, { source: { kind: 'cartaoCredito', name: 'Cartão de crédito' }, card });
  expect(byCard).toMatchObject({ card, instalments: undefined });
  expect(decide(byCard, { source, instalments })).toMatchObject({ card: undefined, instalments });
});

it('ends a series later if it begins later', () => {
  const repetition = { frequency: 1, count: 3, lastDay: '26/02/2027' } as const;
  // Moving the start by one day, from 26/12 to 27/12, moves the end from 26/02 to 27/02. The count
  // stays at 3, so the series neither gains nor loses a payment.
  expect(decide(payment({ repeats: true, repetition }), { date: '27/12/2026' }).repetition).toEqual({
    ...repetition,
    lastDay: '27/02/2027',
  });
});

it('shows what is known about a charge', () => {
  expect(originFacts({})).toEqual([]);
  expect(originFacts({ userMessage: 'Obrigada' })).toEqual([{ label: 'Mensagem', value: 'Obrigada' }]);
  const labels = (debtorPersonType?: number) => originFacts({ debtorPersonType, debtorCpfCnpj: '1' }).map(({ label }) => label);
  // Just the value 1 is labelled as a person. A missing type falls into the other case and gets
  // the company's label.
  expect([1, 2, undefined].flatMap(labels)).toEqual(['CPF do devedor', 'CNPJ do devedor', 'CNPJ do devedor']);
});

// The recipient keeps the e-mail key in all four rows, and the origin stays 'KEY'. The rows
// therefore also show precedence: a code or an account decides the method even though a key is
// present.
test.each<[string, Partial<PixDraft>, number]>([
  ['a key', {}, PAYMENT_METHOD.DICT_EMAIL],
  ['a code, also of a key', { code }, PAYMENT_METHOD.QR_STATIC],
  ['a charge', { code: { ...code, type: TYPE_QRCODE.DYNAMIC } }, PAYMENT_METHOD.QR_DYNAMIC],
  ['an account', { payee: { ...paulo, account: { branch: '1', number: '2', type: '1' } } }, PAYMENT_METHOD.MANUAL],
])('the instalment services are told that the recipient was identified by %s', (_, named, method) => {
  expect(getPaymentType(payment(named))).toBe(method);
});

it('accepts a payment from another area, and describes the recipient to it in the same format', () => {
  // The other area sends formatted text. The amount 'R$ 1.234,56' has to become 123456 cents, and
  // the document loses its punctuation, while the account number keeps its hyphen.
  const draft = draftOfParameters({
    name: 'Ana',
    cpfCnpj: '000.000.001-91',
    branch: '0318-9',
    account: '77120-4',
    accountType: '2',
    value: 'R$ 1.234,56',
    date: '05/01/2097',
    idPIX: 'E1',
  });
  expect(draft).toMatchObject({ amount: 123_456, date: '05/01/2097', origin: 'MANUAL', endToEndId: 'E1', comment: '' });
  expect(draft.payee).toMatchObject({ document: '00000000191', account: { number: '77120-4', type: '2' } });
  // Writing the draft as parameters and reading it back must give the same recipient, so both
  // directions have to change together.
  expect(draftOfParameters(parametersOf(draft)).payee).toEqual(draft.payee);
  // The document is masked, so its digits aren't known.
  expect(draftOfParameters({ cpfCnpj: '***.482.917-**', bacenIdentifier: 'a@b.com' }).payee.document).toBeUndefined();
});

it("looks up a payment of which only the name is known, unless the server doesn't want that for known recipients", () => {
  // The two identifiers are equal here. The second alone isn't enough, as the next check shows.
  expect(isOnlyNamed({ paymentIdentifier: 'a@b.com', bacenIdentifier: 'a@b.com' })).toBe(true);
  expect(isOnlyNamed({ bacenIdentifier: 'a@b.com' })).toBe(false);
  // The server sends the switch as text, not as a boolean. It only affects payments that also have
  // `bacenIdentifier`; without that, the lookup is still needed, as the last check shows.
  QelParametersPersistenceAS.qelParameters = { PIX_EXTERNAL_PAYMENT: 'false' };
  expect(isOnlyNamed({ paymentIdentifier: 'a@b.com', bacenIdentifier: 'a@b.com' })).toBe(false);
  expect(isOnlyNamed({ paymentIdentifier: 'a@b.com' })).toBe(true);
  // The parameters are shared with the tests that follow, so the switch must not stay set.
  QelParametersPersistenceAS.qelParameters = {};
});

it('distinguishes the price from the change', () => {
  // The draft's amount includes the cash: 5550 cents in total, of which 2000 are handed back,
  // which leaves a price of 3550.
  const purchase = payment({
    operation: OPERATION_TYPE.REQUEST_CHANGE_QR_CODE,
    amount: Money.cents(55.5),
    withdrawal: Money.cents(20),
  });
  expect(priceOf(purchase)).toBe(3550);
  // The opposite direction: the customer enters price and cash separately, and 3550 + 2000 gives
  // the 5550 to be paid. Without cash the price is the whole amount.
  expect(amountsOf(purchase, Money.cents(35.5), Money.cents(20))).toEqual({ amount: 5550, withdrawal: 2000 });
  expect(amountsOf(purchase, Money.cents(35.5))).toEqual({ amount: 3550, withdrawal: undefined });
  // A withdrawal has no price, so the one amount entered, 5000 cents, counts both as the payment
  // and as the cash.
  expect(amountsOf(payment({ operation: OPERATION_TYPE.REQUEST_WITHDRAWAL_QR_CODE }), Money.cents(50))).toEqual({
    amount: 5000,
    withdrawal: 5000,
  });
  expect(changeFacts(purchase).map(({ value }) => value)).toEqual(['R$ 35,50', 'R$ 20,00']);
  expect(canBeScheduled(purchase)).toBe(false);
});

it('only explains surcharges and discounts if they depend on the date', () => {
  // The interest of 0 is deliberate: even with a due date it gets no line, so two labels are
  // expected for three fields.
  const late: PixCode = { ...code, fine: Money.cents(2), interest: 0, discount: Money.cents(0.5) };
  expect(priceDetails(payment({ code: late }))).toEqual([]);
  expect(priceDetails(payment({ code: { ...late, request: RequestType.WITH_DUE_DATE } })).map(({ label }) => label)).toEqual([
    'Multa',
    'Desconto',
  ]);
});

it('describes the payment for the customer', () => {
  // The same `safeMode` gives a subtitle for a key but nothing for a scanned code, so the origin
  // matters too.
  expect(headingOf(payment({ origin: 'READ_QRCODE', safeMode: true }))).toEqual({});
  expect(headingOf(payment({ safeMode: true })).subtitle).toMatch(/^Acompanhe a confirmação/);
  // Where the customer came from outweighs the origin: the same scanned code now gets a title.
  expect(headingOf(payment({ origin: 'READ_QRCODE', comeFrom: 'REQUEST_MONEY_DEPENDENT' })).title).toMatch(/a data/);
  const source = { kind: 'saldoDisponivel', name: 'Conta corrente' } as const;
  // The overdraft comes from the consultation, not from the chosen source, and adds a line of its
  // own below the account.
  const overdrawn = payment({ source, consult: { token: '', endToEndId: '', overdraft: Money.cents(10.5) } });
  expect(fundsFacts(overdrawn, 'Pagar com')).toEqual([
    { label: 'Pagar com', value: 'Conta corrente' },
    { label: 'Cheque especial (suj. a juros)', value: 'R$ 10,50' },
  ]);
  const instalments = { financed: 5000, count: 6, amount: 900, monthlyRate: '2,45', firstDay: '' } as Instalments;
  expect(fundsFacts(payment({ source: instalmentSource, instalments }), '').at(-1)).toEqual({ label: '1ª parcela', value: '—' });
  // The customer sees the total with interest, 5600 cents as R$ 56,00; the financed 5000 don't
  // appear among these facts.
  const card = { financed: 5000, total: 5600, cardId: '1', name: '', ending: 'Final 4821', monthlyRate: '' } as PixDraft['card'];
  expect(fundsFacts(payment({ source: { kind: AccountOrigin.CREDIT_CARD, name: 'Cartão' }, card }), '')).toEqual([
    { label: 'Cartão', value: 'Final 4821' },
    { label: 'Valor total', value: 'R$ 56,00' },
    { label: 'Taxas de juros', value: '—' },
  ]);
  const bank = { ...paulo, bank: 'Banco Aurora' };
  // A refund leaves out the institution even though it is known; the same recipient shows it in an
  // ordinary payment.
  expect(payeeFacts(payment({ payee: bank, origin: 'REFUND' })).map(({ label }) => label)).toEqual(['Chave', 'Documento']);
  expect(payeeFacts(payment({ payee: bank })).map(({ label }) => label)).toEqual(['Chave', 'Documento', 'Instituição']);
});

it('sends a comment without special characters, unless nothing would be left', () => {
  // Accents go, curly quotes become straight and 'ª' becomes 'a'. Removing the emoji must not
  // leave a double space, nor the outer spaces. A comment of just an emoji would end up empty, so
  // it is sent as it was.
  expect([' Pão de açúcar 🎉 “2ª” ', '🎉'].map(commentToSend)).toEqual(['Pao de acucar "2a"', '🎉']);
});

it("describes paying a dependant's request as a transfer, and shows the bank's time", () => {
  const outcome = { endToEndId: 'E1', state: 0, moment: '2026-12-26-09.05.00.000' };
  const paid = payment({ amount: Money.cents(50), source: { kind: 'saldoDisponivel', name: 'Conta Corrente' }, outcome });
  // The current time passed in is noon (month 11 is December), so the expected 09:05 can only come
  // from `moment`. The first four lines are compared; later ones are left open.
  const lines = (draft: PixDraft) =>
    resultFacts(draft, 0, new Date(2026, 11, 26, 12))
      .map(({ label, value }) => `${label} ${value}`)
      .slice(0, 4);
  expect(lines(paid)).toEqual([
    'Valor do pagamento R$ 50,00',
    'Pago com Conta Corrente',
    'Data do pagamento 26/12/2026',
    'Horário 09:05',
  ]);
  // Only `comeFrom` differs from the draft above, and it changes the wording of three lines;
  // amount, date and time stay the same.
  expect(lines({ ...paid, comeFrom: 'REQUEST_MONEY_DEPENDENT' })).toEqual([
    'Valor da transferência R$ 50,00',
    'Transferido da conta corrente',
    'Data da transferência 26/12/2026',
    'Horário 09:05',
  ]);

  const financed = { ...paid, source: { kind: 'cdc', name: 'Parcela Pix' } } as const;
  expect(lines(financed)[0]).toBe('Valor do pagamento R$ 50,00');
  // From here on another area is active, so the check of the usual wording has to come first. In
  // this area a financed payment is called a transfer, but one from the account keeps its name.
  beginIn(BUNDLES.SEGUROS);
  expect([lines(financed)[0], lines(paid)[0]]).toEqual(['Valor da transferência R$ 50,00', 'Valor do pagamento R$ 50,00']);
});
