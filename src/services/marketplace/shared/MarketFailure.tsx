/*
 * Replaces content after a failed request. Each new error goes through `onValidateError`, which
 * may open the screen for missing connections or the journey for an expired login. The message is
 * rendered here in any case, so it is what the customer finds on coming back.
 */
import { useEffect } from 'react';
import type { Navigation } from '@/core/navigation';
import { Illustration } from '@/design-system/components/icon/Illustration';
import { failureMessage } from '@/journeys/pages/failure';
import { Message } from '@/journeys/pages/Message';
import { isUnderAge, onValidateError, TECHNICAL_ERROR_DESCRIPTION_TEXT, UNDER_AGE } from './errors';

interface Props {
  error: Error;
  onRetry(): void;
  navigation: Navigation;
}

/** Shown instead of content that couldn't be loaded. */
export function MarketFailure({ error, onRetry, navigation }: Props) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: checks each error once
  useEffect(() => void onValidateError(navigation, error), [error]);
  // Must stay below the effect, because hooks have to run in every render. Trying again can't
  // change the customer's age, so `onRetry` isn't used here.
  if (isUnderAge(error)) return <UnderAgeBlock />;
  return (
    <Message
      picture={<Illustration illustration="erro-tecnico" size="small" />}
      {...failureMessage({ error, text: TECHNICAL_ERROR_DESCRIPTION_TEXT, onRetry })}
    />
  );
}

export const UnderAgeBlock = () => (
  <Message picture={<Illustration illustration="not-allowed-icon" size="small" />} {...UNDER_AGE} />
);
