/*
 * Checks the rules behind charging and receiving: which payment kinds and keys are offered, what
 * blocks a charge, which discounts are valid, what is sent to the bank, and how received payments
 * and slips are shown. The cases call plain functions with small literal inputs and compare the
 * results, so nothing is rendered or requested. Charges are built by one helper that lays
 * overrides on top of a new draft, and two constants hold the terms and the full draft that
 * several tables vary. No case changes these shared values; variants are made by spreading them
 * into new objects.
 */
import { expect, test } from 'vitest';
import { Money } from '@/core/text';
import type { PaymentType } from '../shared/codes';
import { listParamsOf, pressChip } from './charges/filters';
import { formatContact } from './contacts/contact';
import { kindEntries, usableKeys } from './covenant/kinds';
import { discountProblems, rangeText } from './issuing/discount-rules';
import { type ChargeDraft, chargeBody, debtorOf, newCharge } from './issuing/draft';
import { obstacleOf, type Way } from './issuing/kind-rules';
import { afterDiscounts, afterKinds, afterOptions, afterValue } from './issuing/tracking';
import { adjustmentFacts } from './received/received';
import { netOf, totalsOf } from './shared/totals';
import { byDueDate } from './slips/bills';
import { instructionLines } from './slips/instructions/lines';

/**
 * Given only to a kind written exactly "PIX". "PIX!" is cut to the same code but gets no key,
 * which is how a missing key is set up.
 */
const KEY = { pixKeyType: 'E-mail', pixKeyName: 'a@b.br', pixKeyCode: 'a@b.br' };

/** Use "PIX!" for Pix without a key. */
const charge = (kinds: string, more: Partial<ChargeDraft> = {}): ChargeDraft => ({
  ...newCharge(),
  paymentKindsAvailableList: kinds.split(' ').map((kind) => ({
    paymentKindCode: kind.slice(0, 3) as PaymentType,
    title: kind,
    checked: kind !== '',
    pixKey: kind === 'PIX' ? KEY : undefined,
  })),
  ...more,
});

test('"all cards" is listed last as one card, and a numeric key gets its leading zeros back', () => {
  const pix = {
    indicadorChavePagamentoInstantaneoAtiva: true,
    textoDescricaoTipoChavePagamentoInstantaneo: 'CPF',
    codigoChavePagamentoInstantaneo: 191,
  };
  // The Pix fields are spread last so that they override the inactive flag. For the other codes
  // the spread value is false, which adds nothing.
  const entries = kindEntries(
    (['CRT', 'PIX', 'EC3', 'BLT'] as const).map((code) => ({
      codigoTipoPagamento: code,
      nomeTipoPagamento: code,
      indicadorChavePagamentoInstantaneoAtiva: false,
      ...(code === 'PIX' && pix),
    })),
  );
  // EC3 is sent in but doesn't come out as an entry of its own, and CRT moves from first to last.
  expect(entries.map(({ paymentKindCode }) => paymentKindCode)).toEqual(['PIX', 'BLT', 'CRT']);
  // A key sent as a number has lost its zeros: 191 is padded to the 11 digits of a CPF for the
  // code, and punctuated for the name.
  expect(entries[0].pixKey).toMatchObject({ pixKeyName: '000.000.001-91', pixKeyCode: '00000000191' });
});

test('of a payment by card the fee is left out, even if the bank only tells the fee', () => {
  const sale = { valorPagamento: 100, valorTarifaRecebedor: 4.99 };
  // Amounts come in reais and totals in cents: 10,000 - 499 + 1,000 = 10,501. A payment without a
  // fee counts in full here, although its net value is undefined below.
  expect(totalsOf([sale, { valorPagamento: 10 }]).received).toBe(10_501);
  expect([netOf(sale), netOf({ valorPagamento: 10 }), netOf({})]).toEqual([9_501, undefined, undefined]);
});

test('only keys of the current account are offered', () => {
  const key = (text: string, account: number) => ({
    codigoIdentificadorUnicoContaBancoCentralBrasil: text,
    codigoTipoContaTransacaoNegocio: account,
  });
  // The key with account type 2 is dropped. The shown name loses the country code, but the code to
  // be sent keeps it.
  expect(usableKeys([key('a@b.br', 2), key('+5561999990000', 1)])).toEqual([
    { pixKeyType: 'Celular', pixKeyName: '(61) 99999-0000', pixKeyCode: '+5561999990000' },
  ]);
  // The directory gives all random keys the same name, so that it can't tell them apart.
  const random = ['71cdf9ba-c695', '71cdf9ba-c696'].map((text) => ({
    ...key(text, 1),
    nomeEnderecoVirtualPagamento: 'Chave aleatória',
  }));
  expect(usableKeys(random).map(({ pixKeyName }) => pixKeyName)).toEqual(['71cdf9ba-c695', '71cdf9ba-c696']);
});

