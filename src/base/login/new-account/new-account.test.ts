/*
 * Checks the rules for choosing a kind of account, validating the password page and finding a
 * holder. The first three tests call plain functions with tables of input. The holder tests run
 * chooseHolder against sandbox answers, which have to be in place before the call.
 */
import { expect, test, vi } from 'vitest';
import { QelParametersPersistenceAS as parameters } from '@/core/storage';
import { answerAnyone, refuse, startSandbox } from '@/sandbox';
import { findHolders, findSafeModeHolders } from '../operations';
import { chooseHolder } from './chooseHolder';
import { NCPasswordChangeLink } from './help';
import { getInitialAccountType, tipoPessoaOptions } from './person-type';

// Unknown kinds such as "xx" disappear, upper case is accepted, and no list at all means every
// kind.
test('only the requested kinds of account are offered, in that order', () => {
  expect(tipoPessoaOptions(['NC', 'xx', 'pf']).map(({ value }) => value)).toEqual(['nc', 'pf']);
  expect(tipoPessoaOptions().map(({ value }) => value)).toEqual(['pf', 'pj', 'nc', 'aai']);
});

// The rows fix the order of precedence: a kind chosen earlier beats filled fields, which beat
// initialAccountType, then accountType, then the first kind to show. Among the fields, cpf beats
// enterpriseKey, so the first row gives "nc". Empty strings count as not filled, so the fifth row
// falls through to "PJ" in lower case.
test.each([
  [{ formParameters: { cpf: '1', enterpriseKey: 'J1' } }, 'nc'],
  [{ formParameters: { enterpriseKey: 'J1' }, initialAccountType: 'pf' }, 'pj'],
  [{ formParameters: { branch: '1234-5', cpf: '1' }, tipoPessoaSelectedOption: 'pj' }, 'pj'],
  [{ formParameters: {}, initialAccountType: 'nc', accountTypesToShow: ['pj'] }, 'nc'],
  [{ formParameters: { branch: '', account: '' }, accountTypesToShow: ['PJ'] }, 'pj'],
  [{ accountType: { value: 'nc' }, accountTypesToShow: ['pf', 'nc'] }, 'nc'],
  [{ accountTypesToShow: [] }, 'pf'],
])('%j starts with %s', (params, expected) => {
  expect(getInitialAccountType(params)).toBe(expected);
});

// An https address inside another scheme doesn't count. An empty list of exceptions switches the
// page off, while a missing list leaves it on.
test.each([
  ['https://kovara.com.br/senha', ['telefone'], true],
  ['http://kovara.com.br/senha', ['telefone'], false],
  ['javascript:alert("https://kovara.com.br")', ['telefone'], false],
  ['https://kovara.com.br/senha', [], false],
  ['https://kovara.com.br/senha', undefined, true],
  [undefined, ['telefone'], false],
])('the page %s for changing the password, allowed for %j, is valid: %s', (value, exceptions, expected) => {
  parameters.qelParameters = { NC_CHANGE_PWD_URL: { value, exceptions } };
  parameters.deviceId = 'telefone';
  expect(NCPasswordChangeLink.isValidURL()).toBe(expected);
});

// The number is how many requests the bank should receive: a 401 ends the lookup at once, a 403 is
// followed by one fallback request.
test.each([
  ['refuses the phone', refuse(401, ''), 1, 'Este telefone não pode acessar contas da agência 1234-5'],
  ['doubts the device once', refuse(403, 'Aparelho não reconhecido'), 2, undefined],
])('a bank that %s', async (_, refusal, times, message) => {
  parameters.qelParameters = { VSK_FALLBACK: 'true' };
  const asked = vi.fn();
  const holders = answerAnyone(findHolders, ({ body }) => {
    asked();
    // Refuses only requests without the fallback mark, so the second row succeeds on its second
    // request. The single holder it returns needs no question.
    if (!body.onFallback) throw refusal;
    return { titularidade: { titulares: [{ titularidade: '1', nomeCliente: 'Marina' }] } };
  });
  startSandbox({ answers: [holders] });
  // Not awaited yet, because the first row has to examine the rejection.
  const chosen = chooseHolder({ agencia: '1234-5', conta: '45678-9' });
  if (message) await expect(chosen).rejects.toThrow(message);
  else expect(await chosen).toEqual({ mode: 'PF', agencia: '12345', conta: '456789', titularidade: 1 });
  expect(asked).toHaveBeenCalledTimes(times);
});

test("if only the second holder can do something, the login doesn't ask for the holder", async () => {
  startSandbox();
  // The wanted holder is text here, as it may be in params, and still selects the numeric holder
  // 2.
  expect(await chooseHolder({ agencia: '12345', conta: '331082' }, false, '2')).toMatchObject({ titularidade: 2 });
});

test('an account for which the bank names no holder is called unknown, instead of offering an empty choice', async () => {
  const none = [
    answerAnyone(findHolders, () => ({ titularidade: { titulares: [] } })),
    answerAnyone(findSafeModeHolders, () => ({ titulares: [] })),
  ];
  startSandbox({ answers: none });
  const typed = { agencia: '1234-5', conta: '45678-9' };
  // The flag decides which of the two empty services is asked, and both must end in the same
  // message.
  for (const safeMode of [false, true]) await expect(chooseHolder(typed, safeMode)).rejects.toThrow('Não encontramos esta conta');
});
