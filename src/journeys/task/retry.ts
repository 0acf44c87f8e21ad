import { retryAll } from '@/core/query';
import { inLanguage } from '@/design-system/translations/language';
import { wayOut } from './wayOut';

export const tryAgain = () => inLanguage('Tentar de novo', 'Try again');

/**
 * The button next to what couldn't be loaded: the `wayOut` if there is one, or else another try. After the session has expired, that
 * would fail again and again. It also loads everything else on the screen that has failed.
 */
export const retry = (error: Error | null | undefined, again: () => unknown, label = tryAgain()) =>
  (error && wayOut(error)) || {
    label,
    onPress() {
      void again();
      void retryAll();
    },
  };
