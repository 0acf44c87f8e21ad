import type { ComponentType } from 'react';
import { currentSession } from '../session';
import { monitorOf } from './Monitor';
import type { Report } from './rules';

interface Configuration {
  /** What the service's rules call the component. */
  component: string;
  /** The handlers that rules may listen to. */
  events?: string[];
  /** What it reports without any rule. */
  report?: Report;
}

/** The component's handlers, each of which first reports its call. */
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

/** The same component, whose events the service can ask for. Its ref is one of its properties, and goes along. */
export function withMirvoEvent<C extends ComponentType<any>>(Component: C, configuration: Configuration): C {
  const Wrapped: ComponentType<object> = Component;
  const Monitored = (props: object) => <Wrapped {...props} {...useMirvoEvent(configuration, props)} />;
  const statics = typeof Component === 'function' ? { ...Component } : {};
  return Object.assign(Monitored, statics, { displayName: Component.displayName ?? Component.name }) as unknown as C;
}
