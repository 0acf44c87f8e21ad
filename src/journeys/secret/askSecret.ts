import type { ReactNode } from 'react';
import { run, withoutLoader } from '../task/run';

export interface SecretQuestion {
  /** Should say what the password confirms, such as "Enviar R$ 120,00 para Paulo". */
  title: string;
  text?: string;
  /** Shown above the field. */
  note?: ReactNode;
  icon?: string;
  label: string;
  length: 3 | 4 | 6 | 8;
  /** Allows letters. */
  alphanumeric?: boolean;
  /** The button's label. */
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
