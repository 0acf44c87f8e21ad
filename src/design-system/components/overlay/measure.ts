import type { RefObject } from 'react';

export type Frame = Record<'x' | 'y' | 'width' | 'height', number>;

/** Tells where an element stands in the window. Does nothing while the element isn't drawn. */
export function measureInWindowFromRef(ref: RefObject<any>, done: (frame: Frame) => void) {
  ref.current?.measureInWindow((x: number, y: number, width: number, height: number) => done({ x, y, width, height }));
}
