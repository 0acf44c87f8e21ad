import type { NativeModules } from '@/core/shell';
import { BANK_PATH, HOSTS, INSTITUTION_PAGES, LINK_HOST, LINK_PAGE } from '../hosts';

// On a real phone, the bank's web page opens a link in the app. Here the app's own page does that.

const ownPage = () => `${location.origin}${location.pathname}#/`;

/** Changes the bank's links in a text so that they open this page. */
export const withOwnLinks = (text: string) => text.replaceAll(LINK_PAGE, ownPage());

/** The text as it would be on a real phone. */
export const withBankLinks = (text: string) => text.replaceAll(ownPage(), LINK_PAGE);

/** If a customer pastes a link to this page, the app gets the bank's link that it stands for. */
export function pasteBankLinks() {
  addEventListener('paste', (event) => {
    const text = event.clipboardData?.getData('text') ?? '';
    if (!text.includes(ownPage())) return;
    event.preventDefault();
    // The only way to insert a text that a field reports like one that was typed.
    document.execCommand('insertText', false, withBankLinks(text));
  });
}

/** Opens what the sandbox has instead of the bank's documents and other banks' apps. The bank's journeys for browsers open in this page. */
export function openPagesOfSandbox() {
  const open = window.open.bind(window);
  const hosts = [...Object.values(HOSTS), new URL(INSTITUTION_PAGES).host];
  const served = new RegExp(`^https://(?=(${hosts.join('|')})/)`);
  window.open = (address = '', ...rest) => {
    const { host, hash } = new URL(address, location.href);
    if (host !== LINK_HOST) return open(String(address).replace(served, BANK_PATH), ...rest);
    location.hash = hash;
    return null;
  };
}

/** The part after "#/" is Base64. It contains "rn=" and the operation with its parameters as JSON. */
function operationOf(hash: string): object | undefined {
  try {
    const text = new TextDecoder().decode(Uint8Array.from(atob(hash.slice(2)), (letter) => letter.charCodeAt(0)));
    return text.startsWith('rn=') ? JSON.parse(text.slice(3)) : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Opens what a link leads to, whether it has opened the page or was pasted into the address bar of the open one. If nobody has
 * logged in yet, the operation waits until then.
 */
export function followLinks({ KovRNLoginManager }: Pick<NativeModules, 'KovRNLoginManager'>) {
  const follow = () => {
    const operation = operationOf(location.hash);
    if (!operation) return;
    const kind = 'ADDRESSED_TO_REACT_PENDING_OPERATION';
    KovRNLoginManager.setPendingOperation(kind, operation, kind, false);
    history.replaceState(history.state, '', location.pathname + location.search);
    document.dispatchEvent(new Event('visibilitychange')); // on a phone, the app returns to the front
  };
  addEventListener('hashchange', follow);
  follow();
}
