import { customerText, LoginEnded } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { tell } from '@/journeys/asking/ask';
import { asTold } from '@/journeys/task/uncertain';
import { isUnderAge, onValidateError, TECHNICAL_ERROR_DESCRIPTION_TEXT, UNDER_AGE } from './errors';

interface Sheet {
  title: string;
  /** Replaces the error's own text. */
  text?: string;
}

/** Tells the customer that an action has failed. They stay on the screen. */
export function tellFailure(error: Error, { title, text }: Sheet, navigation: Navigation) {
  if (error instanceof LoginEnded) return;
  if (isUnderAge(error)) return tell(UNDER_AGE);
  const kind = onValidateError(navigation, error);
  if (kind === 'CONNECTION_ERROR' || kind === 'SESSION_ERROR') return;
  tell({ title, text: text ?? (customerText(asTold(error)) || TECHNICAL_ERROR_DESCRIPTION_TEXT) });
}
