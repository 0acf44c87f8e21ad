// For `KOV_LEAN_ANSWERS=lost`: loses the bank's answer to a change, and then does what a customer would do.
import { vi } from 'vitest';
import { isOutOfReach } from '../src/journeys/flow/testing-reach';
import { pageText } from './page-text';

const { setTimeout } = globalThis; // some tests replace the timers
const aWhile = () => new Promise((resolve) => setTimeout(resolve, 1_000));
const { fireEvent } = typeof document === 'undefined' ? {} : await import('@testing-library/react');

const changing = new Set<string>();
export const isChange = (url: string) => changing.has(new URL(url).pathname);
vi.mock('../sandbox/bank/bank', async (original) => {
  const module = await original<typeof import('../sandbox/bank/bank')>();
  const createBank: typeof module.createBank = (findAnswers, ...rest) =>
    module.createBank(
      async (method, path) => {
        const answers = await findAnswers(method, path);
        if (answers.some(({ operation }) => operation.changes === true)) changing.add(path);
        return answers;
      },
      ...rest,
    );
  return { ...module, createBank };
});

const STEPS = ['click', 'change', 'keyDown'] as const;
interface Step {
  kind: (typeof STEPS)[number];
  tag: string;
  label: string;
  value: string;
  key: string;
}
/** What the customer has pressed and typed until the answer was lost. */
let steps: Step[] = [];
export const lastStep = () => steps.at(-1)?.label ?? '';
/** The bank's answers to the request. Only the first one is lost. */
let replies: string[] = [];
export function forgetSteps() {
  steps = [];
  replies = [];
}

export async function lose<Answer extends { status: number; text: string }>(answer: Answer): Promise<Answer> {
  if (replies.length === 0 && answer.status >= 300) return answer;
  replies.push(`${answer.status} ${answer.text.slice(0, 150)}`);
  if (replies.length > 1) return answer;
  const { CONNECTION_ERROR_MESSAGE, KovError } = await import('@/core/errors');
  throw new KovError(CONNECTION_ERROR_MESSAGE, { code: KovError.ERROR_CODES.NETWORK_ERROR });
}

const labelOf = (element: Element) => element.getAttribute('aria-label') ?? element.textContent;
for (const kind of fireEvent ? STEPS : []) {
  const note = ({ target, key }: Partial<KeyboardEvent>) => {
    if (replies.length > 0 || !(target instanceof Element)) return;
    steps.push({ kind, tag: target.tagName, label: labelOf(target), value: (target as HTMLInputElement).value, key: key ?? '' });
  };
  window.addEventListener(kind.toLowerCase(), note, true);
}

const reach = (tag: string, fits: (label: string) => boolean) =>
  [...document.querySelectorAll(tag)].findLast((element) => fits(labelOf(element)) && !isOutOfReach(element));

/** Closes the message about the lost answer, and takes the last steps once more. Returns what the customer reads meanwhile. */
export async function tryAgain(): Promise<string | undefined> {
  if (replies.length === 0 || !fireEvent) return undefined;
  await aWhile();
  const told = [`reads ${pageText()}`];
  const close = reach('*', (label) => /^(ok|entendi|fechar)$/i.test(label));
  if (close) {
    fireEvent.click(close);
    await aWhile();
    told.push(`then ${pageText()}`);
  }
  const find = ({ tag, label }: Step) => reach(tag, (each) => each === label);
  const from = steps.findIndex((step, place) => place >= steps.length - 8 && find(step));
  for (const step of from < 0 ? [] : steps.slice(from)) {
    const element = find(step);
    if (!element) continue;
    fireEvent[step.kind](element, step.kind === 'change' ? { target: { value: step.value } } : { key: step.key });
    await aWhile();
    told.push(`after "${step.label}" ${pageText()}`);
  }
  return [...told, `The bank's answers: ${replies.join(' / ')}`].join('\n  ');
}
