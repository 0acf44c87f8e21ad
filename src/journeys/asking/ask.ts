import { kit } from '@/core/ports';
import { withoutLoader } from '../task/run';

interface Question {
  title: string;
  text: string;
  /** What the two buttons do, in the customer's words. */
  yes: string;
  no: string;
  icon?: string;
}

/** Gives the customer's choice. Going back counts as no. */
export const ask = ({ title, text, yes, no, icon }: Question): Promise<boolean> =>
  withoutLoader(
    () =>
      new Promise((resolve) =>
        kit().KovAlert.question(
          text,
          title,
          () => resolve(true),
          () => resolve(false),
          icon,
          [no, yes],
        ),
      ),
  );
