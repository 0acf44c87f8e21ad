import { type FC, type ReactNode, useReducer } from 'react';

/** Names a component's fixed values: its name, test identifiers, defaults and constants. */
export const createConstValues = <const T extends { COMPONENT_NAME: string }>(declaration: T): T => declaration;

/** Makes a component known to developer tools under the name that the kit publishes it by. */
export const createKitComponent = <P>(draw: (props: P) => ReactNode, componentName: string): FC<P> =>
  Object.assign((props: P) => draw(props), { displayName: componentName });

/** Gives a function that draws the component again, for what React can't see changing. */
export const useForceUpdate = () => useReducer((drawn: boolean) => !drawn, false)[1];
