import { AnalyticsCentral, track } from '@/core/analytics';

export const sendStatementEvent = (category: string, action: string, name: string) =>
  track({ category, action, name, level: AnalyticsCentral.EVENT_TYPES.DEFAULT });

/** The phone's voice assistant waits to hear that what it was asked for is on the screen. */
export function sendGoogleAssistantActionIfNeeded({ opr, params }: { opr?: string; params?: string } = {}) {
  if (!opr || !params) return;
  try {
    const { token } = JSON.parse(params);
    if (token) AnalyticsCentral.getInstance().sendGoogleAssistantActionStatus(token, true);
  } catch {} // somebody else's parameters
}
