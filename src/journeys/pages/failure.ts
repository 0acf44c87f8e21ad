import type { ComponentProps } from 'react';
import { customerText, GENERAL_ERROR_MESSAGE } from '@/core/errors';
import { canGoBack } from '@/core/navigation';
import { inLanguage } from '@/design-system/translations/language';
import { isHeading } from '@/design-system/writing/isHeading';
import { isRefusedQuestion } from '../task/refused';
import { retry } from '../task/retry';
import { wayOut } from '../task/wayOut';
import type { Action } from './ActionButton';
import type { Message } from './Message';

export const withoutPart = (what: string) => `Não foi possível consultar ${what} agora.`;
const notLoaded = () => inLanguage('Não foi possível carregar', 'This could not be loaded');

interface Failure {
  error: Error;
  onRetry(): unknown;
  /** Converts a failure into a text for the customer. */
  why?(error: Error): string;
  /** What couldn't be done. By default that something couldn't be loaded. */
  title?: string;
  /** Replaces the text of all failures but the bank's refusals. */
  text?: string;
  /** The rest of the screen is there, so there is no reason to leave it. */
  isPart?: boolean;
  /** What helps after a refusal. By default it's the way back. */
  next?: Action;
}

/**
 * What customers read where something couldn't be loaded, and the button that helps them: the `wayOut` if there is one, the way
 * back if the bank has refused, or else another try.
 */
export function failureMessage({ error, onRetry, why, title, text, isPart, next }: Failure): ComponentProps<typeof Message> {
  const isRefused = isRefusedQuestion(error);
  const mayRetry = !isRefused && !wayOut(error);
  const told = text && mayRetry ? text : (why ?? customerText)(error);
  const back = { label: inLanguage('Voltar', 'Back') };
  const failed = {
    iconName: 'ui-warning',
    testID: 'error-alert',
    title: title ?? notLoaded(),
    action: !isRefused ? retry(error, onRetry) : (next ?? (isPart || !canGoBack() ? undefined : back)),
  };
  // A row has no space for our general reason, which only says that something hasn't worked.
  const reason = told.replace(GENERAL_ERROR_MESSAGE, '').trim();
  if (isPart && title && mayRetry) return { ...failed, isPart, text: reason || undefined };
  if (isPart) return { ...failed, isPart, title: reason || failed.title };
  const [first, ...others] = told.split('\n');
  // Several lines begin with what couldn't be loaded, so a general title would only repeat it.
  const isTitled = isHeading(first) && (isRefused || (!title && others.length > 0));
  return isTitled ? { ...failed, title: first, text: others.join('\n').trim() || undefined } : { ...failed, text: told };
}
