// A real bank may leave out what the sandbox sends, or send numbers as texts. With `KOV_LEAN_ANSWERS`, each test runs again and again,
// each time with one answer changed like that. The test itself may fail then, but the app's code must not break.
import { readdirSync, readFileSync } from 'node:fs';
import type { ReactNode } from 'react';
import { afterAll, afterEach, beforeAll, beforeEach, expect, type RunnerTask, vi } from 'vitest';
import { flag } from '@/core/text/flag';
import { pageText } from './page-text';

const CRASH =
  /(Cannot (read|set|convert|destructure)|\S+ is not (a function|iterable)|Invalid time value|Objects are not valid).*/;
const NONSENSE = /.{0,30}(\bundefined\b|\bNaN\b|Invalid Date|\[object ).{0,20}/;

/** Nothing is left out, but the bank refuses each request once, unless it carries a password. */
const REFUSES = process.env.KOV_LEAN_ANSWERS === 'refused';
/** Nothing is left out, but after each change the bank's answer is lost once. */
const lost = process.env.KOV_LEAN_ANSWERS === 'lost' ? await import('./lost-answer') : undefined;
/** Nothing is left out, but lists arrive in the reverse order. */
const reversed = process.env.KOV_LEAN_ANSWERS === 'reversed' ? await import('./reversed-answers') : undefined;
/** Nothing is left out, but the phone fails once at each thing that the app asks of it. */
const phone = process.env.KOV_LEAN_ANSWERS === 'phone' ? await import('./failing-phone') : undefined;
/** Nothing is left out, but each number arrives as a text once, and the reverse, and each "S" as true. */
const ONLY_KINDS = process.env.KOV_LEAN_ANSWERS === 'kinds';
/** Also reports each test that couldn't go on, and its line. */
const TELLS_STOPS =
  REFUSES || phone !== undefined || ONLY_KINDS || reversed !== undefined || process.env.KOV_LEAN_ANSWERS === 'stops';
/** Reports the texts that only appear without a member, because they may be false. */
const TELLS_WORDS = process.env.KOV_LEAN_ANSWERS === 'words';
/** Reports what the app sends instead of the usual values, such as a limit of 0. */
const TELLS_SENT = reversed !== undefined || process.env.KOV_LEAN_ANSWERS === 'sent';
/** Each member is only left out in the first test that receives it. */
const ONLY_ONCE = TELLS_WORDS || TELLS_SENT;
const lineOf = ({ stack = '' }: { stack?: string }) => stack.match(/[\w-]+\.test\.tsx?:\d+/g)?.at(-1);
/** A test that expects 5 and gets "5" only sees what was changed. */
const onlyKindDiffers = ({ actual, expected }: { actual?: unknown; expected?: unknown }) =>
  expected !== undefined && withoutKinds(actual) === withoutKinds(expected);
const withoutKinds = (value: unknown) =>
  `${value}`
    .replace(/"(-?[\d.]+)"/g, '$1')
    .replace(/"S"/g, 'true')
    .replace(/"N"/g, 'false');

interface Change {
  path: string;
  /**
   * The name of the member that is left out, "refused", "lost after" a step, "reversed" after a list's name, or one of `KINDS`, which may
   * begin with the only member concerned.
   */
  what: string;
}
const KINDS = ['numbers as texts', 'texts as numbers', 'yes and no as booleans'];

function changed(what: string, name: string, value: unknown): unknown {
  if (what === KINDS[0] || what === `${name} ${KINDS[0]}`) return typeof value === 'number' ? String(value) : value;
  if (what === KINDS[1] || what === `${name} ${KINDS[1]}`)
    return typeof value === 'string' && /^(0|[1-9]\d{0,14})$/.test(value) ? Number(value) : value;
  if (what === KINDS[2] || what === `${name} ${KINDS[2]}`) return value === 'S' || (value === 'N' ? false : value);
  return name === what ? undefined : value;
}

/** The simulated bank only understands members of the usual kind. The real one gets what it has sent. */
const usualKinds = new Map<string, string>();
function asUsual(name: string, value: unknown) {
  const kind = usualKinds.get(name);
  if (!current) usualKinds.set(name, (kind ?? typeof value) === typeof value ? typeof value : 'either');
  else if (kind === 'number' && typeof value === 'string') return Number(value);
  else if (kind === 'string' && typeof value === 'number') return String(value);
  else if (kind === 'string' && typeof value === 'boolean') return flag(value);
  return value;
}

/** Leaving out what the app never mentions can't break it. */
const mentioned = new Set(
  readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\.|sandbox/.test(file))
    .flatMap((file) => readFileSync(`src/${file}`, 'utf8').match(/\w+/g) ?? []),
);

/** The members that each request has usually contained. */
const alwaysSent = new Map<string, string[]>();
function compareMembers(place: string, names: string[]) {
  const always = alwaysSent.get(place);
  if (!current?.path) alwaysSent.set(place, always?.filter((name) => names.includes(name)) ?? names);
  else for (const name of always ?? []) if (!names.includes(name)) sent.add(`no longer sends ${place} ${name}`);
}

