/*
 * Asks which journey replaces a screen and then puts that journey in its own place. While the
 * answer is pending the host screen is shown, and after a failure it gets the error and a way to
 * ask again.
 */
import { useEffect } from 'react';
import type { ScreenProps } from '@/core/navigation';
import { useAskedOnce } from '@/core/query';
import { findRedirect } from '../description/operations';
import { parseJsonParameters } from '../description/reading';
import { TemplateHostScreen } from '../frame/TemplateHostScreen';

type Props = ScreenProps<{ redirectedScreen: string; userVersion: string; [own: string]: unknown }>;

/** For customers in a pilot, a journey replaces one of the application's screens. It receives that screen's plain parameters. */
export default function OstrelRedirect({ navigation, route: { params } }: Props) {
  const { redirectedScreen = '', userVersion = '' } = params;
  const { data, error, refetch } = useAskedOnce(() => findRedirect({ redirectedScreen, userVersion }));

  useEffect(() => {
    if (!data) return;
    const { currentClient, initial, animated, ...own } = params;
    // Objects, functions and null are dropped here, as they aren't plain values.
    const plain = Object.entries(own).filter(([, value]) => ['string', 'number', 'boolean'].includes(typeof value));
    // `replace` takes this screen out of the history, so going back doesn't start the redirect
    // again. Where names coincide, the answer's `requestParams` win over the screen's.
    navigation.replace('Ostrel', {
      ...data,
      requestParams: { ...Object.fromEntries(plain), ...parseJsonParameters(data.requestParams) },
      animated: false,
    });
  }, [data, params, navigation]);

  return <TemplateHostScreen templateError={error} onRetry={refetch} />;
}
