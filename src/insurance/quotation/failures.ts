/*
 * Tells the customer about failed requests to the insurer. Unconfirmed outcomes and errors with
 * the insurer's own text go to an alert, other errors to a closable sheet, and two known hiring
 * refusals are reworded first.
 */
import { customerText, KovError } from '@/core/errors';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { alertError } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { HiringErrors } from './records';

/** Shows the insurer's own message if it has refused. After other errors, trying again may help. */
export function tellQuotationFailure(error: Error, screen: string): void {
  // The cast only allows the read: a plain `Error` has no `bankText` and ends up in the sheet.
  const isSpecial = error instanceof Unconfirmed || (error as KovError).bankText;
  if (isSpecial) alertError(error);
  else
    tellInSheet({
      id: `ScreenErrorSheet ${screen}`,
      icon: 'ui-warning',
      title: 'Não foi possível continuar',
      text: customerText(error),
      close: 'Entendi',
    });
}

const KNOWN_REFUSALS = [
  { said: /saldo insuficiente/i, text: HiringErrors.SALDO_INSUFICIENTE },
  { said: /senha bloqueada/i, text: HiringErrors.SENHA_BLOQUEADA },
];

/** For a product's `hiring.tell`. */
export function tellHiringRefusal({ bankText = '', subject }: KovError): boolean {
  const known = KNOWN_REFUSALS.find(({ said }) => said.test(bankText));
  // The subject goes on a second line, and a missing one leaves no blank line.
  if (known) alertError(new KovError([known.text, subject].filter(Boolean).join('\n')));
  return Boolean(known);
}
