import type { FC, ReactNode } from 'react';

/** Names a component's fixed values: its name, test identifiers, defaults and constants. */
export const createConstValues = <const T extends { COMPONENT_NAME: string }>(declaration: T): T => declaration;

/** Makes a component known to developer tools under the name that the kit publishes it by. */
export const createKitComponent = <P>(draw: (props: P) => ReactNode, componentName: string): FC<P> =>
  Object.assign((props: P) => draw(props), { displayName: componentName });
