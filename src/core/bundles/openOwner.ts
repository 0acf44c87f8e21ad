import { BundleManager } from './BundleManager';
import { KovApplicationContext } from './KovApplicationContext';
import { reportRedirection } from './routes';

/** Opens a screen in its own bundle, which `findBusinessOwner` finds. `from` is the bundle in which the screen was expected. */
export function openOwner(owner: string, screen: string, params?: object, from = ''): Promise<boolean> {
  const expected = from || KovApplicationContext.currentBundle;
  if (expected !== owner) reportRedirection(expected, owner, screen);
  return BundleManager.openBundle(owner, params, screen);
}
