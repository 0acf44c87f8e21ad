/*
 * Checks how long a login, a fingerprint and a typed password stay valid, and what ends them
 * early. Most tests begin with two phones on one bank; they then replace a password or shift
 * performance.now, and see whether the next request still gets through.
 */
import { expect, test, vi } from 'vitest';
import { createCredential, loginPF, loginPJ } from '@/base/login/operations';
import { PasswordType } from '@/base/passwords';
import { checkCard, doAccountChallenge, lockPassword8Digits, savePassword, startChallenge } from '@/base/passwords/operations';
import { readDeviceStatus } from '@/core/authorisation/status';
import { installShell } from '@/core/shell';
import { revokePassword, startSandbox } from '@/sandbox';

const PASSWORD = '11223344';
const account = { agencia: '1234-5', conta: '45678-9', titularidade: 1 };

/** Marina has logged in on two phones, and can use her fingerprint on the other one. She now uses her own. */
async function start() {
  const other = startSandbox();
  await loginPF({ ...account, deviceId: 'other', senha: PASSWORD });
  // Must come before the second sandbox starts, so that the fingerprint belongs to the other
  // phone.
  const { credencial } = await createCredential({});
  const own = startSandbox({ bank: other.bank });
  await loginPF({ ...account, deviceId: 'own', senha: PASSWORD });
  // Requests leave from the phone whose shell was installed last. Calls therefore have to run one
  // after another, and the phone asked last stays in use.
  const on = ({ phone }: typeof own) => {
    installShell(phone);
    return readDeviceStatus().then(
      () => 'is logged in',
      ({ message }) => message,
    );
  };
  return { own, other, credencial, on };
}

const EXPIRED = 'Seu acesso expirou. Entre novamente para continuar.';

// With 9 minutes, the request at 234 still works and the one at 243, the 27th, fails: even steady
// use has a limit. With 11, the very first request is too late.
test.each([
  [9, 243],
  [11, 11],
])('whoever asks for something every %i minutes has to log in again after %i', async (pause, end) => {
  const { own, on } = await start();
  // Read before the mock is in place, which would otherwise call itself. From then on, time only
  // moves with `minutes`.
  const begin = performance.now();
  let minutes = 0;
  vi.spyOn(performance, 'now').mockImplementation(() => begin + minutes * 60_000);
  do {
    minutes += pause;
    // The phone looks for messages by itself, even if nobody uses it.
    await own.phone.KovRNNotificationManager.getMessages();
  } while ((await on(own)) !== EXPIRED);
  expect(minutes).toBe(end);
});

/**
 * The same device as in Marina's second login, so the password is changed from her own phone.
 */
const phone = { idDispositivo: 'own', idRegistroNotificacao: 'own' };

test.each<[string, () => Promise<unknown>]>([
  ['another takes its place', replacePassword],
  ['the customer blocks it', async () => lockPassword8Digits(await beginChange(), PASSWORD)],
  [
    'somebody types three wrong ones',
    async () => {
      // Each refusal is swallowed so that the loop reaches the third try.
      for (const _ of [1, 2, 3]) await loginPF({ ...account, senha: '99999999' }).catch(() => {});
    },
  ],
])('a password keeps nobody logged in, nor lets a fingerprint in, once %s', async (_, change) => {
  const { own, other, credencial, on } = await start();
  await change();
  // The phone from which the change was made stays logged in; the other one is out. It is asked
  // last, so the fingerprint below is tried on the phone that created it.
  expect([await on(own), await on(other)]).toEqual(['is logged in', EXPIRED]);
  await expect(loginPF({ ...account, senha: credencial })).rejects.toThrow('Acesso negado');
});

test("a customer's other phones tell of a new password, in case somebody else has created it", async () => {
  const { other } = await start();
  await replacePassword();
  expect(await other.phone.KovRNNotificationManager.getMessages()).toContain('Nova senha criada');
});

test('a login by fingerprint can only be created right after the password was typed, or a stolen login would last for ever', async () => {
  await start();
  const begin = performance.now();
  // Six minutes after the login is too late for a fingerprint. Typing the password again allows
  // it, although the clock stays shifted.
  vi.spyOn(performance, 'now').mockImplementation(() => begin + 6 * 60_000);
  await expect(createCredential({})).rejects.toThrow('entre de novo com sua senha');
  await loginPF({ ...account, senha: PASSWORD });
  expect(await createCredential({})).toHaveProperty('credencial');
});

test('whoever has only typed the first password of a company, and not yet chosen an account, is also out once it has changed', async () => {
  const login = { enterpriseKey: 'KE100002', titularidade: '1', senha: PASSWORD } as const;
  const { bank } = startSandbox();
  await loginPJ(login);
  // Succeeds without an account having been chosen, which shows that the refusal below comes from
  // the revoked password.
  await createCredential({});
  revokePassword(bank.customers.aurora.users[1].passwords, 8);
  await expect(createCredential({})).rejects.toThrow(EXPIRED);
});

async function beginChange() {
  // The evaluation session made here links the steps: replacePassword has the card checked under
  // it and then saves with the same one.
  const { idSessaoAvaliacao } = await doAccountChallenge({ ...account, ...phone, mode: 'PF' });
  const { idDesafio } = await startChallenge({ ...phone, codigoMotivo: '1' });
  return { ...account, mode: 'PF' as const, idSessaoAvaliacao, idDesafio };
}

async function replacePassword() {
  const change = await beginChange();
  const { idSessaoAvaliacao } = change;
  await checkCard({ idSessaoAvaliacao, finalCartao: '4821', codigoSeguranca: '123' });
  const next = { novaSenha: '90817264', confirmacaoNovaSenha: '90817264' };
  await savePassword({ ...change, ...next, tipoSenha: PasswordType.EightDigits });
}
