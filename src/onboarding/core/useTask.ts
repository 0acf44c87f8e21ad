import { useRef } from 'react';
import type { Navigation } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { acceptedOf } from './accepted';
import { useClient } from './client';
import { OnboardingJobManager as jobs, type TaskParams } from './OnboardingJobManager';
import { TASKS } from './tasks';
import { VARIANTS } from './variant';

export interface TaskProps<Own = object, Property = object> {
  navigation: Navigation;
  route: { name?: string; params?: Omit<TaskParams, 'property'> & { property?: Property } & Own };
}

const TIMED_TRANSITION_MS = 1000;

/** These stand before the task that was interrupted, and must leave it what the bank has accepted. */
const ON_COMING_BACK = [TASKS.PRODUCT_RESUME.code, TASKS.SECURITY_VERIFICATION.code];

interface Completion {
  /** What the action sends. With it, the next try sends again only what the applicant has changed, and loses no change. */
  content?: unknown;
  /** False where the step's own request closes the task at the server. */
  marks?: boolean;
  /** What follows once the task is marked, before the next one opens. */
  afterwards?(): unknown;
  /** For the next screen. */
  params?: object;
  /** The loader stays over the next screen for a second. */
  isTimed?: boolean;
  onError?(error: Error): void;
}

/** What the screen of a task knows and can do. A screen that it opens with `navigate` works on the same task. */
export function useTask<Own = object, Property = object>({ navigation, route }: TaskProps<Own, Property>) {
  // The record is emptied a moment before the screens go.
  const current = useClient();
  const kept = useRef(current);
  if (current.protocol !== undefined) kept.current = current;
  const client = kept.current;

  const params = (route.params ?? {}) as NonNullable<typeof route.params>;
  const { jobCode = 0, mciTask = client.mciCompany, cpfCnpjTask = client.cpf } = params;
  const variant = VARIANTS[client.variant];
  const accepted = acceptedOf(client);
  const progress = useRef({ isBusy: false, saved: '', isMarked: false, isFollowedUp: false }).current;

  async function finish(action: (() => unknown) | undefined, completion: Completion) {
    const { content, marks = true, afterwards, params: next, isTimed } = completion;
    const saving = content === undefined ? '' : JSON.stringify(content);
    if (saving ? saving !== progress.saved : !progress.isMarked) {
      progress.saved = '';
      await action?.();
      progress.saved = saving;
    }
    if (!progress.isMarked) {
      if (marks) await jobs.markJobAsDone({ jobCode, mciTask });
      progress.isMarked = true;
      if (!ON_COMING_BACK.includes(jobCode)) await accepted.clear();
    }
    if (!progress.isFollowedUp) await afterwards?.();
    progress.isFollowedUp = true;
    await jobs.navigateToNextScreen(navigation, next);
    if (isTimed) await new Promise((resolve) => setTimeout(resolve, TIMED_TRANSITION_MS));
    return true;
  }

  /**
   * Under the loader: does the step's own `action`, marks the task done and opens the next one. A failure is told and the
   * screen stays; the next try goes on where this one stopped. Gives whether the next task has opened.
   */
  async function complete(action?: () => unknown, completion: Completion = {}): Promise<boolean> {
    if (progress.isBusy) return false;
    progress.isBusy = true;
    const isDone = await run(() => finish(action, completion), completion.onError);
    progress.isBusy = false;
    return Boolean(isDone);
  }

  return {
    navigation,
    client,
    variant,
    params,
    property: (params.property ?? {}) as Property,
    jobCode,
    mciTask,
    cpfCnpjTask,
    /** The fields by which a body of this kind of request says whose it is. */
    identity: variant.identity(client, { jobCode, mciTask }),

    /**
     * For one of several requests inside `complete`: what the bank has accepted isn't sent again, not even after the application
     * was closed, unless `content` is another now. The result and a mark of the content lie on the phone until the task is done,
     * so neither may be a password or tell who the applicant is.
     */
    once: <T>(name: string, take: () => Promise<T>, content?: string) => accepted.step(`${jobCode} ${name}`, take, content),

    /** Whether the `once` of this name is behind the applicant. It must have given something. */
    isAccepted: async (name: string) => (await accepted.result(`${jobCode} ${name}`)) !== undefined,

    complete,

    /** Completes a task whose action is one request. */
    save: <Body>(send: (body: Body) => unknown, body: NoInfer<Body>, completion?: Completion) =>
      complete(() => send(body), { ...completion, content: body }),

    /** For a task that ends without `complete`: what `once` has kept goes. */
    forgetAccepted: accepted.clear,

    /** Opens another screen of this task. */
    navigate: (target: string | number, more?: object) => jobs.navigate(target, navigation, { ...params, ...more }),
  };
}

export type OpeningTask = ReturnType<typeof useTask<object, object>>;
