import type { NativeModules } from '@/core/shell';
import { BANK_PATH, INSTITUTION_PAGES, LINK_PAGE } from '../hosts';

// On a phone the bank's page hands a link's operation to the application. Here the application's own page stands in for it.

/** Makes the bank's links in a text lead to this page. */
export const withOwnLinks = (text: string) => text.replaceAll(LINK_PAGE, `${location.origin}${location.pathname}#/`);

/** What would open another institution's application opens the sandbox bank's page for it. */
export function openInstitutionsBesidePage() {
  const open = window.open.bind(window);
  const beside = INSTITUTION_PAGES.replace('https://', BANK_PATH);
  window.open = (address = '', ...rest) => open(String(address).replace(INSTITUTION_PAGES, beside), ...rest);
}

/** After "#/" stands, in Base64, "rn=" and the operation with its values. */
function operationOf(hash: string): object | undefined {
  try {
    const text = new TextDecoder().decode(Uint8Array.from(atob(hash.slice(2)), (letter) => letter.charCodeAt(0)));
    return text.startsWith('rn=') ? JSON.parse(text.slice(3)) : undefined;
  } catch {
    return undefined;
  }
}

/** What the page's address asks for waits in the shell until somebody has logged in. */
export function followLinks({ KovRNLoginManager }: Pick<NativeModules, 'KovRNLoginManager'>) {
  // A link that is pasted into the open page starts the application anew.
  addEventListener('hashchange', () => operationOf(location.hash) && location.reload());
  const operation = operationOf(location.hash);
  if (!operation) return;
  const kind = 'ADDRESSED_TO_REACT_PENDING_OPERATION';
  KovRNLoginManager.setPendingOperation(kind, operation, kind, false);
  history.replaceState(history.state, '', location.pathname + location.search);
}
