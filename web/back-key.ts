// The browser's version of the phone's back button: the Escape key and the browser's own back button. The handlers are called
// from newest to oldest until one returns true.
type Handler = () => boolean | null | undefined;

const handlers: Handler[] = [];

const press = () => [...handlers].reverse().some((handler) => handler());

// A page only notices the browser's back button if the history has an entry to go back from. So we add entries of our own, two of
// them, in case the customer presses it again before the first press has been handled. They are only added after a click or a key
// press, because browsers skip entries that a page adds on its own.
const ENTRIES = 2;
const entriesBelow = (): number => window.history.state?.kov ?? 0;
const startCounting = () => window.history.replaceState({ kov: 0 }, '');
const cover = () => {
  while (entriesBelow() < ENTRIES) window.history.pushState({ kov: entriesBelow() + 1 }, '');
};

let listening = false;
function listen() {
  if (listening || typeof window === 'undefined') return;
  listening = true;
  if (!window.history.state) startCounting();
  window.addEventListener('pointerdown', cover, { capture: true });
  window.addEventListener('keydown', (event) => {
    cover();
    if (event.key === 'Escape' && !event.defaultPrevented) press();
  });
  window.addEventListener('popstate', () => {
    // This isn't the back button: the customer has pasted a link into the address bar, which adds an entry without a count.
    if (!window.history.state) return startCounting();
    if (press()) cover();
    else window.history.go(-entriesBelow() - 1);
  });
}

export const BackHandler = {
  exitApp() {},
  addEventListener(_event: 'hardwareBackPress', handler: Handler) {
    listen();
    handlers.push(handler);
    return {
      remove() {
        const at = handlers.lastIndexOf(handler);
        if (at >= 0) handlers.splice(at, 1);
      },
    };
  },
};
