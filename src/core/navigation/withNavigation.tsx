import type { ComponentType } from 'react';
import { frontBundle } from '@/core/bundles';

// What React itself reads from a component stays with that component.
const NOT_COPIED = new Set([
  ...['length', 'name', 'prototype', 'caller', 'arguments', '$$typeof', 'type', 'render', 'compare'],
  ...['displayName', 'defaultProps', 'propTypes', 'contextType', 'getDerivedStateFromProps', 'getDerivedStateFromError'],
]);

/** Gives a component the running bundle's top-level navigator. */
export function withNavigation<P>(component: ComponentType<P>): ComponentType<Omit<P, 'navigation'>> {
  const Component = component as ComponentType<any>;
  const wrapper: ComponentType<any> = (props) => <Component {...props} navigation={frontBundle()?.navigation} />;
  wrapper.displayName = `withNavigation(${component.displayName ?? component.name})`;
  const statics = Object.entries(Object.getOwnPropertyDescriptors(component)).filter(([name]) => !NOT_COPIED.has(name));
  return Object.defineProperties(wrapper, Object.fromEntries(statics));
}
