import type { EngagementSession } from '../session';

/** Nothing for a comparison that isn't known: each caller has its own idea of what that means. */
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

/** 1.2.3 gives 1002.003, so that 1.10 is later than 1.9. A version without a point gives 0. */
export function convertToDouble(version?: string): number {
  const parts = String(version ?? '').split('.');
  if (parts.length < 2) return 0;
  return Number(`0.${parts.map((part) => part.padStart(3, '0').slice(-3)).join('')}`) * 1_000_000 || 0;
}

/** `checkVersion('2.0', appVersion, '<=')`. Never true while the held version is unknown. */
export const checkVersion = (version: string, held: string | undefined, operator: string): boolean =>
  Boolean(held && ORDERS.get(operator)?.(convertToDouble(version), convertToDouble(held)));

export interface Pilot {
  name?: string;
  values?: { type?: string; attr: string; comparison: string; value: unknown }[];
}

// Despite their names these two include the equal value.
const PILOT_ORDERS: Record<string, string> = { GREATER_THAN: '>=', LESS_THAN: '<=' };

/** A rule about something that isn't known is skipped, and a pilot that can't be read lets everybody in. */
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

/** In their order: the first that fails decides, and so does the first unknown comparison, in favour. */
export function checkPropertyRules(rules: PropertyRule[] | undefined, props: Record<string, any>): boolean {
  for (const { prop, comparison, value } of Array.isArray(rules) ? rules : []) {
    const passes = compare(comparison, props[prop], value, () => Boolean(props[prop]?.includes?.(value)));
    if (passes !== true) return passes === undefined;
  }
  return true;
}
