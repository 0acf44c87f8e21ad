import { KovRNBiometry, type Subscription } from '@/core/shell';

/**
 * true: recognised. false: the customer closed the prompt. "-3": use the password instead. "-8": the phone refuses, so the
 * account's credential must be deleted.
 */
export type Outcome = boolean | '-3' | '-8';

/** After this many failed attempts, the password is needed. */
const MAX_ERROR_COUNT = 3;

const outcomesOfSystem: Record<string, Outcome> = { '-1': false, '-8': '-8' };

export const promptOfSystem = (means: string): Promise<Outcome> =>
  KovRNBiometry.authenticate(`Desbloquear usando ${means}.`, 'Utilizar senha').then(
    () => true,
    (error) => outcomesOfSystem[error?.code] ?? '-3',
  );

/** Ends the previous prompt when a new one opens. */
let giveUpPrompt = (_: Outcome) => {};

/** The shell reports each attempt, and how the prompt ended. */
export async function promptOfShell(): Promise<Outcome> {
  giveUpPrompt(false); // otherwise one touch would answer both prompts and log in twice
  let failed = 0;
  let subscription: Subscription | undefined;
  return new Promise<Outcome>((resolve) => {
    giveUpPrompt = resolve;
    subscription = KovRNBiometry.addListener('UpdateBiometry', ({ event, cancel }) => {
      if (cancel) resolve(false);
      else if (event !== undefined) resolve(event === true ? true : event === '-8' ? '-8' : '-3');
      else if (++failed > MAX_ERROR_COUNT) resolve('-8');
    });
    KovRNBiometry.authenticateBiometry(() => {});
  }).finally(() => subscription?.remove());
}