// An empty text still splits into one entry, but an unchecked one, hence "no kind". Where several
// obstacles apply, the order of the checks decides: "PIX! CRT" without a value reports the key
// first. Zero is fine for Pix alone unless there is a due date. The minimum itself is allowed, so
// 999 fails against 1000 and 1000 passes, and a minimum of 0 doesn't make a slip of 0 valid.
test.each<[string, number, Way, number | undefined, string | undefined]>([
  ['', 500, 'continue', undefined, 'no kind'],
  ['PIX! CRT', 0, 'due date', undefined, 'no pix key'],
  ['PIX', 0, 'continue', undefined, undefined],
  ['PIX', 0, 'due date', undefined, 'no value'],
  ['PIX EC3', 0, 'continue', undefined, 'card without value'],
  ['BLT', 500, 'continue', undefined, 'minimum unknown'],
  ['BLT', 999, 'due date', 1000, 'below minimum'],
  ['BLT', 1000, 'continue', 1000, undefined],
  ['BLT', 0, 'continue', 0, 'no value'],
])('%j for %i cents, by "%s", smallest slip %s: %s', (kinds, chargeValue, way, minimum, obstacle) => {
  expect(obstacleOf(charge(kinds, { chargeValue: Money.fromCents(chargeValue) }), way, Money.fromCents(minimum))).toBe(obstacle);
});

/**
 * Money.cents takes reais while Money.fromCents takes cents, so this charge is 10,000 cents and a
 * discount may reach 9,999.
 */
const TERMS = { chargeValue: Money.cents(100), today: '01/05/2026', dueDate: '20/06/2026' };

// Discounts must strictly fall from row to row. In 1,000, 1,000, 500 the repeated value is out of
// order, but 500 is below its predecessor and passes. Zero counts as missing.
test.each([
  [[9_999], [undefined]],
  [[10_000], ['too high']],
  [
    [5_000, 6_000, 7_000],
    [undefined, 'out of order', 'out of order'],
  ],
  [
    [1_000, 1_000, 500],
    [undefined, 'out of order', undefined],
  ],
  [
    [1_000, 500, 1_000],
    [undefined, undefined, 'out of order'],
  ],
  [
    [1_000, 0],
    [undefined, 'missing'],
  ],
])('discounts of %j', (values, problems) => {
  // The empty dates have problems of their own, which is why only the value problems are compared.
  const rows = values.map((value) => ({ value: Money.fromCents(value), date: '' }));
  expect(discountProblems(rows, TERMS).map(({ value }) => value)).toEqual(problems);
  expect(rangeText(rows, 0, TERMS.chargeValue)).toBe('O valor do desconto deve estar entre R$ 0,01 e R$ 99,99');
});

// Dates must strictly rise, compared as days: 02/06 follows 30/05 though its text sorts first. The
// due date itself is still allowed, while the day before today and the day after the due date are
// outside.
test.each([
  [
    ['30/05/2026', '02/06/2026', '20/06/2026'],
    [undefined, undefined, undefined],
  ],
  [
    ['10/05/2026', '10/05/2026', ''],
    [undefined, 'out of order', 'missing'],
  ],
  [
    ['30/04/2026', '21/06/2026'],
    ['outside', 'outside'],
  ],
])('discounts until %j', (days, problems) => {
  expect(
    discountProblems(
      days.map((date) => ({ date, value: Money.cents(0.01) })),
      TERMS,
    ).map(({ date }) => date),
  ).toEqual(problems);
});

/**
 * Has every option switched on, so that a case can turn one off while its entered data stays in
 * the draft.
 */
const DUE = {
  chargeValue: Money.cents(100),
  hasDueDate: true,
  dueDate: '25/12/2026',
  chargeDeadlineDate: '31/12/2026',
  interestRateAndFeeSelected: true,
  interestRatePercentageValue: 1,
  discountSelected: true,
  discounts: [{ date: '20/12/2026', value: Money.cents(10.5) }],
  payerId: 7,
};

test("what was entered and then turned off isn't sent", () => {
  // The deadline lasts until the final second of its day. The due date is sent year first, but a
  // discount's date stays day first.
  expect(chargeBody(charge('PIX', DUE))).toMatchObject({
    timestampLimiteSolicitacaoPagamento: '2026-12-31 23:59:59',
    dataVencimento: '2026-12-25',
    indicadorPagamentoUnico: true,
    descontos: [{ dataLimiteParaAplicarDesconto: '20/12/2026', valorNominalDesconto: 10.5, valorPercentualDesconto: 0 }],
  });
  // With a due date, unused options are sent as zero and an empty list. Without one, as below, the
  // fields are left undefined, even though payer and discounts are still in the draft.
  expect(chargeBody(charge('PIX', { ...DUE, discountSelected: false, interestRateAndFeeSelected: false }))).toMatchObject({
    percentualJuros: 0,
    descontos: [],
  });
  const simple = chargeBody(charge('PIX', { ...DUE, hasDueDate: false }));
  expect([simple.dataVencimento, simple.descontos, simple.codigoPessoa, simple.indicadorPagamentoUnico]).toEqual([
    undefined,
    undefined,
    undefined,
    false,
  ]);
});

