import { CONNECTION_ERROR_MESSAGE } from '../src/core/errors/messages';
import { KovError } from '../src/core/records/KovError';

const offline = () => new KovError(CONNECTION_ERROR_MESSAGE, { code: KovError.ERROR_CODES.NETWORK_ERROR });

/** Whether there's a newer version of the app than the open one. Each begins with a script of another name. */
async function isOutdated(): Promise<boolean> {
  const script = document.querySelector('script[src]')?.getAttribute('src') ?? '';
  const page = await fetch(location.pathname, { cache: 'no-store' });
  return page.ok && !(await page.text()).includes(script);
}

/**
 * Why a file is missing. If the server has replaced it with that of a newer version, only a reload helps. Customers may be paying, so they
 * decide when.
 */
async function whyMissing(): Promise<KovError> {
  if (!(await isOutdated().catch(() => false))) return offline();
  const notice = document.getElementById('new-version') as HTMLElement;
  notice.hidden = false;
  (notice.lastElementChild as HTMLElement).onclick = () => location.reload();
  return new KovError('Isto não abriu.', { subject: 'Há uma versão nova do Kov: atualize e entre de novo.' });
}

/**
 * If a file can't be loaded, Chromium before version 156 never loads the modules again that need it, until the page is reloaded. So
 * there, `import` is only called once all files have arrived. Newer versions needn't wait for that.
 */
const givesUp = Number(/Chrome\/(\d+)/.exec(globalThis.navigator?.userAgent)?.[1]) < 156;

/** The files that have arrived, and what they import. The first one contains this module. */
const arrived = new Map<string, string[]>([[import.meta.url, []]]);

async function bring(file: string, asked = new Set<string>()): Promise<void> {
  if (asked.has(file)) return;
  asked.add(file);
  let needed = arrived.get(file);
  if (!needed) {
    const answer = await fetch(file);
    if (!answer.ok) throw offline();
    const imports = (await answer.text()).matchAll(/(?:from|import)"(\.\/.+?)"/g);
    needed = Array.from(imports, ([, name]) => new URL(name, file).href);
    arrived.set(file, needed);
  }
  await Promise.all(needed.map((each) => bring(each, asked)));
}

/** Each browser has its own words for a file that it couldn't load, or for a page that the server has sent instead. */
const isMissing = (failure: unknown) => failure instanceof TypeError && /module|MIME/.test(failure.message);

/** The build puts this around every `import` (`import-online.ts`). */
export async function whenOnline<T>(load: () => Promise<T>): Promise<T> {
  if (globalThis.navigator?.onLine === false) throw offline();
  const file = givesUp && /import\(.(\.\/.+?).\)/.exec(String(load))?.[1];
  if (file) await bring(new URL(file, import.meta.url).href).catch(async () => Promise.reject(await whyMissing()));
  return load().catch(async (failure) => Promise.reject(isMissing(failure) ? await whyMissing() : failure));
}
