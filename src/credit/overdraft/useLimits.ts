import { useEffect, useState } from 'react';
import { AuthorizedBundleNavigation, isUserQuarantined } from '@/core/authorisation';
import { isUnsettled } from '@/core/authorisation/status';
import { DeviceUtils } from '@/core/device/DeviceUtils';
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { tell } from '@/journeys/asking/ask';
import { showsUserMessage } from './limit';
import { consultOverdraftLimit } from './operations';

/** Stricter than the usual check: the limit can't be changed from phones that are still in quarantine. */
function turnAway(navigation: Navigation) {
  if (isUserQuarantined()) return navigation.replace('OverdraftLimitQuarentine');
  navigation.goBack();
  if (isUnsettled()) AuthorizedBundleNavigation.actionCheckAuthorization(undefined, navigation.navigate);
  else AuthorizedBundleNavigation.actionNotAuthorized(navigation.navigate);
}

/** Loads the account's limits if the phone is authorised. Otherwise the customer leaves the screen. */
export function useLimits(navigation: Navigation) {
  const [isAuthorised] = useState(DeviceUtils.isAuthorizedDevice);
  const query = useAnswer(consultOverdraftLimit, undefined, { enabled: isAuthorised });
  const { data } = query;
  const hasMessage = data !== undefined && showsUserMessage(data);
  const message = data?.textoMensagem ?? 'Não há oferta de aumento para você agora. Se quiser, diminua o seu limite.';

  useEffect(() => {
    if (!isAuthorised) turnAway(navigation);
  }, [isAuthorised, navigation]);
  useEffect(() => {
    if (hasMessage) tell({ icon: 'ui-information', title: 'Sobre o seu limite', text: message });
  }, [hasMessage, message]);

  return query;
}
