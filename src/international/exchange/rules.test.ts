/*
 * Checks the rules of the exchange area by calling functions with plain values and comparing the
 * results. No screen is drawn and no request is made. The tests don't change anything they share,
 * so their order doesn't matter. Several cases fix what happens to missing or unknown input, such
 * as a state the app doesn't know.
 */
import { describe, expect, test } from 'vitest';
import { Money } from '@/core/text';
import { KovColors } from '@/ui-kit/theme';
import { currencyDisplayName, findKnownName } from './codes';
import { readComplement, withComplement } from './complement';
import { toForeign, toReais } from './conversion';
import { RecuperarTelaDinamicaMapperResponse, resolveColorValue } from './described/screen';
import { chooseKind } from './receive/advance';
import type { Remittance } from './remittances/operations';
import { repeated } from './remittances/repeat';
import { isReceivable, viewOfState } from './remittances/states';
import { BankForm, bankForms, isAba, isSwift, readCode } from './send/beneficiary/bank-forms';

// The tax is a percentage on top of the rate. In the first case, one unit costs 5 × 1.0038 =
// 5.019, and 123,456 / 5.019 is about 24,597.7, rounded to 24,598.
describe('amounts are converted to the cent', () => {
  test.each([
    [123_456, { rate: 5, tax: 0.38 }, 24_598],
    // 1.005 of the other currency must be rounded up, although floating-point numbers can't represent it exactly.
    [201, { rate: 2, tax: 0 }, 101],
    [99_999_999_999_999, { rate: 1, tax: 0 }, 99_999_999_999_999],
  ])('%i cents to be debited are exact', (cents, quote, foreign) =>
    expect(toForeign(Money.fromCents(cents), quote)).toBe(foreign),
  );

  // This direction adds the tax after converting: 100,000 × 5.2 = 520,000, and 1.1% more is
  // 525,720. In the second case, 362 × 1.0038 is about 363.4, rounded to 363.
  test.each([
    [100_000, { rate: 5.2, tax: 1.1 }, 525_720],
    [10_000, { rate: 0.0362, tax: 0.38 }, 363],
  ])('%i cents to be received are exact', (foreign, quote, cents) =>
    expect(toReais(Money.fromCents(foreign), quote)).toBe(cents),
  );
});

test('currencies are recognised by their names in the exchange system', () => {
  // Case and surrounding words don't matter, but "peso" alone isn't enough and gives an empty
  // text.
  expect(findKnownName('Taxa de coroa Sueca hoje')).toBe('COROA SUECA');
  expect(findKnownName('Taxa de peso')).toBe('');
  // Unknown names come back unchanged. Every plain object inherits a property called
  // "constructor", so a careless lookup would return a function for it.
  expect(['DOLAR DOS ESTADOS UNIDOS', 'PESO CHILENO', 'constructor'].map(currencyDisplayName)).toEqual([
    'Dólar Americano',
    'PESO CHILENO',
    'constructor',
  ]);
});

test('bank codes are checked in the way customers type them', () => {
  const [iban] = bankForms[BankForm.IBAN].fields;
  // An empty text means that there is no problem. The first wrong code below is this one with its
  // last two digits swapped.
  expect(iban.problem(readCode('pt50 0002 0123 1234 5678 9015 4'))).toBe('');
  // The second one has valid check digits, but is too long for Germany.
  for (const wrong of ['PT50000201231234567890145', 'DE543704004405320130001'])
    expect(iban.problem(wrong)).toMatch('Confira o IBAN');
  // Eight or eleven characters are valid. The third code has seven, and the fourth starts with
  // digits.
  expect(['LUSAPTPL', 'LUSAPTPLXXX', 'LUSAPTP', '12SAPTPL'].map(isSwift)).toEqual([true, true, false, false]);
  // Nine digits aren't enough: the sum weighted by 3, 7 and 1 must be divisible by 10. It is 150
  // for the first and 159 for the second.
  expect(['123456780', '123456789', '12345678'].map(isAba)).toEqual([true, false, false]);
});

