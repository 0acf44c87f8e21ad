import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/**
 * These features belong to the address bar and other parts of the browser's window. Without a window nobody sees them, but every
 * page would start a process for them. This switch replaces the one that Playwright sets, so the important features of that list
 * are repeated here.
 */
const NEEDLESS = [
  'WebUIOmniboxPopup',
  'WebUIOmniboxAimPopup',
  'AimEnabled',
  'AvoidCorsURLLoaderRestartOnRedirect',
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'DestroyProfileOnBrowserClose',
  'HttpsUpgrades',
  'MediaRouter',
  'OptimizationHints',
  'PaintHolding',
  'PreconnectToSearch',
  'ThirdPartyStoragePartitioning',
];

/** Without it, a module that couldn't be loaded is never loaded again, as in the older browsers that some customers have. */
const LOADS_MODULES_AGAIN = 'ModuleMapDoNotCacheFailedFetch';

export const SWITCHES = [`--disable-features=${[...NEEDLESS, LOADS_MODULES_AGAIN].join()}`];

/** The first one has no window at all. It draws the same pages with a fifth less of the processor's time. */
const PROGRAMS = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/** Finds the browser: the one given in KOV_CHROMIUM or an installed one. If there is none, it installs Debian's. */
export function findChromium(): string {
  const found = process.env.KOV_CHROMIUM || installed();
  if (found) return found;
  if (process.getuid?.() === 0 && onPath('apt-get')) {
    console.log('Installing Chromium …');
    apt('update');
    apt('install', '--yes', '--no-install-recommends', PROGRAMS[0]);
  }
  const now = installed();
  if (now) return now;
  throw new Error('There is no Chromium on this machine. Install one, or name its program in the setting KOV_CHROMIUM.');
}

const installed = () =>
  PROGRAMS.map(onPath).find(Boolean) ??
  ['/Applications/Google Chrome.app/Contents/MacOS/Google Chrome'].find((program) => existsSync(program));

const onPath = (program: string) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, program))
    .find((file) => existsSync(file));

const apt = (...words: string[]) =>
  spawnSync('apt-get', ['--quiet', ...words], {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });
