import { run, withoutLoader } from '../task/run';

export interface Choice<T> {
  /** The topic, in a word or two above the title. */
  lead?: string;
  title: string;
  text?: string;
  closeLabel?: string;
  options: { label: string; description?: string; iconName?: string; value: T }[];
}

/** Lets the customer choose from a list in a sheet. Resolves to undefined if the sheet is closed without a choice. */
export const choose = <T>(choice: Choice<T>): Promise<T | undefined> =>
  withoutLoader(async () => {
    const sheet = await run(() => import('./ChoiceSheet'));
    return sheet?.openChoiceSheet(choice);
  });
