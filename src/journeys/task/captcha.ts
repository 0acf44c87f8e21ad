import { KovError } from '@/core/errors';
import { timeoutPromise } from '@/core/request';
import { NOT_AVAILABLE } from '@/core/shell';
import { findToken } from './captchaPage';

const TOKEN_COMES_IN = 10_000;

export class CaptchaRefused extends KovError {
  constructor(text = 'Neste momento não foi possível comunicar com o servidor. Tente novamente mais tarde.') {
    super(text, { nothingDone: true });
  }
}

export interface TokenResult {
  success: boolean;
  /** "timeout", or "no key" if this build of the application can't prove anything. */
  reason?: string;
  token?: string;
}

/** Proves that the customer is a human being. `action` tells the bank what it is for. */
export async function askToken(action: string): Promise<TokenResult> {
  const result = await timeoutPromise(findToken(action, TOKEN_COMES_IN), TOKEN_COMES_IN).catch(() => ({
    success: false,
    reason: 'timeout',
  }));
  if (result.reason === 'no key') throw new CaptchaRefused(NOT_AVAILABLE);
  return result;
}
