// The rules come from the service. They can only choose from what is listed here, and can't reach anything else.
import { redact } from '@/core/shell/redact';
import { type EngagementSession, type Field, SENT } from '../session';
import { nameOf } from '../session/wire';
import type { Report } from './rules';

const TARGETS = [SENT.monitoration, SENT.bundleState];

/** Properties that identify a component. They never contain what the customer has typed. */
const READABLE = ['accessibilityLabel', 'accessibilityRole', 'testID', 'label', 'labels', 'title', 'placeholder', 'disabled'];

const SETTABLE = ['appChannel', 'screenID'];

export const readableOf = (props: Record<string, unknown>): Record<string, any> =>
  Object.fromEntries(READABLE.map((name) => [name, props[name]]));

function fieldsOf({ props: wanted }: Report, props: Record<string, any>, argument: unknown): Field[] {
  return (Array.isArray(wanted) ? wanted : []).flatMap(({ prop, name = prop, args }) => {
    // Only accept a position in a list: the argument could also be typed text.
    const value = args ? Number.isInteger(argument) && props[prop]?.[argument as number] : props[prop];
    return typeof value === 'string' && value ? [{ name, value: redact(value) }] : [];
  });
}

/** `props` must already be limited to the readable ones. */
export function sendEventInteraction(session: EngagementSession, report: Report, props: object, argument?: unknown): void {
  const target = TARGETS.find((known) => nameOf(known) === nameOf(report));
  if (!target) throw new Error(`No rule may send to ${nameOf(report)}`);
  const { fields: base = [], directEvent, addBundle } = report;

  if (base.length > 0 || report.props) {
    const fields = [...base, ...fieldsOf(report, props, argument)];
    if (fields.length === 0) return;
    const { bundleName } = session.params;
    if (addBundle && bundleName && target === SENT.monitoration) fields.push({ name: 'bundleName', value: bundleName });
    session.publish<Field[] | object>(target, fields);
  } else if (directEvent) {
    const { name = '', value } = directEvent.params ?? {};
    if (SETTABLE.includes(name) && value) Object.assign(session.params, { [name]: String(value) });
    void session.pullTo<Field[] | object>(target, base);
  }
}
