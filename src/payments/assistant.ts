import { readJson } from '@/core/request';

/** For screens that an operation has opened. The phone's voice assistant adds what was said as JSON text. */
export interface AssistantParams {
  opr?: string;
  params?: string;
}

/** Empty if the screen was opened in another way. With a `token`, the assistant waits to hear that the action is done. */
export function readAssistantParams<Said extends object>({
  opr,
  params,
}: AssistantParams = {}): Partial<Said> & { token?: string } {
  if (!opr || typeof params !== 'string') return {};
  try {
    return readJson(params) ?? {};
  } catch {
    return {}; // the text wasn't meant for the assistant
  }
}
