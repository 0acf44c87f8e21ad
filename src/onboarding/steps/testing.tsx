/*
 * Helpers for tests of the individual steps. `prepareSteps` sets up the bundle once per test file,
 * then `at` creates a request in the sandbox, moves it to a task and opens the screen. The others
 * act on that screen as a customer would, by label and text.
 */
import { field, press, see, type } from '@/journeys/flow/testing';
import { standBefore } from '@/journeys/testing';
import { openings, type Product, startSandbox } from '@/sandbox';
import type { OpeningClient } from '../core/client';
import type { Task } from '../core/tasks';
import { openingScreens } from '../screens';
import { openRequest, prepareOpening } from '../testing';

/** For test files about an applicant's steps. */
export const prepareSteps = () => prepareOpening(openingScreens, { NewAccount: { screen: () => <p>Login</p> } });

export const [NEWCOMER, CARD_HOLDER, ACCOUNT_HOLDER] = ['52998224725', '22255588846', '12345678909'];

interface Start {
  product?: Product;
  cpf?: string;
  client?: Partial<OpeningClient>;
  sandbox?: ReturnType<typeof startSandbox>;
}

/** Opens the screen of this task in Joana's application. */
export async function at(
  task: Task,
  { product = openings.PRODUCTS.digital, cpf = NEWCOMER, client, sandbox = startSandbox() }: Start = {},
) {
  const request = openings.begin(sandbox.bank, product, { cpf, name: 'Joana Reis' });
  // Has to come before `describe`, so that the application opens from a request that already
  // stands at this task.
  openings.skipTo(request, task);
  const gateway = standBefore(sandbox.bank);
  await openRequest(openings.describe(request), client);
  return { ...sandbox, request, gateway, file: openings.fileOf(request) };
}

/**
 * Finds the field whose label starts with this text and a comma, so "Estado" doesn't match "Estado
 * civil, ". The label becomes part of a pattern, so characters such as parentheses would need
 * escaping.
 */
export async function choose(label: string, option: string) {
  (await field(new RegExp(`^${label}, `))).click();
  await press(option);
}

/**
 * Waits for the alert's text first, so a test fails here if the alert never comes.
 */
export async function dismiss(alert: string | RegExp) {
  await see(alert);
  await press(/^ok$/i);
}

export const typeCode = (code = '112233') => type('Código recebido', code);
