/** What React gives events of the user, so that it draws their result at once. */
const [DEFAULT, DISCRETE] = [32, 2];
export const WINDOW = { width: 390, height: 800 };
/** The edges that the phone's own bars cover. */
export const INSETS = { top: 24, left: 0, right: 0, bottom: 16 };

const isInput = ({ viewName }) => /TextInput/.test(viewName);
const isHidden = ({ props }) =>
  props.display === 'none' || props.importantForAccessibility === 'no-hide-descendants' || props.accessibilityElementsHidden;

/** Enabled buttons and everything else that reacts to a press. */
const isPressable = ({ props }) => Boolean(props.onClick) && !props.accessibilityState?.disabled;

/** As customers see it, without the characters that only keep a line together. */
const plain = (text) => text.replaceAll('\u2060', '').replaceAll('\u00a0', ' ');
/** Without hidden views, such as the home under another screen. */
function textOf({ viewName, props, children }) {
  if (viewName === 'RCTRawText') return props.text;
  return children
    .filter((view) => !isHidden(view))
    .map(textOf)
    .join('');
}
/** Screen readers may call a view something other than the text in it, for example "ENTRAR" instead of "Entrar". */
const labelsOf = (view) =>
  [view.props.accessibilityLabel, textOf(view), view.props.placeholder].filter((text) => text).map((text) => plain(text));

/**
 * The phone's screen, without pixels: a tree of the views that React Native draws, which sends events back. `attempt` runs code of the
 * app and reports what it throws.
 */
export function createScreen(attempt) {
  /** The top views. React Native draws into one root for each part of the app that it runs. */
  const roots = new Map();
  const mounted = new Map();
  const shown = new Set();
  /** Inputs hold their text themselves, and the app may correct it. */
  const typed = new Map();
  let changes = 0;
  let handler;
  let priority = DEFAULT;

  function send(view, event, details = {}) {
    priority = /Touch|Focus|Blur|Change/.test(event) ? DISCRETE : DEFAULT;
    attempt(() => handler((mounted.get(view.tag) ?? view).handle, event, details));
    priority = DEFAULT;
  }

  /** Views that are new on the screen tell their size, and screens that they have appeared. */
  function mount() {
    mounted.clear();
    const add = (view) => {
      mounted.set(view.tag, view);
      view.children.forEach(add);
    };
    [...roots.values()].flat().forEach(add);
    for (const view of [...mounted.values()].filter(({ tag }) => !shown.has(tag))) {
      shown.add(view.tag);
      const height = /Scroll/.test(view.viewName) ? 700 : 60;
      if (view.props.onLayout) send(view, 'topLayout', { layout: { x: 0, y: 0, width: WINDOW.width, height } });
      if (view.viewName === 'RNCSafeAreaProvider')
        send(view, 'topInsetsChange', { insets: INSETS, frame: { x: 0, y: 0, ...WINDOW } });
      if (/^RNS(Modal)?Screen$/.test(view.viewName)) for (const event of ['topWillAppear', 'topAppear']) send(view, event);
    }
  }

  const later = (answer, ...values) => setTimeout(() => attempt(() => answer(...values)), 0);
  const measuring = {
    measure: (_, answer) => later(answer, 0, 0, WINDOW.width, 48, 0, 0),
    measureInWindow: (_, answer) => later(answer, 0, 0, WINDOW.width, 48),
    measureLayout: (_view, _other, _failed, answer) => later(answer, 0, 0, WINDOW.width, 48),
    getBoundingClientRect: () => [0, 0, WINDOW.width, 48],
    compareDocumentPosition: () => 0,
    setNativeProps() {},
  };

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
      setTimeout(mount, 0);
    },
    registerEventHandler: (given) => {
      handler = given;
    },
    dispatchCommand(view, command, values) {
      if (command === 'focus') setTimeout(() => send(view, 'topFocus', { target: view.tag }), 0);
      if (command === 'blur') setTimeout(() => send(view, 'topBlur', { target: view.tag }), 0);
      if (command === 'setTextAndSelection' && values[1] != null) typed.set(view.tag, values[1]);
    },
    findShadowNodeByTag_DEPRECATED: (tag) => mounted.get(tag),
    findNodeAtPoint: (view, _x, _y, answer) => answer(view.handle),
    configureNextLayoutAnimation() {},
    sendAccessibilityEvent() {},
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
    const touch = () => ({
      target: view.tag,
      identifier: 0,
      pageX: 10,
      pageY: 10,
      locationX: 5,
      locationY: 5,
      timestamp: Date.now(),
    });
    const start = touch();
    send(view, 'topTouchStart', { ...start, touches: [start], changedTouches: [start], targetTouches: [start] });
    const end = touch();
    send(view, 'topTouchEnd', { ...end, touches: [], changedTouches: [end], targetTouches: [] });
  }

  /** Types one character after the other, as the app may format the text in between. */
  async function type(view, text) {
    send(view, 'topFocus', { target: view.tag });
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
    const size = { width: WINDOW.width, height: 700 };
    for (const view of visible().filter(({ viewName }) => /ScrollView/.test(viewName)))
      for (const y of [200, 400]) {
        const contentOffset = /Horizontal/.test(view.viewName) ? { x: y, y: 0 } : { x: 0, y };
        send(view, 'topScroll', { contentOffset, contentSize: { ...size, height: 3000 }, layoutMeasurement: size });
      }
  }

  /** All texts that customers can read, one a line. */
  const read = () =>
    visible()
      .filter(({ viewName }) => viewName === 'RCTText')
      .map((view) => labelsOf(view)[0] ?? '')
      .join('\n');

  return { manager, dom, find, press, scroll, type, read, isInput, isPressable };
}
