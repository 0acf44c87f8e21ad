/*
 * Checks reading, rounding and writing of amounts, documents, phone numbers and words, mostly with
 * tables of inputs and expected outputs. Nearly everything is imported from the folder's index, so
 * its exports are tested too. The tests share no data, so they can run in any order.
 */
import { describe, expect, it } from 'vitest';
import {
  capitalizeWithExceptions,
  capitalizeWords,
  centsToDecimal,
  countOf,
  formatCnpj,
  formatCpf,
  formatDocument,
  formatPhone,
  hideCardNumber,
  inReais,
  isJson,
  isValidCnpj,
  isValidCpf,
  Money,
  markGaps,
  ObjectUtil,
  OWN_BANK,
  readAmount,
  StringUtil,
  splitPhone,
  withCheckDigit,
  withoutCheckDigit,
  withoutSpecialChars,
  writeDecimal,
  writeMoney,
  writeMonths,
} from '.';
import { replaceEvery } from './characters';

const table = <I, O>(name: string, work: (input: I) => O, cases: [I, O][]) =>
  it.each(cases)(`${name} %j → %j`, (input, output) => {
    // `toEqual` tells 0 from -0, so the row "-0,00" of `readAmount` also requires that no minus
    // zero comes out.
    expect(work(input)).toEqual(output);
  });

