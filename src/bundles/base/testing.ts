import { screen, waitFor, within } from '@testing-library/react';
import { expect, vi } from 'vitest';
import type { Scenes } from '@/core/bundles';
import { pressEnter, pushScreen, type } from '@/journeys/flow/testing';
import { gateway, sandbox } from '@/journeys/testing';
import { packageModules } from '@/services/fee-packages/screens';
import { companyPointsModules } from '@/services/rewards/company-points/screens';

const tables = import.meta.glob<Record<string, Scenes>>('/src/**/screens.ts', { eager: true });
const modules = Object.values({ ...packageModules, ...companyPointsModules });
const { HomeTabContainer: _, ...everyScreen }: Scenes = Object.assign(
  {},
  ...Object.values(tables).flatMap(Object.values),
  ...modules,
);

/** The screens of all bundles. The home is missing, because tests have a short one. */
export { everyScreen };

/** Opens the last screen of a journey. The draft only needs what that screen reads. */
export const openLast = (name: string, flow: { keep(draft: never): string }, draft: object) =>
  pushScreen(name, { flow: flow.keep(draft as never) });

export const PASSWORD = '11223344';

/** Waits until this has been sent so often. If a sheet asks for the password before that, the customer types it. */
export async function seeSent(operation: { path: string }, count: number) {
  const isSent = () => gateway.sent(operation) === count;
  const sheets = () => screen.queryAllByTestId('MODAL_CONTENT_VIEW_TEST_ID');
  await waitFor(() => expect(isSent() || sheets().some((sheet) => within(sheet).queryByLabelText(/^Senha /))).toBeTruthy());
  if (isSent()) return;
  await type(/^Senha/, PASSWORD);
  await pressEnter();
  await waitFor(() => expect(gateway.sent(operation)).toBe(count));
}

/** All texts of the page, with what is in its fields. */
export const readScreen = () =>
  document.body.textContent + [...document.querySelectorAll('input')].map(({ value }) => value).join(' ');

/** Until the bank has answered everything, and neither has the screen changed nor has anything else been asked. */
export async function untilDrawn() {
  const { mock } = vi.mocked(sandbox.bank.handle);
  const look = () => mock.calls.length + readScreen();
  const isWaiting = () => mock.settledResults.some(({ type }) => type === 'incomplete');
  for (let before = ''; before !== look() || isWaiting(); ) {
    before = look();
    await new Promise((resolve) => setTimeout(resolve, 25));
    await vi.dynamicImportSettled();
  }
}
