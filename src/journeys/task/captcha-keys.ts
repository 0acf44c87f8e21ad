/**
 * The site keys that the reCAPTCHA service has issued for the bank's page of screens (`OSTREL_SERVER`). Enter them before a release:
 * without a key, nobody can open an account while the bank asks for a captcha. They aren't secret.
 */
export const SITE_KEYS = { production: '', test: '' };
