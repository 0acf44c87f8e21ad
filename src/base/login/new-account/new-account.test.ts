import { expect, test } from 'vitest';
import { QelParametersPersistenceAS as parameters } from '@/core/storage';
import { NCPasswordChangeLink } from './help';
import { getInitialAccountType, tipoPessoaOptions } from './person-type';

test('only the kinds that were asked for are offered, in that order', () => {
  expect(tipoPessoaOptions(['NC', 'xx', 'pf']).map(({ value }) => value)).toEqual(['nc', 'pf']);
  expect(tipoPessoaOptions().map(({ value }) => value)).toEqual(['pf', 'pj', 'nc', 'aai']);
});

test.each([
  [{ formParameters: { cpf: '1', enterpriseKey: 'J1' } }, 'nc'],
  [{ formParameters: { enterpriseKey: 'J1' }, initialAccountType: 'pf' }, 'pj'],
  [{ formParameters: { branch: '1234-5', cpf: '1' }, tipoPessoaSelectedOption: 'pj' }, 'pj'],
  [{ formParameters: {}, initialAccountType: 'nc', accountTypesToShow: ['pj'] }, 'nc'],
  [{ formParameters: { branch: '', account: '' }, accountTypesToShow: ['PJ'] }, 'pj'],
  [{ accountTypesToShow: [] }, 'pf'],
])('%j starts on %s', (params, expected) => {
  expect(getInitialAccountType(params)).toBe(expected);
});

test.each([
  ['https://kovara.com.br/senha', ['telefone'], true],
  ['http://kovara.com.br/senha', ['telefone'], false],
  ['javascript:alert("https://kovara.com.br")', ['telefone'], false],
  ['https://kovara.com.br/senha', [], false],
  [undefined, ['telefone'], false],
])('the page %s for a new password, open to %j: %s', (value, exceptions, expected) => {
  parameters.qelParameters = { NC_CHANGE_PWD_URL: { value, exceptions } };
  parameters.deviceId = 'telefone';
  expect(NCPasswordChangeLink.isValidURL()).toBe(expected);
});
