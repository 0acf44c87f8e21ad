import { isOutOfReach, isOutOfSight } from '../src/journeys/flow/testing-reach';

/** What the customer reads. What can be pressed is in brackets. */
export function pageText(node: Node = document.body): string {
  if (node.nodeType !== Node.TEXT_NODE)
    return node instanceof Element && isOutOfSight(node) ? '' : [...node.childNodes].map(pageText).filter(Boolean).join(' · ');
  const button = node.parentElement?.closest('[role="button"], button, a');
  return button && !isOutOfReach(button) ? `[${node.textContent}]` : `${node.textContent}`;
}
