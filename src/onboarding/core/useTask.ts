import { useRef } from 'react';
import { pause } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { acceptedOf } from './accepted';
import { useOwnClient } from './client';
import { OnboardingJobManager as jobs, type TaskParams } from './OnboardingJobManager';
import { VARIANTS } from './variant';

export type TaskProps<Own = object, Property = never> = ScreenProps<Omit<TaskParams, 'property'> & { property?: Property } & Own>;

const TIMED_TRANSITION_MS = 1000;

interface Completion {
  /** Set this to false if the step's own request already completes the task on the server. */
  marks?: boolean;
  /** Called after the task is completed, and before the next one opens. */
  afterwards?(): unknown;
  /** Parameters for the next screen. */
  params?: object;
  /** Keeps the loading indicator on the next screen for a second. */
  isTimed?: boolean;
}

interface Content {
  /**
   * What the customer has chosen or typed for `action`. After a failure they may change it, even if the task is already done, and
   * another try then repeats the action.
   */
  content: unknown;
}

/** What has succeeded so far. */
interface Progress {
  isBusy?: boolean;
  saved?: string;
  isMarked?: boolean;
  isFollowedUp?: boolean;
}

/** Data and functions for a task's screen. Screens opened with its `navigate` belong to the same task. */
export function useTask<Own = object, Property = object>({ navigation, route }: TaskProps<Own, Property>) {
  const client = useOwnClient();
  const params = (route.params ?? {}) as NonNullable<typeof route.params>;
  const { jobCode = 0, mciTask = client.mciCompany, cpfCnpjTask = client.cpf } = params;
  const variant = VARIANTS[client.variant];
  const accepted = acceptedOf(client);
  const progress = useRef<Progress>({}).current;

  async function finish(action: (() => unknown) | undefined, completion: Completion & Partial<Content>) {
    const { content, marks = true, afterwards, params: next, isTimed } = completion;
    const saving = JSON.stringify(content) ?? '';
    if (saving !== progress.saved) {
      progress.saved = undefined;
      progress.isFollowedUp = false;
      await action?.();
      progress.saved = saving;
    }
    if (marks && !progress.isMarked) await jobs.markJobAsDone({ jobCode, mciTask });
    progress.isMarked = true;
    // What was accepted for other tasks is kept: applicants who return may have to prove their identity before the interrupted task.
    await accepted.forget(`${jobCode} `);
    if (!progress.isFollowedUp) await afterwards?.();
    progress.isFollowedUp = true;
    await jobs.navigateToNextScreen(navigation, next);
    if (isTimed) await pause(TIMED_TRANSITION_MS);
    return true;
  }

  /**
   * Runs `action`, marks the task as done and opens the next one. Errors are shown on the screen, and another try continues where
   * this one has stopped. Returns whether the next task was opened.
   */
  function complete(action?: undefined, completion?: Completion): Promise<boolean>;
  function complete(action: () => unknown, completion: Completion & Content): Promise<boolean>;
  async function complete(action?: () => unknown, completion: Completion & Partial<Content> = {}): Promise<boolean> {
    if (progress.isBusy) return false;
    progress.isBusy = true;
    const isDone = await run(() => finish(action, completion));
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
    /** The fields that identify the customer in the requests, depending on the type of request. */
    identity: variant.identity(client, { jobCode, mciTask }),

    /**
     * For requests within `complete`. If the bank has accepted a request, it isn't repeated, even after a restart of the app,
     * unless `content` has changed. The result and a hash of the content stay on the phone until the task is done, so they
     * mustn't contain passwords or identify the applicant.
     */
    once: <T>(name: string, take: () => Promise<T>, content?: string) => accepted.step(`${jobCode} ${name}`, take, content),

    /** Whether the request with this name has succeeded. This only works if it returned a value. */
    isAccepted: async (name: string) => (await accepted.result(`${jobCode} ${name}`)) !== undefined,

    complete,

    /** Completes a task that needs only one request. */
    save: <Body>(send: (body: Body) => unknown, body: NoInfer<Body>, completion?: Completion) =>
      complete(() => send(body), { ...completion, content: body }),

    /** For tasks that end without `complete`. Deletes what `once` has stored. */
    forgetAccepted: accepted.clear,

    /** Opens another task again, for example to correct it. Undefined if the request doesn't have that task. */
    reopening: (code: number) =>
      params.jobList?.some(({ codigoTarefa }) => codigoTarefa === code)
        ? () => jobs.navigate(code, navigation, { jobList: params.jobList })
        : undefined,

    /** Opens another screen for this task. */
    navigate: (target: string | number, more?: object) => jobs.navigate(target, navigation, { ...params, ...more }),
  };
}

export type OpeningTask = ReturnType<typeof useTask<object, unknown>>;
