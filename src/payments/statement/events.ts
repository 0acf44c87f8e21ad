import { AnalyticsCentral, track } from '@/core/analytics';
import { type AssistantParams, readAssistantParams } from '../assistant';

export const sendStatementEvent = (category: string, action: string, name: string) =>
  track({ category, action, name, level: AnalyticsCentral.EVENT_TYPES.DEFAULT });

/** Confirms to the phone's voice assistant that the requested data is visible. */
export function sendGoogleAssistantActionIfNeeded(given?: AssistantParams) {
  const { token } = readAssistantParams(given);
  if (token) AnalyticsCentral.getInstance().sendGoogleAssistantActionStatus(token, true);
}
