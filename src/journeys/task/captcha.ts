import { KovError } from '@/core/errors';
import { timeoutPromise } from '@/core/request';
import { KovRNCaptcha } from '@/core/shell';

const TOKEN_COMES_IN = 10_000;

export class CaptchaRefused extends KovError {
  constructor() {
    super('Neste momento não foi possível comunicar com o servidor. Tente novamente mais tarde.', { nothingDone: true });
  }
}

interface TokenResult {
  success: boolean;
  reason?: string;
  token?: string;
}

/** Lets the phone prove that the customer is a human being. `action` tells the bank what it is for. */
export function askToken(action: string): Promise<TokenResult> {
  const result = KovRNCaptcha.getToken(action).catch(() => ({ success: false }));
  return timeoutPromise(result, TOKEN_COMES_IN).catch(() => ({ success: false, reason: 'timeout' }));
}
