import type { ComponentProps } from 'react';
import {
  CONNECTION_ERROR_MESSAGE,
  customerText,
  GENERAL_ERROR_MESSAGE,
  type KovError,
  TIMEOUT_ERROR_MESSAGE,
} from '@/core/errors';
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
  if (isPart) {
    // A row has no space for reasons which only say that something hasn't worked.
    const vague = [GENERAL_ERROR_MESSAGE, CONNECTION_ERROR_MESSAGE, TIMEOUT_ERROR_MESSAGE];
    const reason = told
      .split('\n')
      .filter((line) => !vague.includes(line))
      .join('\n');
    // Our own reasons name what is missing, but the bank's don't.
    const isTitled = title && mayRetry && reason === (error as KovError).bankText;
    return isTitled ? { ...failed, isPart, text: reason } : { ...failed, isPart, title: reason || failed.title };
  }
  const [first, ...others] = told.split('\n');
  // Several lines begin with what couldn't be loaded, so a general title would only repeat it.
  const isTitled = isHeading(first) && (isRefused || (!title && others.length > 0));
  return isTitled ? { ...failed, title: first, text: others.join('\n').trim() || undefined } : { ...failed, text: told };
}
