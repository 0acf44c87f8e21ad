import type { Root } from 'react-dom/client';

/** How long the lock of a page that is being closed or reloaded may still be there. */
const PATIENCE = 500;

/** Set when another tab has taken over, for the page that then opens. */
const TAKEN = 'kov:taken';

/**
 * One browser is one phone: its tabs share what it stores, and the bank takes them for the same phone. So the app only starts in one of them.
 * If it's open in another one, where a payment may be under way, the customer decides.
 */
export async function whenOnlyTab(root: Root, start: () => void) {
  // Without HTTPS, there are no locks. The bank still tells the tabs apart.
  if (!navigator.locks || (await take({ signal: AbortSignal.timeout(PATIENCE) }))) return start();
  const { InOtherTab } = await import('./InOtherTab');
  const hasLeft = sessionStorage.getItem(TAKEN) !== null;
  root.render(<InOtherTab hasLeft={hasLeft} onUseHere={() => void take({ steal: true }).then(start)} />);
}

/** Keeps the lock until the tab closes or another one takes it. Then the page begins anew, so that nothing of the customer stays in it. */
const take = (options: LockOptions) =>
  new Promise<boolean>((resolve) => {
    let isMine = false;
    const hold = () => {
      isMine = true;
      sessionStorage.removeItem(TAKEN);
      resolve(true);
      return new Promise(() => {});
    };
    navigator.locks.request('kov', options, hold).catch(() => {
      if (!isMine) return resolve(false);
      sessionStorage.setItem(TAKEN, 'true');
      location.reload();
    });
  });
