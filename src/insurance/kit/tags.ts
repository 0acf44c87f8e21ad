import { AnalyticsCentral } from '@/core/analytics';

/** Sends an analytics token from a product's table. */
export function sendAdjustEvent(token?: string): void {
  if (token) AnalyticsCentral.getInstance().sendAdjustEventWithToken(token);
}
