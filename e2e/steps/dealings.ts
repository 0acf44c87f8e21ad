/*
 * Drives the app through paying a bill, borrowing and investing, and offers the smaller moves that
 * these are made of. The transactions enter through `openFromMenu`, act on the last visible match
 * of a name, and wait for a text or button that appears with the result. Some customers see an
 * additional screen or choice on the way, so the code first waits for either possibility and then
 * looks which one came. Amounts are typed as digits in cents.
 */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { FILES_PATH } from '../../sandbox/hosts';
import { accessibilityProblems } from '../openBank';

// Transactions that several walks need. Each starts on a screen with the tab bar and ends with the result.

interface Customer {
  page: Page;
  /**
   * The sample customers' password if left out. A customer with another one must bring it.
   */
  password?: string;
}

const SAMPLE_PASSWORD = '11223344';
/**
 * Screens below the current one can remain in the document, so hidden matches are dropped and the
 * last visible one is taken.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();
const field = (page: Page, name: string | RegExp) => page.getByRole('textbox', { name }).filter({ visible: true }).last();
const see = (page: Page, heading: string | RegExp) =>
  page.getByRole('heading', { name: heading }).filter({ visible: true }).last().waitFor();

async function expectAccessible(page: Page) {
  expect(await accessibilityProblems(page)).toEqual([]);
}

/** Starts on a tab. The menu may still show the group that was opened last. */
export async function openFromMenu(page: Page, group: string, entry: string) {
  await page.getByRole('tab', { name: 'Menu' }).click();
  const [groupRow, back] = [button(page, new RegExp(`^${group}`)), button(page, 'Voltar')];
  // `isVisible` answers at once without waiting. While the menu is still loading it would say no,
  // and an open group would not be closed.
  await groupRow.or(back).first().waitFor();
  if (await back.isVisible()) await back.click();
  // A locator searches anew on each use, so this finds the row even if it only appeared after
  // going back.
  await groupRow.click();
  await button(page, new RegExp(`^${entry}`)).click();
}

/** The current screen must have finished loading. */
export async function backToTabs(page: Page) {
  // The accessible content of the whole page, as text that can be compared.
  const read = () => page.locator('body').ariaSnapshot();
  while (!(await page.getByRole('tab', { name: 'Menu' }).isVisible())) {
    const shown = await read();
    await page.goBack();
    // Waits until the screen has really changed, or the loop could go back twice from the same
    // one. A screen that is still loading changes by itself, which would be taken for the step
    // back.
    await expect.poll(read).not.toBe(shown);
  }
}

/**
 * For transactions that ask for the password after the button is pressed. `payBill` doesn't use it
 * because there the password comes first.
 */
async function sign({ page, password = SAMPLE_PASSWORD }: Customer, action: RegExp) {
  await button(page, action).click();
  await field(page, 'Senha de 8 dígitos').fill(password);
  await page.keyboard.press('Enter');
}

/** Uploads a sample document with one of the buttons that read bills. */
export async function readBill(page: Page, way: string, name: string, mimeType: string) {
  const buffer = await (await page.request.get(new URL(FILES_PATH + name, page.url()).href)).body();
  // Listens before the click, so that the chooser can't open unnoticed.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button(page, way).click()]);
  await chooser.setFiles({ name, mimeType, buffer });
}

/** Pays a school R$ 456,00. */
export async function payBill({ page, password = SAMPLE_PASSWORD }: Customer) {
  await openFromMenu(page, 'Pagamentos', 'Pagar boleto');
  await readBill(page, 'Ler de uma imagem', 'boleto.png', 'image/png');
  await page.getByText('para Escola Horizonte Azul').waitFor();
  await expectAccessible(page);
  await button(page, 'Continuar').click();
  await field(page, 'Senha de 8 dígitos').fill(password);
  await button(page, 'Pagar R$ 456,00').click();
  await see(page, 'Pagamento realizado');
  await expectAccessible(page);
}

/** Borrows R$ 3.000,00 over 24 months. */
export async function borrow(customer: Customer) {
  const { page } = customer;
  await openFromMenu(page, 'Empréstimos', 'Contratar empréstimo');
  await button(page, 'Simular empréstimo').click();
  await field(page, 'Valor do empréstimo').fill('300000');
  await button(page, /^Simular$/).click();
  // Whoever is only offered one kind of loan doesn't choose.
  const next = button(page, /^(Crédito Automático|Ver parcelas)/);
  // If "Ver parcelas" came instead, there is nothing to choose and the next line presses it.
  if (/^Crédito/.test(await next.innerText())) await next.click();
  await button(page, 'Ver parcelas').click();
  const term = page.getByRole('radio', { name: /^24 parcelas/ });
  await term.click();
  // Keeps the offered instalment, such as "R$ 152,30", to find it again in the result. If the row
  // shows none, the substitute text appears on no screen, and the last wait fails with it in the
  // message.
  const [instalment] = /R\$\s[\d,]+,\d\d/.exec(await term.innerText()) ?? ['no instalment'];
  await expectAccessible(page);
  await button(page, /^Continuar$/).click();
  await button(page, 'Continuar sem seguro').click();
  await page.getByRole('switch', { name: /^Autorizo o débito/ }).click();
  await button(page, 'Autorizar e continuar').click();
  await button(page, 'Aceitar e continuar').click();
  await sign(customer, /^Contratar R\$\s3\.000,00/);
  await see(page, 'Empréstimo contratado');
  await page.getByText(`24 x de ${instalment}`).waitFor();
  await expectAccessible(page);
}

/** Ends on the screen with the resulting profile. */
export async function answerInvestorProfile(page: Page) {
  await button(page, 'Responder questionário').click();
  for (let question = 1; question <= 5; question++) {
    // The number tells that the next question has arrived. Otherwise the same one could be
    // answered twice.
    await page.getByText(`Pergunta ${question} de 5`).waitFor();
    // Counted from zero, so this is the second answer. Given five times, it leads to the profile
    // that is expected below.
    await page.getByRole('radio').nth(1).click();
    await button(page, /^(Próxima|Ver meu perfil)$/).click();
  }
  await see(page, 'Moderado');
  await button(page, /^Continuar$/).click();
}

/** Invests R$ 1.000,00 in a goal. */
export async function saveForJourney(customer: Customer) {
  const { page } = customer;
  await openFromMenu(page, 'Investimentos', 'Objetivos');
  await button(page, 'Criar objetivo').click();
  await button(page, 'Viagem').click();
  const [question, target] = [button(page, 'Responder questionário'), field(page, 'Quanto quer juntar?')];
  // Either screen may come, and `isVisible` below doesn't wait for it.
  await question.or(target).first().waitFor();
  // Customers who invest for the first time are asked about their investor profile.
  if (await question.isVisible()) await answerInvestorProfile(page);
  // The goal is R$ 8.000,00. The 100000 below are the R$ 1.000,00 that the button to sign must
  // show.
  await target.fill('800000');
  await field(page, 'Quanto investir agora?').fill('100000');
  await field(page, 'Prazo em meses').fill('24');
  await button(page, /^Simular$/).click();
  await page.getByText(/^Devem faltar/).waitFor();
  await expectAccessible(page);
  await button(page, /^Continuar$/).click();
  await page.getByRole('checkbox', { name: /^Li e aceito/ }).click();
  await sign(customer, /^Investir R\$\s1\.000,00/);
  await button(page, 'Ver meus objetivos').waitFor();
}
