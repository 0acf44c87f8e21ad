import { AnalyticsCentral } from '@/core/analytics';

/** Takes a token of a product's table of tags. */
export function sendAdjustEvent(token?: string): void {
  if (token) AnalyticsCentral.getInstance().sendAdjustEventWithToken(token);
}