describe('amounts', () => {
  // `table` passes one argument, so two decimals apply. 1.005 has to round as it is written, not
  // as its slightly smaller binary value, and -0.001 has to lose its sign. JavaScript writes
  // 0.0000001 and 1e21 with an exponent, which must be understood as well.
  table('writes', writeDecimal, [
    [1234.5, '1.234,50'],
    ['1234.567', '1.234,57'],
    ['R$ 1.234,56', '1.234,56'],
    ['1.234.567', '1.234.567,00'],
    [-1234.5, '-1.234,50'],
    ['- R$ 10,00', '-10,00'],
    [1.005, '1,01'],
    [999.995, '1.000,00'],
    [-0.001, '0,00'],
    [0.0000001, '0,00'],
    [123456789012345.67, '123.456.789.012.345,67'],
    [1e21, '1.000.000.000.000.000.000.000,00'],
    ['', '0,00'],
    [Number.NaN, '—'],
    [undefined as any, '—'],
    ['abc', '—'],
  ]);

  it('can have other numbers of decimals, but at least one', () => {
    expect(writeDecimal(1234567.891)).toBe('1.234.567,89');
    expect(writeDecimal('0.12345', 4)).toBe('0,1235');
    // At least one decimal is kept: 5.25 is scaled to 52.5 tenths, rounded to 53 and written
    // "5,3".
    expect(writeDecimal(5.25, 0)).toBe('5,3');
    expect(writeDecimal('0', 4)).toBe('0,00');
    expect(StringUtil.formatStringToPtBrLocaleValue(undefined)).toBe('0,00');
    expect(inReais(-1234.5)).toBe('− R$ 1.234,50');
    expect(writeMoney(Money.of('US$ 1.234,50', 'US$'))).toBe('US$ 1.234,50');
    expect(Money.ifInReais(Money.of(5, 'US$'))).toBeUndefined();
  });

  // A single dot before three digits separates thousands, so "1.250" is 1250, but "0.125" stays a
  // fraction. Unlike `Money.cents`, which leaves a missing amount undefined, this gives 0 for
  // whatever it can't read. The row with `inReais` makes sure that the minus sign written for
  // customers can be read back.
  table('reads', readAmount, [
    ['R$ 1.234,56', 1234.56],
    ['R$\u00a01.234,56-', -1234.56],
    [inReais(-1234.56), -1234.56],
    ['1.250', 1250],
    ['1.25', 1.25],
    ['0.125', 0.125],
    ['1.234.567', 1234567],
    [',5', 0.5],
    [1.25, 1.25],
    ['1.2,3,4', 0],
    ['1,234.56', 0],
    ['12.03.2024', 0],
    ['-0,00', 0],
    ['12 34', 0],
    ['', 0],
    [null as any, 0],
  ]);

  it('are multiplied and divided exactly', () => {
    const amount = Money.cents(1.15);
    // The amount is 115 cents. Half of it is 57.5, so 58 by default and 57 with 'down'.
    expect([Money.times(amount, 50), Money.times(amount, 0.5), Money.times(amount, 0.5, 'down')]).toEqual([5750, 58, 57]);
    // 'up' leaves an exact result alone: (1100 + 10) / 11 is 100 in whole numbers. Half of -5
    // cents is -2.5, rounded away from zero to -3.
    expect([Money.share(Money.cents(11), 11, 'up'), Money.share(Money.cents(-0.05), 2)]).toEqual([100, -3]);
    expect(Money.split(Money.cents(1), [1, 1, 1])).toEqual([34, 33, 33]);
  });

  it('that the bank has not sent never look like zero', () => {
    const missing: number = undefined as any;
    const amounts = [Money.cents(1), Money.cents(missing)];
    const unknown = [
      amounts[1],
      Money.sum(amounts),
      Money.minus(amounts[0], amounts[1]),
      Money.max(...amounts),
      Money.times(amounts[1], 2),
    ];
    expect([...unknown.map((cents) => writeMoney(cents)), inReais(missing), inReais('')]).toEqual(Array(7).fill('—'));
    // The last text contains a readable amount, but its words make it count as missing. Otherwise
    // a starting price would pass for the price.
    const words = ['Indisponível', 'Sob consulta', 'A partir de R$ 10,00'];
    expect(words.map((text) => writeMoney(Money.cents(text)))).toEqual(['—', '—', '—']);
    expect(Money.reais(amounts[1])).toBeUndefined();
    expect(writeMoney(Money.of(missing, 'US$'))).toBe('—');
  });

  it('are counted in whole cents', () => {
    expect(Money.cents(0.1) + Money.cents(0.2)).toBe(Money.cents('0,30'));
    expect(Money.cents(1.005)).toBe(101);
    expect(Money.cents(-1.005)).toBe(-101);
    // In cents this is 9007199254740991, the largest integer up to which a JavaScript number
    // counts exactly.
    expect(Money.format(Money.cents('90.071.992.547.409,91'))).toBe('90.071.992.547.409,91');
    expect(Money.format(Money.cents(-0.05))).toBe('-0,05');
    expect(Money.decimal(Money.cents(1234.5))).toBe('1234.50');
    expect(centsToDecimal('00123')).toBe('1.23');
    expect(centsToDecimal('')).toBe('0.00');
  });
});

