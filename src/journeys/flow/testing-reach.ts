const isOn = (element: Element, hidden: string) => !!element.parentElement?.closest(hidden);

const COVERED_SCREEN = 'div[aria-hidden="true"]';

/** Covered screens stay in the document, but customers don't see them. */
export const isOutOfSight = (element: Element) => isOn(element, COVERED_SCREEN);

/** An overlay also makes what is below it inert, but customers still see it. */
export const isOutOfReach = (element: Element) => isOn(element, `[inert], ${COVERED_SCREEN}`);
