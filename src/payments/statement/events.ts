import { AnalyticsCentral, track } from '@/core/analytics';

export const sendStatementEvent = (category: string, action: string, name: string) =>
  track({ category, action, name, level: AnalyticsCentral.EVENT_TYPES.DEFAULT });

/** Confirms to the phone's voice assistant that the requested data is visible. */
export function sendGoogleAssistantActionIfNeeded({ opr, params }: { opr?: string; params?: string } = {}) {
  if (!opr || !params) return;
  try {
    const { token } = JSON.parse(params);
    if (token) AnalyticsCentral.getInstance().sendGoogleAssistantActionStatus(token, true);
  } catch {} // the parameters weren't meant for the assistant
}
