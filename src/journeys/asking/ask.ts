import { kit } from '@/core/ports';
import { withoutLoader } from '../task/run';

interface Question {
  title: string;
  text: string;
  /** Labels of the two buttons. They should say what happens. */
  yes: string;
  no: string;
  icon?: string;
}

/** Resolves to the customer's answer. Going back counts as no. */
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
