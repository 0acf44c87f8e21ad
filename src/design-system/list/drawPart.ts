import { type ComponentType, createElement, isValidElement, type ReactElement, type ReactNode } from 'react';

/** React Native accepts a component or an element for a list's header, footer and separator. This draws either. */
export const drawPart = (part?: ComponentType<any> | ReactElement | null): ReactNode =>
  !part || isValidElement(part) ? part : createElement(part as ComponentType);
