import type { ComponentType } from 'react';
import { currentSession } from '../session';
import { monitorOf } from './Monitor';
import type { Report } from './rules';

interface Configuration {
  /** The name of the component in the service's rules. */
  component: string;
  /** The handlers that rules can refer to. */
  events?: string[];
  /** Reported even without a rule. */
  report?: Report;
}

/** Returns the component's handlers, which now report each call first. */
export function useMirvoEvent({ component, events = ['onPress'], report }: Configuration, props: Record<string, any>) {
  const monitored =
    (event: string) =>
    (argument: unknown, ...more: unknown[]) => {
      const session = currentSession();
      session?.attempt(() => monitorOf(session).componentEvent(component, event, props, argument, report));
      return props[event](argument, ...more);
    };
  return Object.fromEntries(events.filter((event) => props[event]).map((event) => [event, monitored(event)]));
}

/** Wraps a component so that the service can monitor its events. The ref is passed on, since it's an ordinary property here. */
export function withMirvoEvent<C extends ComponentType<any>>(Component: C, configuration: Configuration): C {
  const Wrapped: ComponentType<object> = Component;
  const Monitored = (props: object) => <Wrapped {...props} {...useMirvoEvent(configuration, props)} />;
  const statics = typeof Component === 'function' ? { ...Component } : {};
  return Object.assign(Monitored, statics, { displayName: Component.displayName ?? Component.name }) as unknown as C;
}
