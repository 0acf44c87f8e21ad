import { type ComponentType, createElement, isValidElement, type ReactElement, type ReactNode } from 'react';

/** Draws a list's header, footer or separator, which are given as components or as elements. */
export const drawPart = (part?: ComponentType<any> | ReactElement | null): ReactNode =>
  !part || isValidElement(part) ? part : createElement(part as ComponentType);
