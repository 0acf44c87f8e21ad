// The phone's back key, in a browser: the Escape key and the browser's own back button.
// Handlers are asked from the newest to the oldest until one says that it took the key.
type Handler = () => boolean | null | undefined;

const handlers: Handler[] = [];

function press(): boolean {
  for (const handler of [...handlers].reverse()) {
    if (handler()) return true;
  }
  return false;
}

let listening = false;
function listen() {
  if (listening || typeof window === 'undefined') return;
  listening = true;
  window.addEventListener('keydown', (event) => {
    if (event.key === 'Escape' && !event.defaultPrevented) press();
  });
  // One entry of ours lies above the page's first; going back uncovers it, and it is laid again.
  window.history.pushState({ kov: true }, '');
  window.addEventListener('popstate', () => {
    if (press()) window.history.pushState({ kov: true }, '');
    else window.history.back();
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
