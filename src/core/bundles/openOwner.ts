import { BundleManager } from './BundleManager';
import { KovApplicationContext } from './KovApplicationContext';
import { reportRedirection } from './routes';

/**
 * Opens the screen of an operation in its own bundle, which `findBusinessOwner` finds. If it was expected in another one (`from`),
 * analytics learn of it.
 */
export function openOwner(owner: string, screen: string, params?: object, from = ''): Promise<boolean> {
  const expected = from || KovApplicationContext.currentBundle;
  if (expected !== owner) reportRedirection(expected, owner, screen);
  return BundleManager.openBundle(owner, params, screen);
}
