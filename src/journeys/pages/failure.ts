import type { ComponentProps } from 'react';
import { customerText } from '@/core/errors';
import { canGoBack, pressBack } from '@/core/navigation';
import { inLanguage } from '@/design-system/translations/language';
import { isHeading } from '@/design-system/writing/isHeading';
import { isRefusedQuestion } from '../task/orNone';
import { retry } from '../task/retry';
import { wayOut } from '../task/wayOut';
import type { Message } from './Message';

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
}

/**
 * What customers read where something couldn't be loaded, and the button that helps them: the `wayOut` if there is one, the way
 * back if the bank has refused, or else another try.
 */
export function failureMessage({
  error,
  onRetry,
  why = customerText,
  title,
  text,
  isPart,
}: Failure): ComponentProps<typeof Message> {
  const [iconName, testID] = ['ui-warning', 'error-alert'];
  const way = wayOut(error);
  if (isRefusedQuestion(error)) {
    const told = why(error);
    const [first, ...others] = told.split('\n');
    const isShort = isHeading(first);
    const back = { label: inLanguage('Voltar', 'Back'), onPress: () => void pressBack() };
    return {
      iconName,
      testID,
      title: isShort ? first : (title ?? notLoaded()),
      text: isShort ? others.join('\n').trim() || undefined : told,
      action: isPart || !canGoBack() ? undefined : back,
    };
  }
  return {
    iconName,
    testID,
    title: title ?? notLoaded(),
    text: way ? why(error) : (text ?? why(error)),
    action: retry(error, onRetry),
  };
}
