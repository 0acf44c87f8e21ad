import type { ReactNode } from 'react';
import { run, withoutLoader } from '../task/run';

export interface SecretQuestion {
  /** What the password confirms, such as "Cancelar agendamento". */
  title: string;
  /** Drawn in place of the title, if money moves. */
  head?: ReactNode;
  text?: string;
  /** Shown above the field. */
  note?: ReactNode;
  icon?: string;
  label: string;
  /** What a screen reader says after the label, because it begins at the field. By default the text. */
  accessibilityHint?: string;
  length: 3 | 4 | 6 | 8;
  /** Allows letters. */
  alphanumeric?: boolean;
  /** The button's label, if the title isn't one. */
  confirm?: string;
  /** Why the previous password was refused. */
  refusal?: string;
  /** Replaces the usual text for an empty field. */
  errors?: { empty?: string };
}

/** Asks for a password in a sheet. Resolves to its handle, or to undefined if the sheet was closed. */
export const askSecret = (question: SecretQuestion): Promise<string | undefined> =>
  withoutLoader(async () => {
    const sheet = await run(() => import('./SecretSheet'));
    return sheet?.openSecretSheet(question);
  });
