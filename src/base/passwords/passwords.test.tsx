/*
 * Walks through the password journeys on the rendered app, with a sandbox in the place of the
 * bank. Most tests call start, which leaves a known customer at the login, then open a screen by
 * its route and type and press as the customer would. They check the texts, the navigation stack
 * and the passwords that the sandbox holds. Rules that the bank itself has to keep are tested by
 * calling the operations directly, without a screen.
 */
import { render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { CHANGE_TRANSACTIONAL_PASSWORD, credentialsOf, executeGetUserData } from '@/base/login';
import LoginContainer from '@/base/login/screen/LoginContainer';
import { loginScreens } from '@/base/login/screens';
import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { BASE_BUNDLE, screensFor } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, KovNavigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { prepareStage, press, pressEnter, pushScreen, stack, type } from '@/journeys/flow/testing';
import { lostAfter, standBefore } from '@/journeys/testing';
import { answerAnyone, checkPassword, refuse, revokePassword, SMS_CODE, startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { newPasswordForm } from './forms';
import { PasswordType } from './kinds';
import {
  changePassword6Digits,
  checkCard,
  checkCode,
  doAccountChallenge,
  executeGetPhoneNumbers,
  savePassword,
  sendCode,
  startChallenge,
  unlockPassword6Digitos,
} from './operations';
import { passwordScreens } from './screens';

/**
 * An empty home screen. The tests need the route but don't look at its content.
 */
const HomeTabContainer = async () => ({ default: () => null });
defineBundle({
  name: BASE_BUNDLE,
  scenes: {
    LoginContainer: { screen: LoginContainer },
    ...loginScreens,
    ...passwordScreens,
    ...screensFor('everybody', { HomeTabContainer }),
  },
});

prepareStage();

// The user and the stored accounts live outside the rendered app, so they would otherwise carry
// over from one test to the next.
beforeEach(async () => {
  KovUser.clear();
  await accounts.loadClients();
  await accounts._clear();
});

/** Marina has used this phone before, and sees the login. */
async function start(options?: Parameters<typeof startSandbox>[0]) {
  const sandbox = startSandbox(options);
  sandbox.phone.KovRNBiometry.hasBiometry = false;
  // Logging in and then clearing the user leaves a phone that knows Marina but has no session,
  // which is why the login greets her as a returning customer.
  await sandbox.logIn('marina');
  KovUser.clear();
  render(<BundleStage />);
  await screen.findByText('Bom te ver de novo.');
  // This is the sandbox's own object and not a copy. Tests see changes made by the bank in it, and
  // can set a state such as a number of wrong entries.
  return { ...sandbox, passwords: sandbox.bank.customers.marina.users[0].passwords };
}
/**
 * "animated" comes after the spread, so the parameters of a test can't switch the animation on
 * again.
 */
const open = (route: string, params?: object) => pushScreen(route, { ...params, animated: false });

test('a customer who forgot the password creates a new one with the card and is logged in', async () => {
  const { passwords } = await start();
  await press('Esqueci minha senha');
  await press('Utilizando o cartão');
  await type('Quatro últimos números', '4821');
  await type('Código de segurança do cartão', '123');
  await press('CONTINUAR');

  await type('Nova senha de 8 dígitos', '55667788');
  // Differs from the new password in the last digit only, so the first confirmation has to stop at
  // the comparison of the two fields.
  await type('Repita a nova senha', '55667789');
  await press('CONFIRMAR');
  await screen.findByText('As duas senhas são diferentes');
  await type('Repita a nova senha', '55667788');
  await press('CONFIRMAR');
  await waitFor(() => expect(passwords[8].text).toBe('55667788'));
  // The parameters of screens are part of the navigation state, so a password handed on that way
  // would show up here.
  expect(JSON.stringify(KovNavigation.navigation?.getState())).not.toContain('55667788');

  // The customer gets in without typing the new password once more.
  await press('Entrar na conta');
  await waitFor(() => expect(KovUser.isUserLoggedIn()).toBe(true));
});

test("a card that is blocked, on its way, or the account's other holder's doesn't give anybody a new password", async () => {
  const { bank } = await start();
  const { marina, bento } = bank.customers;
  marina.cards[0].isBlocked = true;
  // Bento's card is tried twice, once for each holder of the account, and has to be refused for
  // both.
  const attempts = [
    { owner: marina, titularidade: 1, card: marina.cards[0] },
    { owner: bento, titularidade: 2, card: bento.cards[1] },
    { owner: bento, titularidade: 1, card: bento.cards[1] },
  ];
  for (const { owner, titularidade, card } of attempts) {
    const [{ branch: agencia, number: conta }] = owner.accounts;
    const who = { mode: 'PF', agencia, conta, titularidade, idDispositivo: '1', idRegistroNotificacao: '1' } as const;
    const { idSessaoAvaliacao } = await doAccountChallenge(who);
    // Ending and code are correct in each attempt, so a refusal can only come from the card's
    // state or its holder. The message is the same in all cases and doesn't give the reason.
    const typed = { idSessaoAvaliacao, finalCartao: card.ending, codigoSeguranca: card.code };
    await expect(checkCard(typed)).rejects.toThrow('Não reconhecemos este cartão');
  }
});

test("whatever kind of customer the request names, a code by SMS replaces no person's password before they have been to a cash machine", async () => {
  const { bank } = startSandbox();
  const phone = { idDispositivo: '1', idRegistroNotificacao: '1' };
  const who = { mode: 'PF', agencia: '1234-5', conta: '45678-9', titularidade: 1 } as const;
  // The visit begins as a person, "PF". The request to save below names a company for the same
  // visit, and the bank has to go by what it knows from the visit.
  const { idSessaoAvaliacao } = await doAccountChallenge({ ...who, ...phone });
  await sendCode({ idSessaoAvaliacao });
  await checkCode({ idSessaoAvaliacao, codigo: SMS_CODE });
  const { idDesafio } = await startChallenge({ ...phone, codigoMotivo: '1' });
  const novaSenha = '90817264';
  const change = {
    idSessaoAvaliacao,
    idDesafio,
    novaSenha,
    confirmacaoNovaSenha: novaSenha,
    tipoSenha: PasswordType.EightDigits,
  };
  await savePassword({ ...change, mode: 'PJ', enterpriseKey: 'KE100001' });
  // The former password stays in "text" and the new one waits in "next". If the bank believed the
  // mode in the request, the new one would already be in "text".
  expect(bank.customers.marina.users[0].passwords[8]).toMatchObject({ text: '11223344', next: novaSenha });
});

test.each<[string, number, (visit: { idSessaoAvaliacao: string }, isRight: boolean) => Promise<unknown>]>([
  ['codes by SMS', 15, (visit, isRight) => checkCode({ ...visit, codigo: isRight ? SMS_CODE : '000000' })],
  ['cards', 3, (visit, isRight) => checkCard({ ...visit, finalCartao: '4821', codigoSeguranca: isRight ? '123' : '999' })],
])('on one day, nobody can try more wrong %s for a new password than %i, however often they begin', async (_, most, prove) => {
  const { bank } = startSandbox();
  const who = { mode: 'PF', agencia: '1234-5', conta: '45678-9', titularidade: 1 } as const;
  // Each call starts a new visit, to show that the limit belongs to the customer and not to the
  // visit. A refusal to send another code is ignored here, because the loop goes on after the
  // limit is reached.
  const begin = async () => {
    const { idSessaoAvaliacao } = await doAccountChallenge({ ...who, idDispositivo: '1', idRegistroNotificacao: '1' });
    await sendCode({ idSessaoAvaliacao }).catch(() => {});
    return { idSessaoAvaliacao };
  };
  let tries = 0;
  // 7 visits with 4 tries each make 28, more than both limits, 15 and 3.
  for (let times = 0; times < 7; times++) {
    const visit = await begin();
    for (const _ of [1, 2, 3, 4]) {
      await prove(visit, false).catch(({ message }) => {
        // Only answers that call the entry wrong are counted. Once the limit is reached the bank
        // answers differently, and those refusals mustn't raise the number.
        if (/incorreto|Não reconhecemos/.test(message)) tries += 1;
      });
    }
  }
  expect(tries).toBe(most);
  // Even the right code or card is refused now. After the clock has moved on, the same proof is
  // accepted in a new visit.
  await expect(prove(await begin(), true)).rejects.toThrow(/não vale mais|muitas vezes/);
  bank.clock.advance(1);
  await prove(await begin(), true);
});

test('a new password that was only confirmed by SMS replaces the former one when it is first used', async () => {
  const { passwords } = await start();
  await press('Esqueci minha senha');
  await screen.findByText(/só vale depois que você a confirmar em um caixa eletrônico/);
  await press('Via SMS');
  await press('Enviar código');
  await type('Código recebido', SMS_CODE);
  // The leading zero matters below: read as a number, 05667788 becomes 5667788, and the bank has
  // to accept that as the same password.
  await type('Nova senha de 8 dígitos', '05667788');
  await type('Repita a nova senha', '05667788');
  await press('CONFIRMAR');
  await screen.findByText(/Até lá, continua valendo a senha anterior/);
  // The order of these checks is part of the test. The former password still works first, then the
  // first use of the new one makes it count, and only after that is the former one refused.
  checkPassword(passwords, '11223344');
  // The first service that receives it takes passwords as numbers.
  checkPassword(passwords, '5667788');
  expect(() => checkPassword(passwords, '11223344')).toThrow('Senha incorreta');
});

test('a blocked password can be unblocked by typing it, or replaced by a new one', async () => {
  const { passwords } = await start();
  // Three wrong entries block the password, but the right one can still unblock it.
  passwords[8].wrong = 3;
  open('UnlockPassword8Digits');
  const unlock = async (password: string) => {
    await screen.findByText('Qual é a sua senha de 8 dígitos?');
    await type('Senha de 8 dígitos', password);
    await pressEnter();
  };
  await unlock('99999999');
  await press('OK, ENTENDI');
  // The unlock screen is gone from the stack, so going back from ForgotPassword leads to the
  // login.
  await waitFor(() => expect(stack()).toEqual(['LoginContainer', 'ForgotPassword']));

  open('UnlockPassword8Digits');
  await unlock('11223344');
  await screen.findByText('Senha desbloqueada');
  expect(passwords[8].wrong).toBe(0);

  // After this, typing the right password no longer unblocks it, although the same entry worked a
  // moment ago.
  revokePassword(passwords, 8);
  open('UnlockPassword8Digits');
  await unlock('11223344');
  await screen.findByText(/Outra pessoa pode conhecer esta senha/);
  expect(() => checkPassword(passwords, '11223344')).toThrow('Senha bloqueada');
});

test("nobody can find out a password by guessing where it's unblocked", async () => {
  const { passwords } = await start();
  // The count starts at 5 here and not at 3. The right password now gets the same refusal as the
  // revoked one in the test above.
  passwords[8].wrong = 5;
  for (const [password, answer] of [
    ['99999999', /não foi informada corretamente/],
    ['11223344', /Outra pessoa pode conhecer esta senha/],
  ] as const) {
    open('UnlockPassword8Digits');
    await type('Senha de 8 dígitos', password);
    await pressEnter();
    await screen.findByText(answer);
    await press(/^OK/);
  }
});

test("a wrong 6-digit password leads to the bank's words, not to a new 8-digit one", async () => {
  // Replaces the sandbox's answer for this one operation. The form offers a new password only for
  // 8 digits, so with 6 digits the bank's message has to appear unchanged.
  const refusing = answerAnyone(unlockPassword6Digitos, () => {
    throw refuse(422, 'G176 - Senha não confere');
  });
  await start({ answers: [refusing] });
  open('UnlockPassword6Digits');
  await screen.findByText('Qual é a sua senha de 6 dígitos?');
  await type('Senha de 6 dígitos', '998877');
  await pressEnter();
  await screen.findByText(/G176 - Senha não confere/);
});

test("a mistake in the confirming password doesn't lose the new one", async () => {
  const { passwords, logIn } = await start();
  await logIn('marina');
  open('RegisterPassword4Digits');
  await type('Nova senha de 4 dígitos', '9081');
  await type('Repita a nova senha', '9081');
  await press('CONFIRMAR');
  await type('Senha de 8 dígitos', '99999999');
  await pressEnter();
  await screen.findByText('Senha incorreta. Você ainda tem 2 tentativas.');
  // Only the confirming password is typed again. That 9081 is saved afterwards shows that the new
  // password was kept through the failed attempt.
  await type('Senha de 8 dígitos', '11223344');
  await pressEnter();
  await waitFor(() => expect(passwords[4].text).toBe('9081'));
});

/**
 * Like replaceForgotten, goes as far as the fields for the new password and returns its number of
 * digits, so that one test can finish both journeys.
 */
async function changePassword() {
  open('ChangePassword6Digits');
  await type('Senha atual de 6 dígitos', '112233');
  return 6;
}

async function replaceForgotten() {
  // The test has logged in before, but this journey is for somebody without a session.
  KovUser.clear();
  open('ChangePasswordWithCard', { clientParameters: { mode: 'PF', agencia: '1234-5', conta: '45678-9', titularidade: 1 } });
  await type('Quatro últimos números', '4821');
  await type('Código de segurança do cartão', '123');
  await press('CONTINUAR');
  return 8;
}

test.each([
  ['changes a', changePassword, changePassword6Digits],
  ['replaces a forgotten', replaceForgotten, savePassword],
] as const)('whoever %s password and gets no answer learns that the new one may already count', async (_, begin, operation) => {
  const { bank, logIn, passwords } = await start();
  await logIn('marina');
  // The bank carries out the change, but its answer doesn't arrive. The app can't know which
  // password counts, so it must not report a plain failure.
  standBefore(bank).at(operation, lostAfter);
  const digits = await begin();
  // Cuts the new password to the length needed: 907856 for 6 digits, all of 90785612 for 8.
  const next = '90785612'.slice(0, digits);
  await type(`Nova senha de ${digits} dígitos`, next);
  await type('Repita a nova senha', next);
  await press('CONFIRMAR');
  await screen.findByText(/A nova talvez já esteja valendo/);
  expect(passwords[digits as 6].text).toBe(next);
});

test.each([
  ['aurora', 'Olá, Padaria Aurora Ltda'],
  ['helena', 'Olá, Helena'],
] as const)('before the login, the password centre offers %s the login of their own kind', async (name, greeting) => {
  const { logIn } = await start();
  await logIn(name);
  // Has to be read before the user is cleared, because it comes from the account of the session.
  const clientParameters = credentialsOf(KovUser.account as AccountRecord);
  KovUser.clear();
  open('PasswordCentralScreen', { clientParameters });
  await press('Para usar o cartão');
  // Blocking the 4-digit password is marked needsLogin, so the login appears first, with the
  // greeting for the customer given in the parameters.
  await press('Bloquear');
  await screen.findByText(greeting);
});

test("a company's employee changes the password of the key, which may contain letters", async () => {
  const { bank, logIn } = await start();
  await logIn('aurora');
  open('PasswordCentralScreen');
  await press('Para entrar na sua conta');
  await press('Alterar');
  await type('Senha atual de 8 dígitos', '11223344');
  // Contains a capital, small letters and a digit. The bank must receive it exactly as typed.
  await type('Nova senha de 8 dígitos', 'Forno7am');
  await type('Repita a nova senha', 'Forno7am');
  await press('CONFIRMAR');
  await screen.findByText('Senha alterada');
  expect(bank.customers.aurora.users[0].passwords[8].text).toBe('Forno7am');
});

test.each([
  ['', []],
  [", even if the bank doesn't tell the phones and customer numbers", [executeGetPhoneNumbers, executeGetUserData]],
])("a company's user replaces the forgotten password of one of the company's accounts%s", async (_, failing) => {
  const { bank } = await start();
  // Both lookups fail in the second case, yet the journey below is the same, so it may not depend
  // on their answers.
  for (const operation of failing) bank.misbehave(operation, 'fail');
  const { phone, users } = bank.customers.aurora;
  open('PasswordRecover', {
    type: CHANGE_TRANSACTIONAL_PASSWORD,
    enterpriseKey: 'KE100001',
    dependenciaOrigem: '12345',
    numeroContratoOrigem: '803210',
  });
  await press('CONTINUAR');
  // These are the last digits of the company's registered phone. In the journey with a card, the
  // field of the same name asks for the card's.
  await type('Quatro últimos números', phone.slice(-4));
  await press('Enviar código');
  await type('Código recebido', SMS_CODE);
  await type('Nova senha de 6 dígitos', '908172');
  await type('Repita a nova senha', '908172');
  await press('CONFIRMAR');
  await screen.findByText('Senha alterada');
  expect(users[0].passwords[6].text).toBe('908172');
});

test.each([
  ['neither a card nor biometrics', {}, false],
  ['biometrics alone', { indBiometria: true }, true],
])('in the password centre, a customer with %s can create a new password', async (_, known, opens) => {
  // The first case leaves both flags out, as they are optional in the answer, and expects the
  // explanation instead of the screen.
  const challenge = answerAnyone(doAccountChallenge, () => ({ idSessaoAvaliacao: '1', nomeCliente: 'Marina', ...known }));
  await start({ answers: [challenge] });
  open('PasswordCentralScreen');
  await press('Para entrar na sua conta');
  // The login has an entry called "Esqueci minha senha" too. Waiting for "Bloquear" makes sure
  // that the centre's own actions are there before the press.
  await screen.findByText('Bloquear');
  await press('Esqueci minha senha');
  if (opens) await waitFor(() => expect(stack()?.at(-1)).toBe('ForgotPassword'));
  else await screen.findByText(/^Para alterar sua senha por esquecimento/);
});

// Only the fields named in each case are compared. Without a type the form takes 8 digits, and any
// type other than "8digits" gives 6, even "4digits". A company gets "SuccessfulPassword" without a
// card, while a person without one is sent to "ATMConfirmation".
test.each([
  [{ hasCard: true }, { digits: 8, result: 'SuccessfulPassword' }],
  [
    { passwordType: '8digits', hasCard: false },
    { digits: 8, result: 'ATMConfirmation' },
  ],
  [{ passwordType: '6digits', hasCard: true }, { digits: 6 }],
  [
    { passwordType: '4digits', easyPasswordRecovery: true },
    { digits: 6, header: 'Cadastrar senha' },
  ],
  [{ clientParameters: { mode: 'PJ', enterpriseKey: 'J1' } }, { alphanumeric: true, result: 'SuccessfulPassword' }],
] as const)('a new password for %j', (params, expected) => {
  expect(newPasswordForm(params)).toMatchObject(expected);
});
