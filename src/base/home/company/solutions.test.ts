/*
 * Follows every shortcut of PJSolutionsList into the sandbox and compares its label with the title
 * of the screen it gets. The sandbox has to be started and logged in to before the fetch.
 */
import { expect, test } from 'vitest';
import type { TemplateJourney } from '@/core/records';
import { startSandbox } from '@/sandbox';
import { fetchScreen, screenRequest } from '@/templates/description/operations';
import { PJSolutionsList } from './solutions';

test.each(PJSolutionsList)("the company's shortcut $label leads to its own screen", async ({ label, target }) => {
  const { logIn } = startSandbox();
  await logIn('aurora');
  const journey = (target as { params: TemplateJourney }).params;
  const { parameters } = await fetchScreen(screenRequest(journey, { entryPoint: journey.entryPoint }));
  expect(parameters?.headerParams?.title).toBe(label);
});