/** Identifiers and times. */
const ALWAYS_DIFFERENT = /\d{5}|[\da-f]{8}|\d[-./:]\d/;
const usuallySent = new Map<string, Set<unknown>>();
/** What a request contains instead of the usual values. */
const sent = new Set<string>();
function compareSent(place: string, value: unknown) {
  if (value && typeof value === 'object' && Object.keys(value).length > 0) {
    if (!Array.isArray(value)) compareMembers(place, Object.keys(value));
    for (const [name, member] of Object.entries(value)) compareSent(`${place} ${Array.isArray(value) ? 'entry' : name}`, member);
    return;
  }
  const text = (ALWAYS_DIFFERENT.test(`${value}`) && reversed?.originOf(value)) || JSON.stringify(value);
  const usual = usuallySent.get(place) ?? new Set();
  if (!current?.path) usuallySent.set(place, usual.add(text));
  else if (usual.size > 0 && !usual.has(text) && !ALWAYS_DIFFERENT.test(text))
    sent.add(`sends ${place} ${text} instead of ${[...usual].slice(0, 3).join(' or ')}`);
}

const known = new Set<string>();
/** How many tests got by with a change, or were stopped by the same refusal. After two, the others don't try it. */
const triedEnough = new Map<string, number>();
const found: string[] = [];
/** Also tells each problem at once, because a whole file can take an hour. */
function noteFound(problem: string) {
  found.push(problem);
  report(problem);
}
let waiting: Change[] = [];
/** What the phone had stored before the test. Otherwise, whatever only appears once would be missing each time it's repeated. */
let stored: [string, string][] = [];
let current: Change | undefined;
let errors: string[] = [];

vi.mock('@/core/request/exchange', async (original) => {
  const { exchange } = await original<typeof import('@/core/request/exchange')>();
  return {
    async exchange(message: Parameters<typeof exchange>[0]) {
      const path = new URL(message.url).pathname.replace(/\d{3,}/g, '#');
      if (REFUSES) {
        if (current?.path === path) return { status: 422, headers: {}, text: JSON.stringify({ error: REFUSAL }) };
        if (!/senha|password|credential/i.test(JSON.stringify([message.headers, message.body]))) plan({ path, what: 'refused' });
        return exchange(message);
      }
      if (phone) return exchange(message);
      if (lost) {
        const answer = await exchange(message);
        const what = `lost after "${lost.lastStep()}"`;
        if (current?.path === path && current.what === what) return lost.lose(answer);
        if (answer.status < 300 && lost.isChange(message.url)) plan({ path, what });
        return answer;
      }
      const body = message.body && JSON.parse(JSON.stringify(message.body), asUsual);
      const answer = await exchange({ ...message, body });
      if (TELLS_SENT && body) compareSent(path, body);
      return answer.status < 300 && answer.text.trim() ? { ...answer, text: pass(path, answer.text) } : answer;
    },
  };
});

// Both kits write a dash for "undefined", but other tests don't see that.
vi.mock('@/design-system/writing/keepFiguresWhole', async () => {
  const { mapFigures } = await import('@/design-system/writing/figures');
  return { keepFiguresWhole: (content: ReactNode) => mapFigures(content, (figure) => figure) };
});

function pass(path: string, text: string): string {
  if (reversed) return reversed.reverse(path, text, current);
  const { what = '' } = current?.path === path ? current : {};
  const names = new Set(ONLY_KINDS || ONLY_ONCE ? [] : KINDS);
  const answer = JSON.parse(text, (name, value) => {
    if (ONLY_KINDS) for (const kind of KINDS) if (changed(kind, name, value) !== value) names.add(`${name} ${kind}`);
    if (!ONLY_KINDS && mentioned.has(name) && /\D/.test(name)) names.add(name);
    return what ? changed(what, name, value) : value;
  });
  for (const what of names) plan({ path, what });
  return JSON.stringify(answer);
}

/** The test will be repeated with this change. */
function plan(change: Change) {
  const name = `${change.path} ${change.what}`;
  if (current || known.has(name)) return;
  known.add(name);
  if ((triedEnough.get(name) ?? 0) < 2) waiting.push(change);
}

const REFUSAL = 'Consulta recusada';
/** What customers read and can press after a refusal or a failure. */
function wayOn(): string {
  if (phone) return page ? pageText() : '';
  const buttons = page?.screen.queryAllByRole('button').map((button) => button.textContent) ?? [];
  const [text = ''] = (page && new RegExp(`.{0,60}${REFUSAL}.{0,60}`).exec(document.body.textContent)) ?? [];
  return `"${text}", then ${buttons.slice(-7).join(' | ')}`;
}

/** With the line of code. Errors of tests and of the simulated bank don't count. */
function tell(error: unknown): string {
  const { message, stack = '' } = Object(error) as Partial<Error>;
  const [place = ''] = /(src|sandbox)\/[\w./-]+:\d+/.exec(stack) ?? [];
  return /sandbox|\.test\./.test(place) ? '' : `${message ?? error} ${place}`;
}

// The first time, a test also loads its screens. After that, what hasn't appeared within this time never will.
const PATIENCE = 2_000;
const page = typeof document === 'undefined' ? undefined : await import('@testing-library/react');
const usual = page?.getConfig().asyncUtilTimeout;

