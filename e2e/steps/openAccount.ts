/*
 * Opens a new account from the first screen to the first login, using only the keyboard. `begin`
 * starts the application and returns the keys, which the steps in `TASKS` then use to complete one
 * screen each, looked up by its title. The tasks that create the passwords have to come before the
 * contract and `logInToNewAccount`, which enter the same constants again. `payByPix` works on a
 * page of its own, where another customer sends money.
 */
import type { Page } from 'playwright-core';
import type { TestContext } from 'vitest';
import { declineFinger, logIn } from '../logIn';
import { openBank } from '../openBank';

/**
 * The length counts as well as the digits, because `createPassword` builds the field's label from
 * it. This one is for logging in, `SHORT_PASSWORD` for signing the contract.
 */
export const PASSWORD = '58203917';
export const SHORT_PASSWORD = '739104';

/** A customer who only uses the keyboard. */
export function keyboardOf(page: Page) {
  // If several visible elements match, the last one in the document is used.
  const find = (role: Parameters<Page['getByRole']>[0], name: string | RegExp) =>
    page.getByRole(role, { name }).filter({ visible: true }).last();
  // Labels match from their start and with the same case, so "CPF" also finds a longer label that
  // begins with it. Brackets and question marks are escaped: "Solteiro(a)" becomes
  // `^Solteiro\(a\)`. Other special characters keep their meaning in the expression, so callers
  // have to escape them themselves.
  const starting = (label: string) => new RegExp(`^${label.replace(/[()?]/g, '\\$&')}`);
  const keys = {
    page,
    see: (title: string) => find('heading', title).waitFor(),
    press: (name: string) => find('button', starting(name)).press('Enter'),
    // Space selects a radio button or toggles a checkbox, so marking a checkbox twice clears it
    // again.
    mark: (role: 'radio' | 'checkbox', name: string) => find(role, starting(name)).press('Space'),
    // Sends one key after the other and, unlike `fill`, doesn't clear the field first.
    type: (label: string, text: string) => find('textbox', starting(label)).pressSequentially(text),
    /** Uses a screenshot instead of a photograph. */
    async photograph(button: string) {
      const buffer = await page.screenshot();
      // The wait has to begin before the button is pressed, or the event could be over before
      // anyone listens for it.
      const [chooser] = await Promise.all([page.waitForEvent('filechooser'), keys.press(button)]);
      await chooser.setFiles({ name: 'foto.png', mimeType: 'image/png', buffer });
    },
    // The label's button opens a dialog with the options. Until it has gone, the next step might
    // find its elements instead of the form's.
    async select(label: string, option: string) {
      await keys.press(label);
      await keys.mark('radio', option);
      await page.getByRole('dialog').waitFor({ state: 'hidden' });
    },
  };
  return keys;
}
export type Keys = ReturnType<typeof keyboardOf>;

export async function giveCpf({ press, type, mark }: Keys, cpf: string) {
  await press('QUERO SER CLIENTE');
  await press('Conta para você');
  await type('CPF', cpf);
  await mark('checkbox', 'Autorizo');
  await press('Continuar');
}

/**
 * Ends after "Começar", where the tasks begin. The name given here fits the e-mail address in the
 * contact task.
 */
export async function begin(cpf: string, context?: TestContext) {
  const keys = keyboardOf(await openBank({}, context));
  await giveCpf(keys, cpf);
  await keys.type('Nome completo', 'Joana Reis');
  await keys.press('Continuar');
  await keys.press('Conta Digital');
  await keys.press('AVANÇAR');
  await keys.press('Começar');
  return keys;
}

/**
 * A password of 6 digits looks for "Nova senha de 6 dígitos", so one function serves both password
 * tasks.
 */
export async function createPassword({ type, press }: Keys, password: string) {
  await type(`Nova senha de ${password.length} dígitos`, password);
  await type('Repita a nova senha', password);
  await press('Criar senha');
}