// A contact takes precedence over a due date. A discount that is selected but has no rows is told
// as skipped, which differs from one not selected.
test.each([
  [afterValue, {}, 'receiveSimple noValue'],
  [afterValue, { contactId: 1, chargeValue: Money.cents(0.01) }, 'receiveForContact withValue'],
  [afterKinds, DUE, 'receiveWithExpiration withValue'],
  [afterOptions, DUE, 'receiveWithExpiration withDiscount_withInterestFee'],
  [afterDiscounts, { ...DUE, discounts: [], contactId: 1 }, 'receiveForContact skippedDiscount_withInterestFee'],
  [
    afterDiscounts,
    { ...DUE, discountSelected: false, interestRateAndFeeSelected: false },
    'receiveWithExpiration noDiscount_noInterestFee',
  ],
])('the path to a step %#', (road, draft, told) => {
  // Joining the values makes the order of the returned object's properties part of the
  // expectation.
  expect(Object.values(road(charge('PIX', draft))).join(' ')).toBe(told);
});

test("a contact's latest address is used", () => {
  const at = (sequencialEndereco: number, logradouro: string) => ({
    sequencialEndereco,
    logradouro,
    bairro: 'B',
    municipio: 'M',
    uf: 'SP',
    cep: 1234567,
  });
  // Two addresses share the highest sequence number 3, and the later one in the list wins. A CPF
  // of 0 means there is none, so the CNPJ is used, padded to 14 digits.
  const contact = formatContact({
    codigoPessoa: 1,
    nome: 'MERCADO DA PRAÇA',
    cpf: 0,
    cnpj: 191,
    telefones: { listaTelefones: [{ ddd: 61, numeroTelefone: 999998888 }] },
    enderecos: { listaEnderecos: [at(3, 'earlier'), at(3, 'newest'), at(1, 'oldest')] },
  });
  expect(debtorOf(contact)).toMatchObject({
    nome: 'Mercado da Praça',
    cpfCnpj: '00.000.000/0001-91',
    telefone: '99999-8888',
    endereco: 'newest',
    cep: '01234-567',
  });
  // The bank may leave out the number. It's neither shown nor saved as "undefined".
  const listaTelefones = [{ ddd: 61 }] as { ddd: number; numeroTelefone: number }[];
  // The property must be absent altogether; one present with the value undefined would fail here.
  expect(formatContact({ codigoPessoa: 1, nome: 'ANA', telefones: { listaTelefones } })).not.toHaveProperty('phone');
});

test('several filters can be combined until "Todas" is pressed, and a company is filtered by its CNPJ', () => {
  // Pressing a chip adds it, pressing it again removes it, and "todas" empties the selection.
  expect(pressChip(pressChip([], 'paga'), 'vencida')).toEqual(['paga', 'vencida']);
  expect([pressChip(['paga', 'vencida'], 'todas'), pressChip(['paga'], 'paga')]).toEqual([[], []]);
  const days = { initialCreationDate: '05/03/2026', finalCreationDate: '', initialDueDate: '', finalDueDate: '' };
  expect(listParamsOf(days)).toEqual({ ...days, initialCreationDate: '2026-03-05' });
  // The CPF of 0 is passed over, and the punctuated CNPJ becomes the number 191.
  expect(listParamsOf({ ...days, debtorInfo: { name: 'M', cpf: 0, cnpj: '00.000.000/0001-91' } })).toMatchObject({
    payerCNPJ: 191,
  });
});

test('interest replaces a discount', () => {
  const labels = (payment: object) =>
    adjustmentFacts({ valorDesconto: 0, valorJuros: 0, valorMulta: 0, ...payment }).map(({ label }) => label);
  // The discount of 2 is still in the second payment, but its interest of 1.5 keeps it from being
  // listed.
  expect([labels({ valorDesconto: 2 }), labels({ valorDesconto: 2, valorJuros: 1.5, valorMulta: 1 })]).toEqual([
    ['Desconto'],
    ['Juros', 'Multa'],
  ]);
});

test('slips are sorted by date and not by its text', () => {
  // Sorted as text, 05.01.2026 would come first although it is the latest day.
  const slips = ['05.01.2026', '28.12.2025', '06.12.2025'].map((dataVencimento) => ({ dataVencimento }) as never);
  expect(byDueDate(slips).map(({ dataVencimento }) => dataVencimento)).toEqual(['06.12.2025', '28.12.2025', '05.01.2026']);
});

test('if the due date is later than the day of the fine, that is marked as an error', () => {
  // The fine is the second line, hence the index. The days are counted across the month's end,
  // 31.05 to 03.06 being 3, and a fine on the due date itself already gives a problem.
  const fineOn = (due: string) => instructionLines({ percentualMultaTitulo: 2, dataMultaTitulo: '03.06.2026' }, due)[1];
  expect(fineOn('31.05.2026')).toMatchObject({ text: '2,00% após 3 dia(s)', problem: undefined });
  expect(fineOn('03.06.2026').problem).toBeDefined();
});
