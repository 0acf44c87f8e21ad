// Finds what customers couldn't read or press.
import { isHidden, isScroll, isSvg, isText, labelsOf } from './views.mjs';

/** Places are rounded to pixels, and nobody notices if a letter's empty edge is cut off. */
const TOLERANCE = 2;

const AMOUNT = /\d,\d\d/;
/** Keys, codes and addresses may be longer than a line. */
const isCode = (word) => word.length > 20 && /[\d@]/.test(word);

const edgesOf = ({ pageX, pageY, width, height }) => ({ left: pageX, top: pageY, right: pageX + width, bottom: pageY + height });

const overlap = (one, other) => ({
  left: Math.max(one.left, other.left),
  top: Math.max(one.top, other.top),
  right: Math.min(one.right, other.right),
  bottom: Math.min(one.bottom, other.bottom),
});

/** Where the content of a scrolling view can be seen, now or after scrolling. `area` is what is visible of everything around it. */
function reachable(area, frame, content) {
  const seen = overlap(area, frame);
  return {
    left: content.left + seen.left - frame.left,
    top: content.top + seen.top - frame.top,
    right: Math.max(content.right, content.left + frame.right - frame.left) + seen.right - frame.right,
    bottom: Math.max(content.bottom, content.top + frame.bottom - frame.top) + seen.bottom - frame.bottom,
  };
}

/** Returns the view that gets a touch, after all those around it. */
function touch(views, boxes, x, y) {
  const fromTop = views.toReversed().sort((one, other) => (other.props.zIndex ?? 0) - (one.props.zIndex ?? 0));
  for (const view of fromTop) {
    const { pointerEvents, activityState, overflow } = view.props;
    const box = boxes.get(view.tag);
    if (!box || pointerEvents === 'none' || activityState === 0) continue;
    const { left, top, right, bottom } = edgesOf(box);
    const isInside = x >= left && x < right && y >= top && y < bottom;
    if (!isInside && overflow === 'hidden') continue;
    const inner = pointerEvents === 'box-only' ? [] : touch(view.children, boxes, x, y);
    if (inner.length > 0 || (isInside && pointerEvents !== 'box-none')) return [view, ...inner];
  }
  return [];
}

/** Returns a sentence for each fault on the screen. */
export function findFaults({ frame, insets }, { views, boxes }) {
  const [faults, tooLong] = [new Set(), new Set()];
  const nameOf = (view) => `"${(labelsOf(view)[0] ?? view.props.testID ?? view.viewName).slice(0, 60)}"`;

  function readText(view) {
    const { text, content } = boxes.get(view.tag);
    const { broken, isShortened, height } = text;
    const missing = Math.round(height - content.height);
    if (missing > TOLERANCE) faults.add(`${nameOf(view)} is cut off: ${missing} of its height`);
    for (const word of broken) if (!isCode(word)) tooLong.add(word);
    if (isShortened && AMOUNT.test(nameOf(view))) faults.add(`The amount ${nameOf(view)} is shortened`);
  }

  /** Looks for a fault at a text or picture of a button. `ground` is what moves with the button when customers scroll. */
  function faultAt(button, { view, area }, ground) {
    const { left, top, right, bottom } = edgesOf(boxes.get(view.tag));
    const missing = { left: area.left - left, top: area.top - top, right: right - area.right, bottom: bottom - area.bottom };
    for (const [side, length] of Object.entries(missing))
      if (length > TOLERANCE) return `is cut off or below the phone's own bars: ${Math.round(length)} at the ${side}`;
    const touched = touch(ground, boxes, (left + right) / 2, (top + bottom) / 2);
    if (!touched.some(({ tag }) => tag === button.tag)) return `is covered by ${nameOf(touched.at(-1) ?? view)}`;
    return undefined;
  }

  function tryButton(button, parts, ground) {
    const { width, height } = boxes.get(button.tag);
    const texts = parts.filter(({ view }) => isText(view));
    const found = (texts.length > 0 ? texts : parts).map((part) => faultAt(button, part, ground)).find((fault) => fault);
    const fault = width < 1 || height < 1 ? 'has no size' : found;
    if (fault) faults.add(`The button ${nameOf(button)} ${fault}`);
  }

  /** Returns the texts and pictures in a view, each with the area where customers can see it. */
  function look(view, area, ground) {
    const { props, children } = view;
    const box = boxes.get(view.tag);
    if (!box || isHidden(view) || props.opacity === 0 || props.activityState === 0) return [];
    if (isText(view)) readText(view);
    if (isText(view) || isSvg(view)) return [{ view, area }];
    let inner = area;
    if (isScroll(view)) inner = reachable(area, edgesOf(box), edgesOf(boxes.get(children.at(-1).tag)));
    else if (props.overflow === 'hidden') inner = overlap(area, edgesOf(box));
    const parts = children.flatMap((child) => look(child, inner, isScroll(view) ? children : ground));
    if (props.onClick) tryButton(view, parts, ground);
    return parts;
  }

  const safe = { left: 0, top: insets.top, right: frame.width, bottom: frame.height - insets.bottom };
  for (const view of views) look(view, safe, views);
  if (tooLong.size > 0) faults.add(`These words don't fit into their lines: ${[...tooLong].slice(0, 5).join(' | ')}`);
  return [...faults];
}
