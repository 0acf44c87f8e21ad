/*
 * Checks the rules for dates, benefits and expiry, and the bodies built for the bank. The charges
 * come from the helpers in `../testing`, and each test overrides just the fields it is about.
 */
import { expect, it, test } from 'vitest';
import { Money } from '@/core/text';
import { bankDay } from '@/journeys/source/bankDay';
import { endOfNew } from '../facts';
import { aCharge, dueIn, owedBy } from '../testing';
import { cashBody, changeBody, createPixRequestv1, termsOf } from './bodies';
import { benefitsProblem, defineMultiPayment, expiryProblem } from './draft';
import { dueDateProblem, payableLate } from './due-date';

// The last day must be later than the due date: 01/02/2027 passes after 31/01/2027, the same day
// doesn't. Forbidding late payment clears the date, so nothing is left to compare.
it('only allows late payment after the due date', () => {
  const due = { ...dueIn(0), expirationDate: '31/01/2027' };
  const late = payableLate(due, true);
  expect(late).toMatchObject({ terminationDate: '01/02/2027', canPayAfterExpiration: true });
  expect(dueDateProblem(late)).toBeUndefined();
  expect(dueDateProblem({ ...late, terminationDate: due.expirationDate })).toContain('maior que a data de expiração');
  expect(dueDateProblem(payableLate(late, false))).toBeUndefined();
});

// Amounts are in cents. Discounts aren't added up: 6000 and 5000 with a rebate of 3999 pass,
// because the largest leaves 1 cent of 10,000. With 6000 and 4000 nothing is left. If both rules
// are broken, as in the third row, the order is reported.
test.each([
  [[1000, 1000, 500], 0, 10_000, undefined],
  [[500, 1000], 0, 10_000, 'ordem decrescente'],
  [[1000, 500, 600], 9900, 10_000, 'ordem decrescente'],
  [[6000], 4000, 10_000, 'menores que o valor'],
  [[6000, 5000], 3999, 10_000, undefined],
  [[], 0, 0, 'menores que o valor'],
])('discounts %j and a rebate of %i on %i: %s', (values, dejectionValue, value, problem) => {
  const discounts = values.map((each) => ({ value: Money.fromCents(each), date: '' }));
  const amounts = { value: Money.fromCents(value), dejectionValue: Money.fromCents(dejectionValue) };
  const found = benefitsProblem(aCharge({ ...amounts, discounts }));
  expect(found).toEqual(problem && expect.stringContaining(problem));
});

/**
 * Midnight makes the result independent of the time of day: today's has always been reached,
 * tomorrow's never.
 */
const expiring = (days: number) => ({
  expiry: { userExpirationDate: bankDay(days), userExpirationTime: '00:00' },
});

it('refuses an expiry date in the past, and calculates when a charge ends', () => {
  expect(expiryProblem(aCharge(expiring(0)))).toContain('já passou');
  expect(expiryProblem(aCharge(expiring(1)))).toBeUndefined();
  // Without any terms a charge ends on the next bank day. With a due date it ends on that day, or
  // on the last day for late payment if there is one.
  expect([{}, expiring(5), { due: dueIn(3) }, { due: dueIn(3, 9) }].map((terms) => endOfNew(aCharge(terms)))).toEqual([
    bankDay(1),
    `${bankDay(5)} • 00:00`,
    bankDay(3),
    bankDay(9),
  ]);
});

it("creates the basic body, and for a change adds the original's code", () => {
  const common = {
    pj: false,
    textoDescricaoCobranca: 'Pix',
    codigoDictCliente: 'marina@exemplo.com.br',
    sistemaResponsavelCobranca: 'QEL',
  };
  expect(createPixRequestv1(aCharge({ value: 0, isSinglePayment: false }), false)).toEqual({
    ...common,
    valorOriginal: 0,
    idConciliacaoRecebedor: '',
    aceitaVariosPagamentos: true,
    pjDevedor: false,
    cpfCnpjDevedor: 0,
  });
  // The 14 digits make the payer a company. The changed body takes its code from the original and
  // leaves out `aceitaVariosPagamentos`.
  const changed = aCharge({ value: Money.cents(1234.56), ...owedBy('11.222.333/0001-81') });
  expect(changeBody(changed, aCharge({ conciliationCode: 'PEDIDO7' }), false)).toEqual({
    ...common,
    valorOriginal: 1234.56,
    idConciliacaoRecebedor: 'PEDIDO7',
    pjDevedor: true,
    cpfCnpjDevedor: 11222333000181,
    estado: 'ATIVA',
  });
});

it("needs additional fields for an amount that can be changed, and sends no interest if late payment isn't possible", () => {
  // The payer's document alone needs no terms, as it is already in the basic body.
  expect(termsOf(aCharge(owedBy('304.482.917-89')))).toBeUndefined();
  // `toEqual` ignores the `timestampExpiracao` that is present but undefined.
  expect(termsOf(aCharge({ canChangeRequestValue: true }))).toEqual({ indicadorAlteraValor: 'S' });
  const expiry = { userExpirationDate: '20/05/2026', userExpirationTime: '12:00' };
  // The expiry is needed here, since without it neither false nor undefined would produce any
  // terms.
  const [told, untold] = [false, undefined].map((canChangeRequestValue) => termsOf(aCharge({ expiry, canChangeRequestValue })));
  expect([told?.indicadorAlteraValor, untold?.indicadorAlteraValor]).toEqual(['N', undefined]);
  expect(termsOf(aCharge({ due: dueIn(3) }))).not.toHaveProperty('percentualJuro');
});

test.each([
  ['REQUEST_CHANGE_QR_CODE', 3550, { isDynamic: true, isMulti: false }],
  ['REQUEST_WITHDRAWAL_QR_CODE', 1000, { isDynamic: true, isMulti: true }],
  ['REQUEST_WITHDRAWAL_QR_CODE', 0, { isDynamic: false, isMulti: true }],
] as const)('%s of %i is %j', (type, value, { isDynamic, isMulti }) => {
  // `prazoExpiracao` exists only in the dynamic body, so its presence tells the two apart.
  expect('prazoExpiracao' in cashBody(aCharge({ type, value: Money.fromCents(value) }), true)).toBe(isDynamic);
  // Passes the opposite of the expected result as the choice, which proves that it is ignored for
  // cash.
  expect(defineMultiPayment({ type }, !isMulti)).toBe(isMulti);
});
