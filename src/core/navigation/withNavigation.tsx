import type { ComponentType } from 'react';
import { frontBundle } from '@/core/bundles';

// React reads these from the component itself, so they must not be copied to the wrapper.
const NOT_COPIED = new Set([
  ...['length', 'name', 'prototype', 'caller', 'arguments', '$$typeof', 'type', 'render', 'compare'],
  ...['displayName', 'defaultProps', 'propTypes', 'contextType', 'getDerivedStateFromProps', 'getDerivedStateFromError'],
]);

/** Passes the running bundle's top-level navigator to a component. */
export function withNavigation<P>(component: ComponentType<P>): ComponentType<Omit<P, 'navigation'>> {
  const Component = component as ComponentType<any>;
  const wrapper: ComponentType<any> = (props) => <Component {...props} navigation={frontBundle()?.navigation} />;
  wrapper.displayName = `withNavigation(${component.displayName ?? component.name})`;
  const statics = Object.entries(Object.getOwnPropertyDescriptors(component)).filter(([name]) => !NOT_COPIED.has(name));
  return Object.defineProperties(wrapper, Object.fromEntries(statics));
}
