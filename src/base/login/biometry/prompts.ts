import { KovRNBiometry, type Subscription } from '@/core/shell';

/**
 * true: the customer was recognised. false: the prompt was closed. "-3": the password is the way in.
 * "-8": the phone gave up, and the account's credential is to be forgotten.
 */
export type Outcome = boolean | '-3' | '-8';

/** After so many failed readings in one prompt the password is the way in. */
const MAX_ERROR_COUNT = 3;

const outcomesOfIos: Record<string, Outcome> = { '-1': false, '-8': '-8' };

export const promptOfIos = (label: string): Promise<Outcome> =>
  KovRNBiometry.authenticate(`Desbloquear usando o ${label}.`, 'Utilizar senha').then(
    () => true,
    (error) => outcomesOfIos[error?.code] ?? '-3',
  );

/** Ends the wait for a prompt in whose place another one comes. */
let giveUpPrompt = (_: Outcome) => {};

/** The shell tells of each reading, and how the prompt ended. */
export function promptOfShell(): Promise<Outcome> {
  giveUpPrompt(false); // else one finger would answer both, and log in twice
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
