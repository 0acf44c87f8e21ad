import { type FC, type ReactNode, useReducer } from 'react';

/** Declares a component's constants, such as its name, test ids and defaults. */
export const createConstValues = <const T extends { COMPONENT_NAME: string }>(declaration: T): T => declaration;

/** Sets the name that developer tools show for the component. */
export const createKitComponent = <P>(draw: (props: P) => ReactNode, componentName: string): FC<P> =>
  Object.assign((props: P) => draw(props), { displayName: componentName });

/** Returns a function that redraws the component, for changes that React doesn't notice. */
export const useForceUpdate = () => useReducer((drawn: boolean) => !drawn, false)[1];
