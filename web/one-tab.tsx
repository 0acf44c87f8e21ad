import type { Root } from 'react-dom/client';

/** How long the lock of a page that is being closed or reloaded may still be there. */
const PATIENCE = 500;

/** The tab's name when another one has taken over, for the page that then opens. Browsers may refuse storage, but not this. */
const TAKEN = 'kov:taken';

/**
 * One browser is one phone: its tabs share what it stores, and the bank takes them for the same phone. So the app only starts in one of them.
 * If it's open in another one, where a payment may be under way, the customer decides.
 */
export async function whenOnlyTab(root: Root, start: () => void) {
  // Without HTTPS, there are no locks. The bank still tells the tabs apart.
  if (!navigator.locks || (await take({ signal: whenInOtherTab() }))) return start();
  const { InOtherTab } = await import('./InOtherTab');
  root.render(<InOtherTab hasLeft={window.name === TAKEN} onUseHere={() => void take({ steal: true }).then(start)} />);
}

/** Ends the request for the lock if another tab has it. A slow phone may also take long to grant a free one. */
function whenInOtherTab(): AbortSignal {
  const isTaken = new AbortController();
  const look = async () => (await navigator.locks.query()).held?.length && isTaken.abort();
  setTimeout(() => look().catch(() => {}), PATIENCE); // fails if the browser refuses locks, and then the app has started
  return isTaken.signal;
}

/**
 * Keeps the lock until the tab closes or another one takes it. Then the page begins anew, so that nothing of the customer stays in it. If the
 * browser refuses locks, the tab counts as the only one.
 */
const take = (options: LockOptions) =>
  new Promise<boolean>((resolve) => {
    let isMine = false;
    const hold = () => {
      isMine = true;
      resolve(true);
      return new Promise(() => {});
    };
    navigator.locks.request('kov', options, hold).catch(({ name }) => {
      if (!isMine) return resolve(name !== 'AbortError');
      window.name = TAKEN;
      location.reload();
    });
  });
