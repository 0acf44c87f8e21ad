// The phone's back key, in a browser: the Escape key and the browser's own back button.
// Handlers are asked from the newest to the oldest until one says that it took the key.
type Handler = () => boolean | null | undefined;

const handlers: Handler[] = [];

const press = () => [...handlers].reverse().some((handler) => handler());

// The browser's back button only tells of itself when there is an entry to go back from: ours, above the page's own.
// There are two, so that a second press may come before the first one is dealt with.
// They are laid when the customer does something, for browsers pass over entries that a page adds by itself.
const ENTRIES = 2;
const entriesBelow = (): number => window.history.state?.kov ?? 0;
const cover = () => {
  while (entriesBelow() < ENTRIES) window.history.pushState({ kov: entriesBelow() + 1 }, '');
};

let listening = false;
function listen() {
  if (listening || typeof window === 'undefined') return;
  listening = true;
  window.addEventListener('pointerdown', cover, { capture: true });
  window.addEventListener('keydown', (event) => {
    cover();
    if (event.key === 'Escape' && !event.defaultPrevented) press();
  });
  window.addEventListener('popstate', () => {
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
