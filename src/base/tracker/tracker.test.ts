/*
 * Starts the tracker in the sandbox, reports activities through the ports and compares the road in
 * each breadcrumb that the phone received.
 */
import { expect, test } from 'vitest';
import { reportActivity } from '@/core/ports';
import { startSandbox } from '@/sandbox';
import { TrackerConfiguration } from './TrackerConfiguration';

test('a crash report contains the path since the last main screen', () => {
  const { phone } = startSandbox();
  TrackerConfiguration.onInitApp();
  TrackerConfiguration.onInitApp();
  // The repeated Receipt leaves no second crumb, and LoginContainer is a clearable screen, so the
  // road starts again there.
  for (const name of ['Pix', 'Receipt', 'Receipt', 'LoginContainer', 'NewAccount']) reportActivity({ kind: 'screen', name });
  // Isn't a screen, so it adds no crumb.
  reportActivity({ kind: 'press', name: 'Enter' });
  expect(phone.reported.map(([, road]) => road)).toEqual([
    'Pix',
    'Pix > Receipt',
    'LoginContainer',
    'LoginContainer > NewAccount',
  ]);
});
