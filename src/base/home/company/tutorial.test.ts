/*
 * Checks that the tutorial's flag is unset in a fresh sandbox, can be set, and reads as not
 * displayed after being taken back.
 */
import { expect, test } from 'vitest';
import { startSandbox } from '@/sandbox';
import { HomeTutorialPJ } from './tutorial';

test('a company sees the tutorial of its home once', async () => {
  startSandbox();
  expect(await HomeTutorialPJ.tutorialWasDisplayed()).toBe(false);
  await HomeTutorialPJ.setTutorialWasDisplayed(true);
  expect(await HomeTutorialPJ.tutorialWasDisplayed()).toBe(true);
  await HomeTutorialPJ.setTutorialWasDisplayed(false);
  expect(await HomeTutorialPJ.tutorialWasDisplayed()).toBe(false);
});