test('an order from abroad can be received unless it is known that it has ended', () => {
  // "Liberada" is unknown and stays receivable. The refusal is recognised although it also says
  // who refused.
  const states = [undefined, 'Disponível', 'Liberada', 'Em análise', 'Liquidada', 'Recusado pelo analista'];
  expect(states.map(isReceivable)).toEqual([true, true, true, false, false, false]);
});

test("additional data that a step doesn't change is kept", () => {
  const first = withComplement(undefined, { nmBnfc: 'Greta', txCidBnfc: 'Bremen' });
  expect(JSON.parse(withComplement(first, { txCidBnfc: 'Kiel' }))).toEqual({ TLA: { nmBnfc: 'Greta', txCidBnfc: 'Kiel' } });
  // Text that can't be read, even JSON that breaks off, gives an empty object instead of an error.
  expect(['{}', 'null', '{"TLA":'].map(readComplement)).toEqual([{}, {}, {}]);
});

// In the second case, the outer null must not hide the address inside. A default value wouldn't
// help, as it replaces only undefined.
test.each([
  ['in the complement', { txEndBnfc: 'Lindenweg 8', txCidBnfc: 'Bremen' }],
  ['in the record inside it', { txEndBnfc: null, TLA: { txEndBnfc: 'Lindenweg 8', txCidBnfc: 'Bremen' } }],
])('a repeated remittance finds the address %s, and missing codes are empty', (_, complement) => {
  const past = { numeroIdentificadorDossie: 7 } as Remittance;
  expect(repeated(past, { textoComplementoDossie: JSON.stringify(complement) })).toEqual({
    numeroIdentificadorDossie: 7,
    nomeParticipante: '',
    numeroIdentificadorDossieOrigem: 7,
    codigoSwift: '',
    codigoCompensacao: '',
    enderecoBeneficiario: 'Lindenweg 8',
    cidadeBeneficiario: 'Bremen',
  });
});

test('an unknown state never counts as completed', () => {
  expect(['Recusado pela mesa', 'Liquidada', 'Disponível', 'Algo novo'].map((state) => viewOfState(state).tone)).toEqual([
    'returned',
    'done',
    'to do',
    'waiting',
  ]);
  // An unknown state keeps its own text as the label; only an empty one gets the fixed wording.
  expect(['Cancelada pelo cliente', ''].map((state) => viewOfState(state).label)).toEqual([
    'Cancelada pelo cliente',
    'Situação não informada',
  ]);
});

test("if a kind of sender has only one reason, it's selected automatically", () => {
  const [work, gift, help] = ['work', 'gift', 'help'].map((id) => ({ id }) as never);
  const kinds = [
    { value: '1', label: '', listaNatureza: [gift, help] },
    { value: '2', label: '', listaNatureza: [work] },
  ];
  // Kind 2 has one reason, so it is filled in. Kind 1 has two, so the reason stays open.
  expect(chooseKind(kinds, '2')).toEqual({ kind: kinds[1], nature: work });
  expect(chooseKind(kinds, '1')).toEqual({ kind: kinds[0], nature: undefined });
  expect(chooseKind(kinds.slice(1), 'unknown')).toEqual({ kind: kinds[1], nature: undefined });
});

test('described screens keep their order at every level, and colours are found by name', () => {
  const { listaComponentes } = RecuperarTelaDinamicaMapperResponse({
    listaComponentes: [
      {
        tipoComponente: 'GdcContainer',
        rotulo: '',
        filhos: [
          { tipoComponente: 'GdcAvisos', rotulo: '' },
          { tipoComponente: 'GdcLista', rotulo: '' },
        ],
      },
    ],
  });
  expect(listaComponentes[0].filhos.map(({ type }) => type)).toEqual(['GdcAvisos', 'GdcLista']);
  // A missing answer gives an empty list, so callers can go through it without a check.
  expect(RecuperarTelaDinamicaMapperResponse(undefined).listaComponentes).toEqual([]);
  expect([resolveColorValue('AZUL'), resolveColorValue('roxo'), resolveColorValue()]).toEqual([KovColors.KovBlue, '', '']);
});
