/*
 * Walks through whole account openings in a browser and checks that the new accounts can be used.
 * The two personal walks loop over TASKS, where a title is the screen to wait for and its function
 * fills that screen in. The company walk spells out its own steps and borrows only the document
 * step and the passwords. The walks run at the same time, so each has its own applicant and test
 * context.
 */
import { expect, test, vi } from 'vitest';
import { declineFinger } from '@/e2e/logIn';
import { accessibilityProblems, openBank } from '@/e2e/openBank';
import { balanceOf } from '@/e2e/steps/balanceOf';
import {
  begin,
  createPassword,
  giveCpf,
  keyboardOf,
  logInToNewAccount,
  PASSWORD,
  payByPix,
  SHORT_PASSWORD,
  TASKS,
} from '@/e2e/steps/openAccount';

// Each walk passes about twenty screens. If one gets stuck, its own step fails, so this limit only has to be high enough for a
// busy machine.
vi.setConfig({ testTimeout: 240_000 });

test.concurrent('a person opens an account using only the keyboard, and receives a Pix', async (context) => {
  const keys = await begin('93541134780', context);
  // Object.entries keeps the order in which TASKS is written, so that order has to match the order
  // of the screens.
  for (const [title, fill] of Object.entries(TASKS)) {
    await keys.see(title);
    await fill(keys);
  }
  await keys.see('Sua conta está aberta!');
  expect(await accessibilityProblems(keys.page)).toEqual([]);
  // The account's own CPF serves as the Pix key. A new account starts at zero, so the payment of
  // 5000 must leave a balance of exactly 5000.
  await payByPix('935.411.347-80', '5000', context);
  await logInToNewAccount(keys);
  expect(await balanceOf(keys.page)).toBe(5000);
});

test.concurrent('applicants who leave, or whose app closes, return to the same step', async (context) => {
  const cpf = '04738291009';
  const keys = await begin(cpf, context);
  const { page, press, see } = keys;
  // Keyed by the title of the step where the walk is broken off, once by leaving and once by
  // reloading the page. A title that isn't in TASKS would be skipped without failing the test, so
  // both places must change together.
  const interruptions: Record<string, () => Promise<unknown>> = {
    async 'Qual é o seu documento?'() {
      // The first press only raises the question; the second one, below, confirms it.
      await press('Sair');
      await see('Quer sair agora?');
      await press('Sair');
      await page.getByRole('button', { name: 'QUERO SER CLIENTE' }).waitFor();
    },
    'Crie sua senha de 6 dígitos': () => page.reload(),
  };
  for (const [title, fill] of Object.entries(TASKS)) {
    await see(title);
    if (interruptions[title]) {
      await interruptions[title]();
      // Checked before the CPF is given again, while the applicant is away: the cookies and local
      // storage of the browser must not hold any of these personal values.
      expect(JSON.stringify(await page.context().storageState())).not.toMatch(/Joana|04738291009|61988887777|58203917/i);
      await giveCpf(keys, cpf);
      await see('Joana, falta pouco');
      await press('Continuar pedido');
      // The same title has to come back, and only then is the step filled in, so each interrupted
      // step is seen twice and completed once.
      await see(title);
    }
    await fill(keys);
  }
  await logInToNewAccount(keys);
});

test.concurrent('a company opens an account and logs in with its new key', async (context) => {
  const keys = keyboardOf(await openBank({}, context));
  const { page, press, type, see, mark, photograph } = keys;
  await press('QUERO SER CLIENTE');
  await press('Conta para sua empresa');
  await type('CNPJ da empresa', '44555666000181');
  await type('CPF de quem representa', '12345678909');
  await press('Continuar');
  await see('Para qual telefone enviamos o código?');
  await press('Continuar');
  await type('Código recebido', '112233');
  await press('CONFIRMAR');
  await press('AVANÇAR');
  await see('Como falamos com quem representa a empresa?');
  await press('Continuar');

  await TASKS['Fotografe seu documento'](keys);
  await see('Comprove o endereço');
  await page.getByRole('button', { name: /^Comprovante|^Foto/ }).press('Enter');
  await photograph('Tirar uma foto');
  await press('Usar Essa');
  await photograph('Tirar selfie');

  await mark('radio', 'Essencial');
  await press('Quero o Essencial');
  await createPassword(keys, SHORT_PASSWORD);
  // The key is on screen between the two passwords, so it has to be read now. The login must show
  // the same key after the contract is signed.
  const key = await page.getByText(/^KE\d{6}$/).innerText();
  await createPassword(keys, PASSWORD);
  await see('Confira e assine o contrato');
  await type('Senha de 6 dígitos', SHORT_PASSWORD);
  expect(await accessibilityProblems(page)).toEqual([]);
  await press('Assinar e abrir a conta');

  await page.getByText(`Chave ${key}`).waitFor();
  await type('Senha alfanumérica de 8 dígitos', PASSWORD);
  await page.keyboard.press('Enter');
  await declineFinger(page, page.getByRole('textbox', { name: 'Senha da conta, de 6 dígitos' }));
  await type('Senha da conta, de 6 dígitos', SHORT_PASSWORD);
  await press('ENTRAR');
  await page.getByText('Olá, Oficina Horizonte').waitFor();
});
