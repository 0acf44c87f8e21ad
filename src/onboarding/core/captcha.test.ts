/*
 * Checks on a fake clock that the guard holds a company's application back for its full 2000 ms,
 * token or not.
 */
import { expect, test, vi } from 'vitest';
import { FeatureFlag } from '@/core/features';
import { withCaptcha } from './captcha';
import { KovClientManager } from './client';

vi.unmock('@/core/date/pause');

test('even with the captcha turned off, an application is sent after two seconds and not before', async ({ onTestFinished }) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  vi.spyOn(FeatureFlag, 'isFeatureEnabledRuleException').mockReturnValue(false);
  KovClientManager.begin({ variant: 'company', initialRoute: '' });
  const leaves = vi.fn();
  void withCaptcha.guard().then(leaves);
  await vi.advanceTimersByTimeAsync(1999);
  expect(leaves).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  // No token was requested, so the result is empty and lacks `backend-validation-key`.
  expect(leaves).toHaveBeenCalledWith({});
});
