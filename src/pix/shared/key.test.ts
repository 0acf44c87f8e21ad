/*
 * Tests how typed text becomes a Pix key, and how keys and documents are shown. The first table
 * follows the path of the input field: readKey detects the type and may strip the text, then
 * cleanAndFormatKey converts that result for the directory. The other tests call the helpers
 * directly, including those for masking documents.
 */
import { describe, expect, it, test } from 'vitest';
import { documentDigits, maskCPFCNPJ } from './document';
import {
  cleanAndFormatKey,
  defineTypeKey,
  describeKey,
  getKeyLabelByType,
  getKeyLabelWithoutType,
  isValidKeyByBacenPattern,
  type KeyType,
  methodOfKey,
  readKey,
} from './key';
import { PAYMENT_METHOD } from './tables';

const RANDOM = '7d9f0e3a-51c2-4b8e-9a64-2f1c0d7be915';
/**
 * The beginning of a Pix code, cut off before the key. It still counts as QR_CODE, because
 * isPixCode only searches for the domain, in any case of letters.
 */
const CODE = '00020126580014BR.GOV.BCB.PIX0136';

// Grouping decides between similar digits. "619 000 092 42" is grouped like a CPF and is valid as
// one, while "6 1900 0092 42" is not, so its digits stay ambiguous. "619.881.233-44" looks like a
// CPF with a wrong digit and is not turned into the phone number 61988123344.
test.each<[string, KeyType, string]>([
  // typed text, its type, and the key in the directory's format
  ['529.982.247-25', 'CPF_CNPJ', '52998224725'],
  [' 52998224725 ', 'CPF_CNPJ', '52998224725'],
  ['11.222.333/0001-81', 'CPF_CNPJ', '11222333000181'],
  ['11.222.333 / 0001-81', 'CPF_CNPJ', '11222333000181'],
  ['1122 2333 0001 81', 'CPF_CNPJ', '11222333000181'],
  ['619 000 092 42', 'CPF_CNPJ', '61900009242'],
  ['619.881.233-44', 'UNKNOWN', '619.881.233-44'],
  ['619 881 233 44', 'UNKNOWN', '619 881 233 44'],
  ['6 1900 0092 42', 'CPF_PHONE', '61900009242'],
  ['(61) 90000-9242', 'PHONE', '+5561900009242'],
  ['61900009242', 'CPF_PHONE', '61900009242'],
  ['(61) 99999-8888', 'PHONE', '+5561999998888'],
  ['61999998888', 'PHONE', '+5561999998888'],
  ['061 99999 8888', 'PHONE', '+5561999998888'],
  ['+55 61 99999-8888', 'PHONE_WITH_DDI', '+5561999998888'],
  ['+351 912 345 678', 'PHONE_WITH_DDI', '+351912345678'],
  ['Paulo.M@exemplo.com.br', 'EMAIL', 'paulo.m@exemplo.com.br'],
  ['55 61 99999-8888', 'PHONE_WITH_DDI', '+5561999998888'],
  ['+55 (061) 99999-8888', 'PHONE_WITH_DDI', '+5561999998888'],
  ['529.982.247\u201125', 'CPF_CNPJ', '52998224725'],
  [RANDOM, 'RANDOM_KEY', RANDOM],
  [`Chave Pix: ${RANDOM.toUpperCase()}.`, 'RANDOM_KEY', RANDOM],
  [CODE, 'QR_CODE', CODE],
  [`${CODE}a@b.com5204000063041D3D`, 'QR_CODE', `${CODE}a@b.com5204000063041D3D`],
  ['52998224726', 'UNKNOWN', '52998224726'],
  ['Paulo 61999998888', 'UNKNOWN', 'Paulo 61999998888'],
  ['', 'UNKNOWN', ''],
])('%j is %s and is sent as %s', (typed, kind, key) => {
  const read = readKey(typed);
  expect(read.kind).toBe(kind);
  // The text from readKey has to be used here, not the typed one, since blanks and punctuation may
  // already have been removed from it.
  expect(cleanAndFormatKey(read.text, read.kind)).toBe(key);
});

it('lets the customer choose what eleven digits are', () => {
  expect(cleanAndFormatKey('61900009242', 'PHONE')).toBe('+5561900009242');
  // Only the listed types are tried, in the order given. Without CPF_PHONE in the list, the digits
  // are simply a phone number.
  expect(defineTypeKey('61900009242', ['EMAIL', 'PHONE'])).toBe('PHONE');
  expect(defineTypeKey('61900009242', ['EMAIL'])).toBeUndefined();
});

// Only the form counts here: "12345678901" passes without a check of its last digits. A random key
// is found inside other text, but not in capitals, because this check doesn't convert them.
it.each([
  ['12345678901', true],
  ['123456789', false],
  ['+5561999998888', true],
  ['+0561999998888', false],
  ['a@b', true],
  ['a@-b.com', false],
  [`Chave ${RANDOM}`, true],
  [RANDOM.toUpperCase(), false],
  [CODE, true],
  ['br.gov.bcb.pix0136', false],
])('the key directory can contain %j: %s', (key, isValid) => {
  expect(isValidKeyByBacenPattern(key)).toBe(isValid);
});

describe('a key is', () => {
  it.each([
    ['52998224725', '529.982.247-25', 'CPF •••.982.247-••', PAYMENT_METHOD.DICT_CPF_CNPJ],
    ['11222333000181', '11.222.333/0001-81', 'CNPJ 11.222.333/0001-81', PAYMENT_METHOD.DICT_CPF_CNPJ],
    ['+5561999998888', '(61) 99999-8888', 'Celular (61) 99999-8888', PAYMENT_METHOD.DICT_PHONE],
    ['+351912345678', '+351912345678', 'Celular +351912345678', PAYMENT_METHOD.DICT_PHONE],
    ['a@b.com', 'a@b.com', 'a@b.com', PAYMENT_METHOD.DICT_EMAIL],
    [RANDOM, RANDOM, RANDOM, PAYMENT_METHOD.DICT_RANDOM],
  ])('%s: shown as %s, and described as %s', (key, shown, described, method) => {
    expect(getKeyLabelWithoutType(key)).toBe(shown);
    expect(describeKey(key)).toBe(described);
    // "+5561999998888" has 14 characters, as many as a CNPJ has digits, so methodOfKey must look
    // for the plus sign before the length.
    expect(methodOfKey(key)).toBe(method);
  });

  it('shown according to its kind, if that is known', () => {
    // Without the country code the number stays as it is. getKeyLabelWithoutType would format the
    // same eleven digits as a CPF.
    expect(getKeyLabelByType('PHONE', '61999998888')).toBe('61999998888');
    expect(getKeyLabelByType('PHONE', '+5561999998888')).toBe('(61) 99999-8888');
    expect(getKeyLabelByType('CPF_CNPJ', '11222333000181')).toBe('11.222.333/0001-81');
  });
});

it('gives numeric documents their leading zeros back', () => {
  expect(documentDigits(191)).toBe('00000000191');
  expect(documentDigits(191, 2)).toBe('00000000000191');
  // Thirteen digits are too many for a CPF, so the number is padded to 14 even though no kind of
  // person is given.
  expect(documentDigits(1222333000181)).toBe('01222333000181');
  expect([0, '0', '', null, undefined].map((nobody) => documentDigits(nobody))).toEqual(['', '', '', '', '']);
  // Kind 3 is not in PersonType, so the number is neither padded nor masked.
  expect([1, 2, 3].map((kind) => maskCPFCNPJ(kind, 191))).toEqual(['•••.000.001-••', '00.000.000/0001-91', '191']);
});
