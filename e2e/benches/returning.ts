import type { Page } from 'playwright-core';
import { logIn, logInAs } from '../logIn';
import { openBank } from '../openBank';
import { openSlowly } from './measure';

const PASSWORD = { name: 'Senha de 8 dígitos' };

/** Runs in the page. */
export const isHomeDrawn = () =>
  [...document.querySelectorAll('button')].some(({ textContent }) => /^Saldo disponível.*\d$/.test(textContent));

/**
 * Logs in a customer whose next login leads straight to the home. Each call of the returned function is a cold start, with the
 * password already typed.
 */
export async function returningCustomer() {
  const page = await openBank();
  await logIn(page);
  // The phone offers the fingerprint login twice.
  await page.reload();
  await page.getByRole('textbox', PASSWORD).fill('11223344');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'AGORA NÃO' }).click();
  await page.getByText('Saldo disponível').waitFor();
  const phone = await page.context().storageState();

  return async () => {
    const start = await openSlowly({ path: '/', phone, isReady: () => document.querySelector('input') !== null });
    await start.page.getByRole('textbox', PASSWORD).pressSequentially('11223344', { delay: 250 });
    return { page: start.page, coldStart: start.milliseconds };
  };
}

/**
 * For journeys that start before the login: closes the person's page, since its start has been measured, and opens the app on an
 * equally slow phone without any stored data.
 */
export async function visitorInsteadOf(person: Page): Promise<Page> {
  await person.context().close();
  return (await openSlowly({ path: '/', isReady: () => document.querySelector('button') !== null })).page;
}

/** For journeys that only companies, farmers or customers abroad have. */
async function insteadOf(person: Page, kind: keyof typeof logInAs): Promise<Page> {
  const page = await visitorInsteadOf(person);
  await logInAs[kind](page);
  return page;
}
export const companyInsteadOf = (person: Page) => insteadOf(person, 'company');
export const farmerInsteadOf = (person: Page) => insteadOf(person, 'farmer');
export const abroadInsteadOf = (person: Page) => insteadOf(person, 'abroad');

/** Other processes on the machine can only add time, so the lowest values are the most accurate. */
export function quietest(rounds: { coldStart: number; milliseconds: number; task: number }[]) {
  const least = (cost: keyof (typeof rounds)[number]) => Math.min(...rounds.map((round) => round[cost]));
  const [coldStart, milliseconds] = [least('coldStart'), least('milliseconds')];
  const costs = { coldStart, milliseconds, shareOfColdStart: milliseconds / coldStart, longestTask: least('task') };
  console.table(costs);
  return costs;
}
