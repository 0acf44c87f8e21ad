import { KovRNCaptcha } from '@/core/shell';
import type { TokenResult } from './captcha';

/** In browsers, the sandbox's phone gives the token. */
export const findToken = (action: string, _time: number): Promise<TokenResult> =>
  KovRNCaptcha.getToken(action).catch(() => ({ success: false }));
