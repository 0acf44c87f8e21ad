import type { EngagementSession } from '../session';

/** Returns undefined if the comparison is unknown. The callers handle that differently. */
function compare(comparison: string, actual: any, expected: any, contains: () => boolean): boolean | undefined {
  switch (comparison) {
    case 'EQUAL':
      return actual === expected;
    case 'NOT_EQUAL':
      return actual !== expected;
    case 'CONTAINS':
      return contains();
    case 'NOT_CONTAINS':
      return !contains();
    default:
      return undefined;
  }
}

const ORDERS = new Map<string, (left: any, right: any) => boolean>([
  ['===', (left, right) => left === right],
  ['>', (left, right) => left > right],
  ['>=', (left, right) => left >= right],
  ['<', (left, right) => left < right],
  ['<=', (left, right) => left <= right],
]);

/** 1.2.3 becomes 1002.003, so that 1.10 is later than 1.9. A version without a dot becomes 0. */
export function convertToDouble(version?: string): number {
  const parts = String(version ?? '').split('.');
  if (parts.length < 2) return 0;
  return Number(`0.${parts.map((part) => part.padStart(3, '0').slice(-3)).join('')}`) * 1_000_000 || 0;
}

/** For example `checkVersion('2.0', appVersion, '<=')`. Always false if the version to compare with is unknown. */
export const checkVersion = (version: string, held: string | undefined, operator: string): boolean =>
  Boolean(held && ORDERS.get(operator)?.(convertToDouble(version), convertToDouble(held)));

export interface Pilot {
  name?: string;
  values?: { type?: string; attr: string; comparison: string; value: unknown }[];
}

// Despite their names, both include the value itself.
const PILOT_ORDERS: Record<string, string> = { GREATER_THAN: '>=', LESS_THAN: '<=' };

/** Rules about unknown values are skipped. If the pilot can't be read at all, every customer is in it. */
export function applyPilotRules({ params, shared }: Pick<EngagementSession, 'params' | 'shared'>, pilot?: Pilot): boolean {
  if (!Array.isArray(pilot?.values)) return true;
  try {
    const results = pilot.values.map(({ type, attr, comparison, value }) => {
      const actual = Reflect.get(type === 'params' ? params : shared, attr);
      if (!actual) return true;
      const order = ORDERS.get(PILOT_ORDERS[comparison]);
      return order?.(actual, value) ?? compare(comparison, actual, value, () => JSON.stringify(actual).includes(String(value)));
    });
    return results.every(Boolean);
  } catch {
    return true;
  }
}

export interface PropertyRule {
  prop: string;
  comparison: string;
  value: unknown;
}

/**
 * Checks the rules in order and stops at the first one that fails. An unknown comparison also stops the check, but counts as
 * passed.
 */
export function checkPropertyRules(rules: PropertyRule[] | undefined, props: Record<string, any>): boolean {
  for (const { prop, comparison, value } of Array.isArray(rules) ? rules : []) {
    const passes = compare(comparison, props[prop], value, () => Boolean(props[prop]?.includes?.(value)));
    if (passes !== true) return passes === undefined;
  }
  return true;
}