describe('documents and numbers', () => {
  table('CPF', formatCpf, [
    ['52998224725', '529.982.247-25'],
    [191, '000.000.001-91'],
    ['000.000.001-91', '000.000.001-91'],
    ['***982247**', '***.982.247-**'],
    ['', ''],
  ]);
  table('CPF or CNPJ', formatDocument, [
    ['52998224725', '529.982.247-25'],
    ['11.222.333/0001-81', '11.222.333/0001-81'],
    [11222333000181, '11.222.333/0001-81'],
    ['***982247**', '***.982.247-**'],
  ]);
  // For 529982247 the weighted sum is 295, which leaves 9 when divided by 11, so the first check
  // digit is 2. With it the sum is 347, the remainder 6 and the second digit 5. Eleven ones would
  // pass this calculation and need a rule of their own. "191" fails because only `formatCpf` fills
  // up zeros.
  table('valid CPF', isValidCpf, [
    ['529.982.247-25', true],
    ['00000000191', true],
    ['52998224726', false],
    ['11111111111', false],
    ['191', false],
    ['', false],
  ]);
  table('valid CNPJ', isValidCnpj, [
    ['11.222.333/0001-81', true],
    ['11222333000191', false],
    ['00000000000000', false],
  ]);
  // In "55999998888", 55 is the area code: taken as the country code, it would leave too few
  // digits. The 0800 number doesn't match because an area code can't contain a zero.
  table('phone', formatPhone, [
    ['61999998888', '(61) 99999-8888'],
    ['6133334444', '(61) 3333-4444'],
    ['+55 (61) 99999-8888', '(61) 99999-8888'],
    ['55999998888', '(55) 99999-8888'],
    ['061999998888', '(61) 99999-8888'],
    ['99999-8888', '99999-8888'],
    ['0800 123 4567', '0800 123 4567'],
  ]);
  table('branch or account', withCheckDigit, [
    ['1234', '123-4'],
    ['0123-4', '123-4'],
    ['00123-x', '123-X'],
    ['4', '4'],
    ['0', '0'],
    [undefined, ''],
  ]);

  it('can be split into their parts', () => {
    expect(formatCnpj('11222333000181')).toBe('11.222.333/0001-81');
    expect(formatCnpj('12ABC34501DE35')).toBe('12ABC34501DE35');
    expect(splitPhone('(61) 99999-8888')).toEqual({ ddd: '61', phoneNumber: '999998888' });
    expect(withoutCheckDigit('0123-4')).toBe('123');
    expect(hideCardNumber(4111111111111234)).toBe('**** **** **** 1234');
    // `is` is handed over without its object, so it must not use `this`.
    expect(['999', 999, '99999999'].every(OWN_BANK.is)).toBe(true);
    expect(OWN_BANK.is('')).toBe(false);
  });
});

describe('words', () => {
  table('capitalised with exceptions', capitalizeWithExceptions, [
    ['ANA DE SÁ E SILVA', 'Ana de Sá e Silva'],
    ['DAS NEVES', 'Das Neves'],
    ["maria d'ávila", "Maria D'Ávila"],
    ["BOB'S LANCHES ME", "Bob's Lanches ME"],
    ['kovara s.a.', 'Kovara S.A.'],
    ['ANA-MARIA', 'Ana-Maria'],
    [undefined as any, ''],
  ]);

  it('can be compared and replaced', () => {
    expect(capitalizeWords('ANA DE SÁ')).toBe('Ana De Sá');
    expect(withoutSpecialChars('São João, nº 5!')).toBe('Sao Joao n 5');
    expect(replaceEvery('1.234.567', '.', '')).toBe('1234567');
    expect(replaceEvery('a1b2', /\d/, '*')).toBe('a*b*');
    expect(isJson('{"a":1}')).toBe(true);
    expect(isJson('{a:1}')).toBe(false);
  });
});

it('makes deep copies of plain data', () => {
  const original = { day: new Date(0), list: [{ a: 1 }], nothing: null };
  const copy = ObjectUtil.cloneObject(original);
  copy.list[0].a = 2;
  copy.day.setFullYear(2000);
  expect(original).toEqual({ day: new Date(0), list: [{ a: 1 }], nothing: null });
});

it('writes a missing number as a dash', () => {
  expect([undefined, null as never, Number.NaN, 1, 1200].map((count) => countOf(count, 'dia'))).toEqual([
    '— dias',
    '— dias',
    '— dias',
    '1 dia',
    '1.200 dias',
  ]);
  // `map` also passes the index, which must not change the result.
  expect([0, 1, 2].map(writeMonths)).toEqual(['0 mês', '1 mês', '2 meses']);
});

it('writes a dash where a text or a part of it is missing', () => {
  // `JSON.parse` returns `any`, so the missing members compile, as they would in a server's
  // answer.
  const sent = JSON.parse('{ "number": 7 }');
  const written = [sent.name, sent.number, `Dia ${sent.day}`, `${sent.day}x`, 'Ana'];
  expect(written.map(markGaps)).toEqual(['—', '7', 'Dia —', '—x', 'Ana']);
});
