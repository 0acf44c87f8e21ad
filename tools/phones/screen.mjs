import { createLayout } from './layout.mjs';
import { isHidden, isScroll, isText, labelsOf } from './views.mjs';

/** What React gives events of the user, so that it draws their result at once. */
const [DEFAULT, DISCRETE] = [32, 2];

/**
 * The phone's screen, without pixels: a tree of the views that React Native draws, which sends events back. `attempt` runs code of the
 * app and reports what it throws.
 */
export function createScreen(device, attempt) {
  const layOut = createLayout(device);
  /** The top views. React Native draws into one root for each part of the app that it runs. */
  const roots = new Map();
  const mounted = new Map();
  const shown = new Set();
  /** The places that the app knows. */
  const told = new Map();
  /** Inputs hold their text themselves, and the app may correct it. */
  const typed = new Map();
  /** How far views are scrolled. */
  const offsets = new Map();
  let boxes = new Map();
  let focused;
  /** What the phone's screen reader has said. */
  const said = [];
  /** The timer after which phones show what React has drawn. */
  let waiting;
  let changes = 0;
  let handler;
  let priority = DEFAULT;

  function send(view, event, details = {}) {
    priority = /Touch|Focus|Blur|Change/.test(event) ? DISCRETE : DEFAULT;
    attempt(() => handler((mounted.get(view.tag) ?? view).handle, event, details));
    priority = DEFAULT;
  }

  /** Lays out all views. They tell the app when their place changes, and screens that they have appeared. */
  function mount() {
    waiting = undefined;
    mounted.clear();
    const add = (view) => {
      mounted.set(view.tag, view);
      view.children.forEach(add);
    };
    const views = [...roots.values()].flat();
    views.forEach(add);
    boxes = layOut(views, offsets);
    for (const view of mounted.values()) {
      const { x, y, width, height } = boxOf(view);
      const place = [x, y, width, height].join();
      if (view.props.onLayout && boxes.has(view.tag) && told.get(view.tag) !== place) {
        told.set(view.tag, place);
        send(view, 'topLayout', { layout: { x, y, width, height } });
      }
      if (shown.has(view.tag)) continue;
      shown.add(view.tag);
      if (view.viewName === 'RNCSafeAreaProvider') send(view, 'topInsetsChange', { insets: device.insets, frame: device.frame });
      if (/^RNS(Modal)?Screen$/.test(view.viewName)) for (const event of ['topWillAppear', 'topAppear']) send(view, event);
    }
  }

  const mountSoon = () => {
    if (!waiting) waiting = setTimeout(mount, 0);
  };

  const boxOf = ({ tag }) => boxes.get(tag) ?? { x: 0, y: 0, width: 0, height: 0, pageX: 0, pageY: 0 };
  const later = (tell) => setTimeout(() => attempt(tell), 0);
  const measuring = {
    measure: (view, answer) =>
      later(() => {
        const { x, y, width, height, pageX, pageY } = boxOf(view);
        answer(x, y, width, height, pageX, pageY);
      }),
    measureInWindow: (view, answer) => later(() => answer(...measuring.getBoundingClientRect(view))),
    measureLayout: (view, other, _failed, answer) =>
      later(() => {
        const { width, height, pageX, pageY } = boxOf(view);
        answer(pageX - boxOf(other).pageX, pageY - boxOf(other).pageY, width, height);
      }),
    getBoundingClientRect(view) {
      const { width, height, pageX, pageY } = boxOf(view);
      return [pageX, pageY, width, height];
    },
    compareDocumentPosition: () => 0,
    setNativeProps() {},
  };

  /** Scrolls as far as the content reaches. */
  function scrollTo(view, x, y) {
    const { width, height } = boxOf(view);
    // On iPhones, the view that reloads the content comes first.
    const content = boxOf(view.children.at(-1));
    const contentOffset = {
      x: Math.max(0, Math.min(x, content.width - width)),
      y: Math.max(0, Math.min(y, content.height - height)),
    };
    offsets.set(view.tag, contentOffset);
    mountSoon();
    const contentSize = { width: content.width, height: content.height };
    const details = { contentOffset, contentSize, layoutMeasurement: { width, height } };
    for (const event of ['topScroll', 'topMomentumScrollEnd']) send(view, event, details);
  }

  function blur() {
    if (focused && mounted.has(focused.tag)) send(focused, 'topBlur', { target: focused.tag });
    focused = undefined;
  }

  function focus(view) {
    if (focused?.tag === view.tag) return;
    blur();
    focused = view;
    send(view, 'topFocus', { target: view.tag });
  }

  /** React Native's renderer calls these. */
  const manager = {
    ...measuring,
    createNode: (tag, viewName, _root, props, handle) => ({ tag, viewName, props: { ...props }, handle, children: [] }),
    cloneNode: (view) => ({ ...view }),
    cloneNodeWithNewChildren: (view, children = []) => ({ ...view, children }),
    cloneNodeWithNewProps: (view, props) => ({ ...view, props: { ...view.props, ...props } }),
    cloneNodeWithNewChildrenAndProps(view, ...given) {
      const [props, children = []] = given.reverse();
      return { ...view, children, props: { ...view.props, ...props } };
    },
    createChildSet: () => [],
    appendChild: (view, child) => {
      view.children.push(child);
      return view;
    },
    appendChildToSet: (views, child) => views.push(child),
    completeRoot(root, views) {
      roots.set(root, views);
      mountSoon();
    },
    registerEventHandler: (given) => {
      handler = given;
    },
    dispatchCommand(view, command, values) {
      if (command === 'focus') setTimeout(() => focus(view), 0);
      if (command === 'blur' && focused?.tag === view.tag) setTimeout(blur, 0);
      if (command === 'scrollTo') setTimeout(() => scrollTo(view, values[0], values[1]), 0);
      if (command === 'scrollToEnd') setTimeout(() => scrollTo(view, Infinity, Infinity), 0);
      if (command === 'setTextAndSelection' && values[1] != null) typed.set(view.tag, values[1]);
    },
    findShadowNodeByTag_DEPRECATED: (tag) => mounted.get(tag),
    findNodeAtPoint: (view, _x, _y, answer) => answer(view.handle),
    configureNextLayoutAnimation() {},
    sendAccessibilityEvent: (view) => void said.push(labelsOf(view)[0]),
    setIsJSResponder() {},
    unstable_DefaultEventPriority: DEFAULT,
    unstable_DiscreteEventPriority: DISCRETE,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 2 ** 28,
    unstable_getCurrentEventPriority: () => priority,
  };

  /** References to views use these. */
  const dom = {
    ...measuring,
    linkRootNode: (root, handle) => ({ root, handle }),
    getChildNodes: ({ root, tag }) =>
      (root ? (roots.get(root) ?? []) : (mounted.get(tag)?.children ?? [])).map(({ handle }) => handle),
    getParentNode: ({ tag }) => [...mounted.values()].find(({ children }) => children.some((child) => child.tag === tag))?.handle,
    isConnected: ({ root, tag }) => Boolean(root) || mounted.has(tag),
  };

  /** The views that customers can reach, from the bottom to the top. */
  function visible() {
    const reach = (view) => (isHidden(view) ? [] : [view, ...view.children.flatMap(reach)]);
    return [...roots.values()].flat().flatMap(reach);
  }

  function find(label, accepts = () => true) {
    const fits = (text) => (typeof label === 'string' ? text.includes(label) : label.test(text));
    const found = visible().filter((view) => view.viewName !== 'RCTRawText' && accepts(view) && labelsOf(view).some(fits));
    // Views around a button have its text too, together with others.
    return found.findLast((view) => labelsOf(view).includes(label)) ?? found.at(-1);
  }

  function press(view) {
    const { width, height, pageX, pageY } = boxOf(view);
    const [locationX, locationY] = [width / 2, height / 2];
    const place = { pageX: pageX + locationX, pageY: pageY + locationY, locationX, locationY };
    const touch = () => ({ target: view.tag, identifier: 0, ...place, timestamp: Date.now() });
    const start = touch();
    send(view, 'topTouchStart', { ...start, touches: [start], changedTouches: [start], targetTouches: [start] });
    const end = touch();
    send(view, 'topTouchEnd', { ...end, touches: [], changedTouches: [end], targetTouches: [] });
  }

  /** Types one character after the other, as the app may format the text in between. */
  async function type(view, text) {
    focus(view);
    typed.set(view.tag, '');
    for (const character of text) {
      changes += 1;
      typed.set(view.tag, typed.get(view.tag) + character);
      send(view, 'topChange', { target: view.tag, text: typed.get(view.tag), eventCount: changes });
      await new Promise((resolve) => setTimeout(resolve, 10));
    }
  }

  /** Scrolls all that customers can see. Twice, because React may call a part of the app's code only after the second event. */
  function scroll() {
    for (const view of visible().filter(isScroll)) for (const distance of [200, 400]) scrollTo(view, distance, distance);
  }

  /** All texts that customers can read, one a line. */
  const read = () =>
    visible()
      .filter(isText)
      .map((view) => labelsOf(view)[0] ?? '')
      .join('\n');

  /** The views, and where each of them is. */
  const shownNow = () => ({ views: [...roots.values()].flat(), boxes });

  return { manager, dom, find, press, scroll, type, read, said, shownNow };
}
