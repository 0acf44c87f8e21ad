import { withoutLoader } from '../task/run';

export interface SecretQuestion {
  /** What the customer confirms with it: "Enviar R$ 120,00 para Paulo". */
  title: string;
  text?: string;
  label: string;
  length: 3 | 4 | 6 | 8;
  /** Letters are allowed too. */
  alphanumeric?: boolean;
  /** What the button does. */
  confirm?: string;
  /** What was wrong with the last one. */
  refusal?: string;
}

/** Gives the handle of what the customer typed, or nothing when the sheet was closed. */
export const askSecret = (question: SecretQuestion): Promise<string | undefined> =>
  withoutLoader(async () => {
    const { openSecretSheet } = await import('./SecretSheet');
    return new Promise((resolve) => openSecretSheet(question, resolve));
  });
