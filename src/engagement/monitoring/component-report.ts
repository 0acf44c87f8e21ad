// The rules come from the service. They choose which of its own services gets a report, but only what is listed here can be in it.
import { redact } from '@/core/shell/redact';
import { type EngagementSession, type Field, messageNamed, SENT } from '../session';
import { nameOf } from '../session/wire';
import type { Report } from './rules';

/** Properties that identify a component. They never contain what the customer has typed. */
const READABLE = ['accessibilityLabel', 'accessibilityRole', 'testID', 'label', 'labels', 'title', 'placeholder', 'disabled'];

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
  const target = messageNamed(report);
  if (!target) throw new Error('A rule names no service');
  const { fields: base = [], directEvent, addBundle } = report;

  if (base.length > 0 || report.props) {
    const fields = [...base, ...fieldsOf(report, props, argument)];
    if (fields.length === 0) return;
    const { bundleName } = session.params;
    if (addBundle && bundleName && nameOf(target) === nameOf(SENT.monitoration))
      fields.push({ name: 'bundleName', value: bundleName });
    session.publish(target, fields);
  } else if (directEvent) {
    const { name, value } = directEvent.params ?? {};
    // The service may keep facts of its own here, which its pilots then ask for.
    if (name && value != null) Object.assign(session.params, { [name]: value });
    void session.pullTo(target, base);
  }
}
