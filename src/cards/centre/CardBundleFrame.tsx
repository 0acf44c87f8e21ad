/*
 * Wraps the card bundle's screens without drawing anything of its own, and ties the bundle's
 * listeners to the time that it is mounted. Request results reach `watch`, which counts them and
 * ends the access if the bank doesn't recognise the device; failures nobody caught reach
 * `onUnhandled`. Both do nothing while another bundle is in front.
 */
import { type ReactNode, useEffect } from 'react';
import { track } from '@/core/analytics';
import { BUNDLES, KovApplicationContext } from '@/core/bundles';
import { ACCESS_EXPIRED, ErrorHandler, KovError } from '@/core/errors';
import { EventBus } from '@/core/events';
import { KovNavigation } from '@/core/navigation';
import { bankChanged } from '@/core/query';
import { addInterceptor, type Interceptor } from '@/core/request';
import { asTold } from '@/journeys/task/uncertain';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { UPDATE_CARDS_LIMIT } from '../codes';
import { forgetCardPassword } from '../credential';
import { tellFailure } from '../pages/failure';

const DEVICE_UNKNOWN = 'Não foi possível verificar o dispositivo. Tente novamente mais tarde.';

const isInFront = () => KovApplicationContext.isCurrentBundle(BUNDLES.CARTAO);

const watch: Interceptor = ({ url, ok, status, text }) => {
  if (!isInFront()) return;
  // The query string is cut off, so `/x?id=7` is counted as `/x`.
  track({ category: ok ? 'Success' : 'Error', action: url.split('?')[0], name: ok ? 'Sucesso' : 'Erro' });
  // Other failures have status 500 too, so the bank's exact wording decides.
  if (status !== 500 || !text.includes(DEVICE_UNKNOWN)) return;
  EventBus.publish(ACCESS_EXPIRED);
  // Only now, because the logout closes all messages.
  KovAlert.alert(DEVICE_UNKNOWN, 'ERROR');
};

/** The last resort, for failed requests that no screen has handled. */
function onUnhandled(failure: unknown) {
  const { navigation } = KovNavigation;
  if (failure instanceof KovError && navigation && isInFront()) tellFailure(navigation)(asTold(failure));
}

/** Effects that run as long as the card bundle is open. */
export function CardBundleFrame({ children }: { children: ReactNode }) {
  useEffect(() => addInterceptor(watch), []);
  useEffect(() => EventBus.subscribe(UPDATE_CARDS_LIMIT, CardBundleFrame, bankChanged), []);
  useEffect(() => ErrorHandler.addListener(onUnhandled), []);
  // Here `forgetCardPassword` is the clean-up itself: nothing happens on mounting, and the
  // password goes when the frame unmounts.
  useEffect(() => forgetCardPassword, []);
  return children;
}
