import { withoutLoader } from '../task/run';

export interface Choice<T> {
  /** A word above the title that names the subject. */
  lead?: string;
  title: string;
  text?: string;
  closeLabel?: string;
  options: { label: string; description?: string; iconName?: string; value: T }[];
}

/** Lets the customer choose from a sheet. Gives nothing when the sheet is closed without a choice. */
export const choose = <T>(choice: Choice<T>): Promise<T | undefined> =>
  withoutLoader(async () => {
    const { openChoiceSheet } = await import('./ChoiceSheet');
    return new Promise((resolve) => openChoiceSheet(choice, resolve));
  });