/** What the applicant does in each task, by the task's title. */
export const TASKS: Record<string, (keys: Keys) => Promise<void>> = {
  async 'Como entramos em contato com você?'({ type, press }) {
    await type('Celular com DDD', '61988887777');
    await type('E-mail', 'joana.reis@exemplo.com.br');
    await press('Continuar');
    // These digits also match `PASSWORDS` in leftBehind.ts, so a trace of this code would count as
    // a leftover password there.
    await type('Código recebido', '112233');
    await press('CONFIRMAR');
    await press('AVANÇAR');
  },
  async 'Conte um pouco sobre você'({ type, select, mark, press }) {
    await type('Data de nascimento', '10031994');
    await select('UF de nascimento', 'Distrito Federal');
    await select('Cidade de nascimento', 'Brasília');
    await type('Nome da mãe', 'Ana Reis');
    await type('Nome do pai', 'Rui Reis');
    await select('Sexo', 'Feminino');
    await select('Escolaridade', 'Ensino médio');
    await select('Estado Civil', 'Solteiro(a)');
    // Answers only the last visible question that offers "Não".
    await mark('radio', 'Não');
    await press('Continuar');
  },
  async 'Qual é o seu documento?'({ type, select, press }) {
    await select('Tipo de documento', 'Carteira de identidade');
    await type('Número do documento', '1234567');
    await type('Órgão emissor', 'SSP');
    await select('Estado emissor', 'Distrito Federal');
    await type('Data de emissão', '05062015');
    await press('Continuar');
  },
  async 'Onde você mora?'({ type, select, press }) {
    await type('CEP', '70297400');
    await type('Número', '101');
    await select('Tipo de imóvel', 'Próprio');
    await press('Continuar');
  },
  async 'O que você faz?'({ select, press }) {
    await select('Profissão', 'Estudante');
    await press('Continuar');
  },
  async 'Fotografe seu documento'({ press, photograph }) {
    // Each side goes through the same three steps, and the task ends with the second "Usar Essa",
    // without a "Continuar".
    for (const side of ['Frente do documento', 'Verso do documento']) {
      await press(side);
      await photograph('Tirar uma foto');
      await press('Usar Essa');
    }
  },
  'Agora, uma selfie': ({ photograph }) => photograph('Tirar selfie'),
  async 'Quer trazer seu histórico'({ mark, press }) {
    await mark('radio', 'Agora não');
    await press('Continuar');
  },
  'Sua proposta foi aprovada!': ({ press }) => press('Continuar'),
  'Quer também um cartão de crédito?': ({ press }) => press('Quero um cartão'),
  async 'Escolha seu cartão.'({ press }) {
    await press('Lumeno Livre');
    await press('Quero este cartão');
  },
  'Onde você quer receber o cartão?': ({ press }) => press('Continuar'),
  'Suas senhas são só suas': ({ press }) => press('ENTENDI'),
  'Crie sua senha de 8 dígitos': (keys) => createPassword(keys, PASSWORD),
  'Crie sua senha de 6 dígitos': (keys) => createPassword(keys, SHORT_PASSWORD),
  async 'Leia e assine seu contrato'({ page, press, type }) {
    await press('Confirmar');
    await type('Senha de 6 dígitos', SHORT_PASSWORD);
    // Goes to whatever has the focus, which is the password field after `type`.
    await page.keyboard.press('Enter');
  },
};

export async function logInToNewAccount({ page, see, press, type }: Keys) {
  await see('Sua conta está aberta!');
  await press('Acessar minha conta');
  await type('Senha de 8 dígitos', PASSWORD);
  await page.keyboard.press('Enter');
  await declineFinger(page, page.getByText('Saldo disponível'));
}

/** Another customer of the bank sends money. */
export async function payByPix(key: string, amount: string, context?: TestContext) {
  const { page, press, type, see } = keyboardOf(await openBank({}, context));
  await logIn(page);
  // `press` would accept any button whose name starts with "Pix", so this one asks for the exact
  // name.
  await page.getByRole('button', { name: 'Pix', exact: true }).press('Enter');
  await type('Informe a chave Pix', key);
  await page.keyboard.press('Enter');
  await type('Valor', amount);
  await page.keyboard.press('Enter');
  await type('Senha de 8 dígitos', '11223344');
  // The string holds `R\$`, because `starting` doesn't escape the dollar sign. Unescaped, it would
  // mean the end of the name, and a button with an amount after it wouldn't match.
  await press('Enviar R\\$');
  await see('Pix enviado');
}
