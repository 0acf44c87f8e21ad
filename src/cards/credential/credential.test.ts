/*
 * Tests how the card password is asked for, checked, remembered and forgotten. The prompt is
 * replaced by a queue of typed passwords, while the sandbox bank does the checking. The queue and
 * the recorded questions are shared by the whole file and never reset, so the tests depend on
 * their order.
 */
import { expect, it, vi } from 'vitest';
import { keepSecret } from '@/core/user';
import type { SecretQuestion } from '@/journeys/secret/askSecret';
import { answering, pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import { loadCards } from '../store';
import { askCardPassword, entradaValidacaoSenha, forgetCardPassword, hasCardPassword } from '.';
import { requestPassword6Validation } from './operations';

const typing: string[] = [];
const refusals: (string | undefined)[] = [];
const questions: (string | undefined)[] = [];
vi.mock('@/journeys/secret/askSecret', () => ({
  async askSecret({ refusal, text }: SecretQuestion) {
    refusals.push(refusal);
    questions.push(text);
    // An empty queue gives undefined, which counts as the customer giving up. That also ends the
    // retry loop after a wrong password.
    const typed = typing.shift();
    return typed && keepSecret(typed);
  },
}));

it('asks again after a wrong password, and remembers the right one for this card until the option closes', async () => {
  pretendKit();
  await startSandbox().logIn('marina');
  const [card, other] = (await loadCards()).cards;
  typing.push('999999', '112233');
  expect(await askCardPassword(card)).toBe(true);
  // The first prompt carries no refusal, the second one explains the first failure. The exact list
  // holds only while no earlier test has asked for a password.
  expect(refusals).toEqual([undefined, expect.stringContaining('Senha incorreta')]);
  expect(JSON.stringify(await entradaValidacaoSenha(card))).not.toContain('112233');
  expect(hasCardPassword(other)).toBe(false);

  // If the bank doesn't send the card's branch, it's that of the customer.
  const { agencia } = await entradaValidacaoSenha(card);
  // Zero is tried as well as undefined, since a missing branch may come as either and both must
  // fall back.
  for (const codigoPrefixoAgencia of [undefined, 0])
    expect(await entradaValidacaoSenha({ ...card, codigoPrefixoAgencia })).toHaveProperty('agencia', agencia);

  forgetCardPassword();
  await expect(entradaValidacaoSenha(card)).rejects.toThrow('Digite sua senha');
  // With the password forgotten and the queue empty, the prompt is reached again and gives
  // nothing.
  expect(await askCardPassword(card)).toBe(false);
});

it("sends no password that the phone can't encrypt, and says where the customer can go on", async () => {
  const kit = pretendKit();
  const { bank, phone, logIn } = startSandbox();
  await logIn('marina');
  const [card] = (await loadCards()).cards;
  Object.assign(phone.KovRNUtils, { encryptPassword6: undefined });
  // Watched only after login and loading, so those requests don't count.
  const handle = vi.spyOn(bank, 'handle');
  typing.push('112233');
  expect(await askCardPassword(card)).toBe(false);
  expect(kit.saw.at(-1)).toContain('Atualize o Kov, ligue para');
  expect(handle).not.toHaveBeenCalled();
});

it("never shows the server's own text for a wrong password", async () => {
  pretendKit();
  const { bank, logIn } = startSandbox();
  await logIn('marina');
  const [card] = (await loadCards()).cards;
  // The code 422 isn't the one for a wrong password, so the message has to be recognised by its
  // wording. The customer is then asked again with the app's own text.
  standBefore(bank).at(requestPassword6Validation, answering(422, { error: 'Erro ao validar senha: VSK G176-314' }));
  typing.push('112233');
  expect(await askCardPassword(card)).toBe(false);
  expect(refusals.at(-1)).toMatch(/^Verifique se sua senha está correta\./);
});

it('stops asking if the password is blocked', async () => {
  const screen = pretendKit();
  await startSandbox().logIn('rafael');
  const [card] = (await loadCards()).cards;
  // A blocked password isn't treated as a wrong one, so `askCardPassword` shows the alert instead
  // of prompting again.
  typing.push('000001', '000002', '000003');
  expect(await askCardPassword(card)).toBe(false);
  expect(screen.saw.at(-1)).toContain('Senha bloqueada');
});

it("doesn't open a company's card for another user than the one who pays with it", async () => {
  const screen = pretendKit();
  const { logIn } = startSandbox();
  for (const [userNumber, isOpen] of [
    [1, true],
    [2, false],
  ] as const) {
    await logIn('aurora', userNumber);
    const [card] = (await loadCards()).cards;
    typing.push('112233');
    expect(await askCardPassword(card)).toBe(isOpen);
    // Keeps the first user's accepted password from answering for the second.
    forgetCardPassword();
  }
  expect(questions.at(-1)).toContain('em nome de Tiago');
  expect(screen.saw.at(-1)).toContain('Este cartão é de Tiago');
});
