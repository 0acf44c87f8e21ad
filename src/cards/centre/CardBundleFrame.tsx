import { type ReactNode, useEffect } from 'react';
import { track } from '@/core/analytics';
import { BUNDLES, KovApplicationContext } from '@/core/bundles';
import { EventBus } from '@/core/events';
import { addInterceptor, type Interceptor } from '@/core/request';
import { ACCESS_EXPIRED } from '@/journeys/task/expired';
import { UPDATE_CARDS_LIMIT } from '../codes';
import { forgetCardPassword } from '../credential';
import { refreshCards } from '../store/store';

const DEVICE_UNKNOWN = 'Não foi possível verificar o dispositivo. Tente novamente mais tarde.';

const watch: Interceptor = ({ url, ok, status, text }) => {
  if (!KovApplicationContext.isCurrentBundle(BUNDLES.CARTAO)) return;
  track({ category: ok ? 'Success' : 'Error', action: url.split('?')[0], name: ok ? 'Sucesso' : 'Erro' });
  if (status === 500 && text.includes(DEVICE_UNKNOWN)) EventBus.publish(ACCESS_EXPIRED);
};

/** What goes on for as long as the card bundle is open. */
export function CardBundleFrame({ children }: { children: ReactNode }) {
  useEffect(() => addInterceptor(watch), []);
  useEffect(() => EventBus.subscribe(UPDATE_CARDS_LIMIT, CardBundleFrame, () => void refreshCards()), []);
  useEffect(() => forgetCardPassword, []);
  return children;
}
