import { showBundle } from '@/core/bundles/BundleManager';
import { findServedBundle } from '@/core/bundles/localBundles';
import { runCode } from '@/core/bundles/registry';

/** Loads the current code from the developer's machine and opens it on top of the running bundle. */
export async function openServedBundle(server: string, params: object): Promise<void> {
  const { name } = await findServedBundle(server);
  await runCode(name, { localServer: server });
  void showBundle(name, { params });
}
