import { KovRNSettings } from '@/core/shell';

/** "v9.4.0 (312)" becomes "9.4.0". */
const normalizeVersion = (text: string): string => /\d+(\.\d+)*/.exec(text)?.[0] ?? '0';

/** Negative when `a` is older than `b`, 0 when they are equal. "9.4" equals "9.4.0". */
function compare(a: string, b: string): number {
  const [left, right] = [a, b].map((text) => normalizeVersion(text).split('.').map(Number));
  for (let i = 0; i < Math.max(left.length, right.length); i++) {
    const difference = (left[i] ?? 0) - (right[i] ?? 0);
    if (difference) return difference;
  }
  return 0;
}

export const VersionUtil = {
  normalizeVersion,
  eq: (a: string, b: string): boolean => compare(a, b) === 0,
  lt: (a: string, b: string): boolean => compare(a, b) < 0,
};

let appVersion = '';

/** The application's version. It is "" until the shell has answered. */
export const VersionDataSource = { sharedInstance: { getVersion: () => appVersion } };

export async function loadAppVersion() {
  appVersion = await KovRNSettings.getAppVersion();
}

const rule = /^versao:\s*(<=|<|=|>=|>)\s*(\d[\d.]*)$/i;

export const isVersionRule = (text: string) => rule.test(text);

/** Checks a rule such as "versao:<9.2.0" against the running version. */
export function fitsVersion(text: string, version: string): boolean {
  const [, sign, limit] = rule.exec(text) ?? [];
  if (!limit || !version) return false;
  const difference = compare(version, limit);
  return { '<': difference < 0, '<=': difference <= 0, '=': difference === 0, '>=': difference >= 0, '>': difference > 0 }[
    sign
  ] as boolean;
}