/** What the page has said in the course of the test, now and with the whole answers. */
const words = new Set<string>();
const usualWords = new Set<string>();
const WHOLE: Change = { path: '', what: '' };
function collectWords(node: Node) {
  // Some numbers are different each time.
  if (node.nodeType === Node.TEXT_NODE) words.add(`${node.textContent}`.replace(/[\da-f-]{20,}|\d{7,}/g, '#').trim());
  else node.childNodes.forEach(collectWords);
}
if (page && TELLS_WORDS) {
  const observer = new MutationObserver((changes) => {
    for (const { type, target, addedNodes } of changes)
      for (const node of type === 'characterData' ? [target] : addedNodes) collectWords(node);
  });
  observer.observe(document.body, { childList: true, subtree: true, characterData: true });
}

/** Files whose clock runs faster wait longer by it. Otherwise, their journeys would end after the first steps. */
let own = usual;
beforeAll(() => {
  own = page?.getConfig().asyncUtilTimeout;
});
const { waitFor } = vi;
vi.waitFor = (check, options) =>
  waitFor(check, { ...(current && { timeout: PATIENCE }), ...(typeof options === 'object' && options) });

const report = console.error;
console.error = (...words: unknown[]) => (current ? errors.push(...words.map(tell)) : report(...words));

// Nobody knows yet how often a test has to run, so it's skipped as soon as it has seen every change.
const repeat = (task: RunnerTask) => {
  if (task.type === 'suite') task.tasks.forEach(repeat);
  else task.repeats = 10_000;
};
// biome-ignore lint/correctness/noEmptyPattern: Vitest expects it.
beforeAll(({}, file) => file.tasks.forEach(repeat));

beforeEach(({ task, skip }) => {
  errors = [];
  sent.clear();
  lost?.forgetSteps();
  reversed?.forgetAnswers();
  words.clear();
  // A test that counts calls would also count those of its former runs.
  if (task.result?.repeatCount) vi.clearAllMocks();
  if (page && !task.result?.repeatCount) stored = Object.entries(localStorage);
  else if (page) {
    localStorage.clear();
    for (const [name, text] of stored) localStorage.setItem(name, text);
  }
  if (!task.result?.repeatCount) {
    // What isn't always the same becomes apparent if the test is repeated without a change.
    waiting = reversed ? [WHOLE, reversed.EVERY_LIST] : ONLY_ONCE || phone ? [WHOLE] : [];
    usualWords.clear();
    // A later journey may need what the first one only received.
    if (!ONLY_ONCE && !lost) known.clear();
  } else if (waiting.length === 0) skip();
  else current = waiting.shift();
  phone?.handOut(current, plan);
  page?.configure({ asyncUtilTimeout: current && own === usual ? PATIENCE : own });
});

afterEach(async ({ task: { name, result } }) => {
  if (!current?.path) for (const text of words) usualWords.add(text);
  if (result?.errors && !current) noteFound(`${name}: fails even with the whole answers`);
  if (!result || !current) return;
  errors.push(...(result.errors ?? []).map(tell));
  const [problem] =
    CRASH.exec(errors.join('\n')) ?? (phone?.FAULT_ON_PAGE ?? NONSENSE).exec(page ? document.body.textContent : '') ?? [];
  const [stop] = result.errors ?? [];
  if (phone && current === WHOLE && stop) {
    noteFound(`${name}: can't be repeated, not even with a phone that works`);
    waiting = [];
  }
  const told = await lost?.tryAgain();
  if (told) noteFound(`${current.path}, ${current.what}: ${told}`);
  if (reversed && (stop || sent.size > 0)) waiting.push(...reversed.inDetail(current));
  const fresh = [...words].filter((text) => !usualWords.has(text));
  for (const each of sent) noteFound(`${current.path}, ${current.what}: ${each}`);
  if (problem) noteFound(`${current.path}, ${current.what}: ${problem}`);
  else if (TELLS_WORDS && fresh.length > 0) noteFound(`${current.path}, ${current.what}: ${fresh.join(' ~ ')}`);
  else if (TELLS_STOPS && stop && !(phone && current === WHOLE) && !(ONLY_KINDS && onlyKindDiffers(stop)))
    noteFound(
      `${current.path}, ${current.what}: stops at ${lineOf(stop)} with ${REFUSES || phone ? wayOn() : stop.message.split('\n')[0]}`,
    );
  if (REFUSES || phone || !(problem || stop)) {
    const name = `${current.path} ${current.what}`;
    triedEnough.set(name, (triedEnough.get(name) ?? 0) + 1);
  }
  Object.assign(result, { state: 'run', errors: undefined });
  await phone?.forgetAccounts();
  current = undefined;
  if (!page) return;
  // An alert that is still open would cover the next journey. Loaded only now, so that tests can replace what it needs.
  const { closeOverlay, openLayers } = await import('@/design-system/overlay/stack');
  for (const { entry } of openLayers()) closeOverlay(entry.id);
});

afterAll(() => expect(found).toEqual([]));
